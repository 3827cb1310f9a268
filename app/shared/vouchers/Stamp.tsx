import { Image, StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

export type StampKind = 'used' | 'expired';

/** What each says. */
export const STAMPS: Record<StampKind, string> = { used: 'Đã dùng', expired: 'Hết hạn' };

interface Props {
  kind: StampKind;
  width: number;
  /** Over the picture. */
  veil?: string;
}

/** Lies over the picture of what can't be used any more. */
export default function Stamp({ kind, width, veil = 'rgba(255,255,255,0.7)' }: Props) {
  const { images } = useAppTheme();
  return (
    <View style={[styles.veil, { backgroundColor: veil }]}>
      <Image
        accessible
        accessibilityLabel={STAMPS[kind]}
        source={kind === 'used' ? images.img_dove_voucher_used : images.img_dove_voucher_expired}
        resizeMode="contain"
        style={{ width, height: width * 0.8 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});

import { StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import PictureButton from '@/shared/components/buttons/PictureButton';
import SignaturePad from '@/shared/components/signature/SignaturePad';
import SignLine from '@/shared/components/signature/SignLine';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  isEmpty: boolean;
  onBegin: () => void;
  onChange: (picture: string) => void;
  onClear: () => void;
}

/** The sheet to sign on, with its line and a pencil that begins anew. */
export default function SignatureBox({ isEmpty, onBegin, onChange, onClear }: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <View style={[plate(colors), styles.box]}>
      <View style={styles.pad}>
        <SignaturePad onBegin={onBegin} onChange={onChange} />
      </View>
      {isEmpty && <SignLine />}
      <PictureButton
        label="Ký lại"
        icon={icons.icEdit}
        iconStyle={[styles.icon, { tintColor: colors.secondary1 }]}
        resizeMode="contain"
        hitSlop={10}
        style={styles.pencil}
        onPress={onClear}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Its line has to stand above the next step, on short phones too.
  box: { height: IS_SHORT ? 160 : 234, borderRadius: 20 },
  pad: { flex: 1, borderRadius: 18, overflow: 'hidden' },
  pencil: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 22, height: 22 },
});

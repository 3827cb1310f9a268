import { StyleSheet } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  by: -1 | 1;
  top: number;
  /** There is no further pet on this side. */
  isEnd: boolean;
  faint?: number;
  onPress: () => void;
}

/** Turns to the pet before or after the one in view. */
export default function Arrow({ by, top, isEnd, faint = 0.3, onPress }: Props) {
  const { icons, colors } = useAppTheme();
  return (
    <PictureButton
      label={by < 0 ? 'Pet trước' : 'Pet sau'}
      icon={icons.icBack}
      iconStyle={[styles.sign, { tintColor: colors.primary }, by > 0 && styles.turned]}
      resizeMode="contain"
      aria-disabled={isEnd}
      disc={36}
      hitSlop={10}
      style={[styles.arrow, { top }, by < 0 ? styles.left : styles.right, isEnd && { opacity: faint }]}
      onPress={() => !isEnd && onPress()}
    />
  );
}

const styles = StyleSheet.create({
  arrow: { position: 'absolute', backgroundColor: '#FFFFFF', ...hardEdge('#A3428A') },
  left: { left: 20 },
  right: { right: 20 },
  sign: { width: 18, height: 18 },
  turned: { transform: [{ scaleX: -1 }] },
});

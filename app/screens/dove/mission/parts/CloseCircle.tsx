import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppTheme } from '@/theme/useAppTheme';

/** The way out of a full-screen picture, at its upper right. */
export default function CloseCircle({
  onPress,
  style,
}: {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}) {
  const { icons } = useAppTheme();
  return (
    <PictureButton
      label="Đóng"
      icon={icons.icCloseWhite}
      iconStyle={styles.cross}
      resizeMode="contain"
      disc={36}
      hitSlop={10}
      style={[styles.circle, style]}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  circle: { position: 'absolute', right: 20, backgroundColor: 'rgba(27,15,74,0.65)' },
  cross: { width: 14, height: 14 },
});

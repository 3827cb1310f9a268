import { Image, StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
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
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Đóng"
      hitSlop={10}
      style={[styles.circle, style]}
      onPress={onPress}
    >
      <Image source={icons.icCloseWhite} resizeMode="contain" style={styles.cross} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    right: 20,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(27,15,74,0.65)',
  },
  cross: { width: 14, height: 14 },
});

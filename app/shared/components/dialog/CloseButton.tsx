import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  color?: string;
  onPress: () => void;
}

/** The cross in a dialog's corner. */
export default function CloseButton({ color, onPress }: Props) {
  const { icons } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Đóng hộp thoại"
      hitSlop={10}
      style={styles.corner}
      onPress={onPress}
    >
      <Image source={icons.icClose} style={[styles.icon, color ? { tintColor: color } : null]} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 20, right: 24 },
  icon: { width: 22, height: 22 },
});

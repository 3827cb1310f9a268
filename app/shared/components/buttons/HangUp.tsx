import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

/** Ends the call: the one red thing on the screen. */
export default function HangUp({ onPress }: { onPress: () => void }) {
  const { icons } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Kết thúc cuộc gọi"
      style={styles.button}
      onPress={onPress}
    >
      <Image source={icons.icShutdown} resizeMode="contain" style={styles.icon} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 65,
    height: 65,
    borderRadius: 33,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 0 34px 8px rgba(255,90,106,0.45)',
  },
  icon: { width: 74, height: 74 },
});

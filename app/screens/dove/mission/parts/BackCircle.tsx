import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

/** The way back over a picture whose header is out of sight, at its upper left. */
export default function BackCircle({ style }: { style?: StyleProp<ViewStyle> }) {
  const { icons } = useAppTheme();
  const navigation = useNavigation();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Quay lại"
      hitSlop={8}
      style={[styles.circle, style]}
      onPress={() => navigation.canGoBack() && navigation.goBack()}
    >
      <Image source={icons.icBack} resizeMode="contain" style={styles.arrow} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    left: 12,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(27,15,74,0.65)',
  },
  arrow: { width: 20, height: 20, tintColor: '#FFFFFF' },
});

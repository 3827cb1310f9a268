import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  index?: number;
  length: number;
  width: number;
  colors: readonly string[];
  style?: StyleProp<ViewStyle>;
  onPress?: (index: number) => void;
}

const SIDE = 10;
const REACH = 5;

/** The dots of a carousel: the page in view is filled, the others wait. */
export default function DoveDotIndicator({ index = 0, length, width, colors, style, onPress }: Props) {
  return (
    <View style={[styles.row, { width }, style]}>
      {Array.from({ length }, (_, i) => (
        <TouchableOpacity
          key={i}
          accessibilityRole="button"
          accessibilityLabel={`Trang ${i + 1}`}
          aria-selected={i === index}
          disabled={!onPress}
          hitSlop={REACH}
          style={styles.dot}
          onPress={() => onPress?.(i)}
        >
          {i === index && (
            <LinearGradient
              colors={[colors[0], colors[1]]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={StyleSheet.absoluteFill}
            />
          )}
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dot: {
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
});

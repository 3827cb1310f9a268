/*
 * Draws progress as equal-width bars in a row, the first `currentStep` of them in the active
 * colour and the rest in the normal one.
 */
import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  numberColumns?: number;
  /** How many are done. */
  currentStep?: number;
  activeColor?: string;
  normalColor?: string;
  /** Between two bars. */
  space?: number;
}

/** Steps as a plain row of bars. */
export default function CustomStepIndicator(props: Props) {
  const { numberColumns = 3, currentStep = 2, space = 8 } = props;
  const { colors } = useAppTheme();
  // Read in a second step because these defaults come from the theme, which the hook above has to
  // supply first.
  const { activeColor = colors.primary, normalColor = colors.neutral } = props;
  // With 3 columns and step 2, indexes 0 and 1 are active and index 2 is normal. A step of 0
  // colours none, and one past the last bar colours all.
  return (
    <View style={[styles.row, { gap: space }]}>
      {Array.from({ length: numberColumns }, (_, i) => (
        <View
          key={i}
          style={[styles.bar, { backgroundColor: i < currentStep ? activeColor : normalColor }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 7, flexDirection: 'row' },
  bar: { flex: 1, height: 7, borderRadius: 7 },
});

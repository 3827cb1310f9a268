/*
 * Prints the step and the total as given, with no check of their range, centred above a divider.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import Divider from '@/shared/components/layout/Divider';

/** Which of several steps this is, such as "1/5". */
export default function StepLineComponent({ stepNo, totalStep }: { stepNo: number; totalStep: number }) {
  const themeName = useThemeName();
  return (
    <View style={styles.column}>
      <Text style={Styles.Text.primary(themeName)}>{`${stepNo}/${totalStep}`}</Text>
      <Divider style={styles.line} />
    </View>
  );
}

/**
 * The column centres its children, so the line must stretch itself to span the full width.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center' },
  line: { alignSelf: 'stretch', marginTop: 6 },
});

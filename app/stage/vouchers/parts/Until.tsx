/*
 * Puts a clock icon before a single line of text, both in the caller's colour if one is given.
 */
import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

/** A day or a deadline behind its clock. */
export default function Until({ text, color }: { text: string; color?: `#${string}` }) {
  // With no `color` the clock takes the theme's secondary text colour, while the text is left to
  // its own `kind`.
  const { colors, icons } = useAppTheme();
  return (
    <View style={styles.line}>
      <Image source={icons.icClock} style={[styles.clock, { tintColor: color ?? colors.secondaryText }]} />
      <AppText numberOfLines={1} kind="secondary18" color={color} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

/**
 * `flexShrink` lets a long text give way to the clock and be cut within the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  clock: { width: 16, height: 16 },
  text: { flexShrink: 1 },
});

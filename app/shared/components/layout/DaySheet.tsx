import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colorOr } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';

const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

/** The white sheet that everyday content lies on. Its upper edge catches the first light of the day. */
export default function DaySheet({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}) {
  const { colors } = useAppTheme();
  const light = [
    colorOr(colors, 'usageCoinBg', colors.background),
    colorOr(colors, 'activeBtnBorder', colors.background),
    colors.progressBarGradient?.[0] ?? colors.background,
  ] as const;
  return (
    <View style={styles.place}>
      <LinearGradient colors={light} start={START} end={END} style={styles.light} />
      <View style={[styles.sheet, { backgroundColor: colors.background }, style]}>{children}</View>
    </View>
  );
}

const RADIUS = 20;

const styles = StyleSheet.create({
  place: { flex: 1, paddingTop: 3 },
  light: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 2 * RADIUS,
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
  },
  sheet: {
    flex: 1,
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
    // Long lists end at the sheet's round corners.
    overflow: 'hidden',
  },
});

import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colorOr } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { HAIR, Mist } from './SoftEdge';

const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

interface Props {
  /** As high as its content, for what rises from the screen's lower edge. */
  fits?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What a sheet's upper edge catches of it. */
export const DAY_EDGE = 3;
export const DAY_RADIUS = 20;

/** The first light of the day, behind a sheet's upper edge. */
export function DayLight() {
  const { colors } = useAppTheme();
  const light = [
    colorOr(colors, 'usageCoinBg', colors.background),
    colorOr(colors, 'activeBtnBorder', colors.background),
    colors.progressBarGradient?.[0] ?? colors.background,
  ] as const;
  return <LinearGradient colors={light} start={START} end={END} style={styles.light} />;
}

/** The white sheet that everyday content lies on. Its upper edge catches the first light of the day. */
export default function DaySheet({ fits = false, style, children }: Props) {
  const { colors } = useAppTheme();
  return (
    <View style={[styles.place, !fits && styles.full]}>
      <DayLight />
      <View style={[styles.sheet, !fits && styles.misty, { backgroundColor: colors.background }, style]}>
        {children}
        {!fits && <Mist />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  misty: { flex: 1, paddingTop: HAIR },
  place: { paddingTop: DAY_EDGE },
  light: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 2 * DAY_RADIUS,
    borderTopLeftRadius: DAY_RADIUS,
    borderTopRightRadius: DAY_RADIUS,
  },
  sheet: {
    borderTopLeftRadius: DAY_RADIUS,
    borderTopRightRadius: DAY_RADIUS,
    // Long lists end at the sheet's round corners.
    overflow: 'hidden',
  },
});

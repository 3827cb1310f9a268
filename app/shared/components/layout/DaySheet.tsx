import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colorOr } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { Mist } from './SoftEdge';

const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

interface Props {
  /** As high as its content, for what rises from the screen's lower edge. */
  fits?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The white sheet that everyday content lies on. Its upper edge catches the first light of the day. */
export default function DaySheet({ fits = false, style, children }: Props) {
  const { colors } = useAppTheme();
  const light = [
    colorOr(colors, 'usageCoinBg', colors.background),
    colorOr(colors, 'activeBtnBorder', colors.background),
    colors.progressBarGradient?.[0] ?? colors.background,
  ] as const;
  return (
    <View style={[styles.place, !fits && styles.full]}>
      <LinearGradient colors={light} start={START} end={END} style={styles.light} />
      <View style={[styles.sheet, !fits && styles.full, { backgroundColor: colors.background }, style]}>
        {children}
        {!fits && <Mist />}
      </View>
    </View>
  );
}

const RADIUS = 20;

const styles = StyleSheet.create({
  full: { flex: 1 },
  place: { paddingTop: 3 },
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
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
    // Long lists end at the sheet's round corners.
    overflow: 'hidden',
  },
});

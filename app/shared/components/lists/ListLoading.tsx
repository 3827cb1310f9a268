import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** Height of one plate, as of the rows that will come. */
  height?: number;
  columns?: number;
  /** Rows of people lie flat, and begin with a face. */
  people?: boolean;
  /** A bar for the heading above every third row. */
  headings?: boolean;
  /** So many rows instead of a screen full. */
  rows?: number;
  gap?: number;
  style?: StyleProp<ViewStyle>;
}

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const LIGHT = 160;
const CROSSING = 1300;
const START = { x: 0, y: 0.35 };
const END = { x: 1, y: 0.65 };
/** Lengths of the two lines of a row, so that no two neighbours look alike. */
const LINES = [
  [120, 150],
  [96, 130],
  [132, 120],
  [104, 156],
];

/** The light that crosses all plates together; it ends with them. */
function useLight() {
  const [x] = useState(() => new Animated.Value(-LIGHT));
  const still = useReducedMotion();
  useEffect(() => {
    if (still) return undefined;
    const crossing = Animated.loop(
      Animated.timing(x, {
        toValue: W + LIGHT,
        duration: CROSSING,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: nativeDriver,
        isInteraction: false,
      }),
    );
    crossing.start();
    return () => crossing.stop();
  }, [x, still]);
  return x;
}

interface BarProps {
  light: Animated.Value;
  width: number;
  height: number;
  /** Where the bar lies on the screen: the light reaches it when it gets there. */
  at: number;
  style?: ViewStyle;
}

function Bar({ light, width, height, at, style }: BarProps) {
  const { colors } = useAppTheme();
  const ground = colors.doveSecondaryButtonBg;
  return (
    <View style={[styles.bar, { width, height, backgroundColor: ground }, style]}>
      <Animated.View style={[styles.light, { left: -at, transform: [{ translateX: light }] }]}>
        <LinearGradient colors={[ground, '#A9DBF7', ground]} start={START} end={END} style={styles.fill} />
      </Animated.View>
    </View>
  );
}

/** What a list shows until its rows are here: plates of their measure, and a light that crosses all of them. */
export default function ListLoading(props: Props) {
  const {
    height = 60,
    columns = 1,
    people = false,
    headings = false,
    gap = 10,
    rows = Math.ceil(H / (height + gap)),
  } = props;
  const { colors } = useAppTheme();
  const light = useLight();
  const ground = { ...plate(colors), height };
  const side = (W - 40 - (columns - 1) * gap) / columns;

  const cells = (row: number) => {
    const [long, short] = LINES[row % LINES.length];
    if (columns > 1)
      return Array.from({ length: columns }, (_, column) => {
        const at = 20 + column * (side + gap);
        return (
          <View key={column} style={[styles.plate, styles.cell, ground]}>
            <Bar light={light} at={at + 14} width={side * 0.5} height={Math.max(20, height - 76)} />
            <Bar light={light} at={at + 14} width={side * 0.7} height={12} />
          </View>
        );
      });
    if (people)
      return (
        <View style={[styles.plate, styles.person, { height }]}>
          <Bar light={light} at={22} width={44} height={44} style={styles.face} />
          <View style={styles.lines}>
            <Bar light={light} at={78} width={long} height={12} />
            <Bar light={light} at={78} width={short} height={9} />
          </View>
        </View>
      );
    return (
      <View style={[styles.plate, styles.row, ground]}>
        <Bar light={light} at={34} width={30} height={30} />
        <View style={styles.lines}>
          <Bar light={light} at={76} width={long} height={12} />
          {height >= 60 && <Bar light={light} at={76} width={short} height={9} />}
        </View>
        <Bar light={light} at={W - 114} width={70} height={13} />
      </View>
    );
  };

  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="Đang tải"
      style={[styles.block, { gap }, props.style]}
    >
      {Array.from({ length: rows }, (_, row) => (
        <View key={row} style={{ gap }}>
          {headings && row % 3 === 0 && (
            <Bar light={light} at={20} width={86} height={12} style={row ? styles.heading : undefined} />
          )}
          <View style={[styles.line, { gap }]}>{cells(row)}</View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // The last plate's edge lies below it.
  block: { overflow: 'hidden', paddingBottom: 4 },
  line: { flexDirection: 'row' },
  plate: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 14, gap: 12 },
  person: { flexDirection: 'row', alignItems: 'center', paddingLeft: 2, gap: 12 },
  face: { borderRadius: 22 },
  cell: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  lines: { flex: 1, gap: 8 },
  heading: { marginTop: 12 },
  bar: { borderRadius: 15, overflow: 'hidden' },
  light: { position: 'absolute', top: 0, bottom: 0, width: LIGHT },
  fill: { flex: 1 },
});

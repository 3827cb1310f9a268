import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import Svg, { Line, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import AppText from '@/shared/components/text/AppText';
import { Colors } from '@/theme/Colors';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { formatCurrencyK } from '@/utils/formatCurrencyK';

interface Props {
  bars: { label: string; value: number }[];
  selected: number;
  onSelect: (index: number) => void;
}

const HEIGHT = 220;
const WIDTH = Const.fullScreenWidth - 40;
/** Place of the amounts at the left, of half a line above, and of the months below. */
const LEFT = 38;
const TOP = 8;
const BOTTOM = 30;
const PLOT = HEIGHT - TOP - BOTTOM;
const STEPS = 5;
const SHARE = 0.6;
const GROWING = 350;
const ROUND = [1, 2, 3, 4, 5, 6, 8, 10];

/** The smallest round step of which five reach the highest bar. */
export function stepFor(highest: number) {
  if (highest <= 0) return 10_000;
  const least = highest / STEPS;
  const power = 10 ** Math.floor(Math.log10(least));
  return (ROUND.find((factor) => factor * power >= least) ?? 10) * power;
}

/** A bar with a round upper end; one that is hardly there stays flat. */
function barPath(x: number, width: number, height: number) {
  const r = Math.min(10, width / 2, height);
  const top = PLOT - height;
  return `M${x} ${PLOT}V${top + r}Q${x} ${top} ${x + r} ${top}H${x + width - r}Q${x + width} ${top} ${x + width} ${top + r}V${PLOT}Z`;
}

/** What each month cost, side by side. A tap chooses a month. */
export default function FeeChart({ bars, selected, onSelect }: Props) {
  const { colors } = useAppTheme();
  const step = stepFor(Math.max(0, ...bars.map(({ value }) => value)));
  const slot = (WIDTH - LEFT) / Math.max(1, bars.length);
  const width = Math.min(slot * SHARE, 40);
  const [growth] = useState(() => new Animated.Value(0));
  const drawn = bars.map(({ value }) => value).join();

  useEffect(() => {
    growth.setValue(0);
    Animated.timing(growth, {
      toValue: 1,
      duration: GROWING,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    }).start();
  }, [growth, drawn]);

  const [light, deep] = colors.primaryBtnGradient;
  return (
    <View style={styles.chart}>
      {Array.from({ length: STEPS + 1 }, (_, i) => (
        <AppText
          key={i}
          color="secondaryText"
          style={[styles.amount, { top: TOP + PLOT * (1 - i / STEPS) - 7 }]}
        >
          {String(formatCurrencyK(i * step))}
        </AppText>
      ))}
      <View style={styles.plot}>
        <Svg width={WIDTH - LEFT} height={PLOT + 2}>
          {Array.from({ length: STEPS + 1 }, (_, i) => (
            <Line
              key={i}
              x1={0}
              x2={WIDTH - LEFT}
              y1={1 + (PLOT * i) / STEPS}
              y2={1 + (PLOT * i) / STEPS}
              stroke="#CFE6F7"
              strokeWidth={1}
              strokeDasharray="10 4"
            />
          ))}
        </Svg>
      </View>
      <Animated.View style={[styles.plot, styles.bars, { transform: [{ scaleY: growth }] }]}>
        <Svg width={WIDTH - LEFT} height={PLOT}>
          <LinearGradient id="rest" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#BFDDF8" />
            <Stop offset="1" stopColor="#E1F1FE" />
          </LinearGradient>
          <LinearGradient id="chosen" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={light} />
            <Stop offset="1" stopColor={deep} />
          </LinearGradient>
          {bars.map(({ value }, i) => {
            const x = slot * i + (slot - width) / 2;
            const height = (PLOT * Math.max(0, value)) / (step * STEPS);
            const isChosen = i === selected;
            return [
              <Path key={i} d={barPath(x, width, height)} fill={isChosen ? 'url(#chosen)' : 'url(#rest)'} />,
              isChosen && height > 40 && (
                <Rect
                  key="light"
                  x={x + 5}
                  y={PLOT - height + 6}
                  width={4}
                  height={12}
                  rx={2}
                  fill={Colors.white}
                  opacity={0.75}
                />
              ),
            ];
          })}
        </Svg>
      </Animated.View>
      <View accessibilityRole="radiogroup" accessibilityLabel="Tháng cước" style={styles.slots}>
        {bars.map(({ label, value }, i) => (
          <Pressable
            key={i}
            accessibilityRole="radio"
            aria-checked={i === selected}
            accessibilityLabel={`${label}: ${formatCurrency(value)}`}
            style={styles.slot}
            onPress={() => onSelect(i)}
          >
            <AppText
              kind={i === selected ? 'titleS14' : 'primary'}
              color={i === selected ? 'primaryShadow' : 'primaryText'}
            >
              {label}
            </AppText>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { width: WIDTH, height: HEIGHT },
  amount: {
    position: 'absolute',
    left: 0,
    width: LEFT - 8,
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'right',
  },
  plot: { position: 'absolute', left: LEFT, top: TOP },
  bars: { height: PLOT, transformOrigin: 'bottom' },
  slots: { position: 'absolute', left: LEFT, right: 0, top: 0, bottom: 0, flexDirection: 'row' },
  slot: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
});

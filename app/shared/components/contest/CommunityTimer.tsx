import { Fragment, useState } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useCountdown } from '@/hooks/useCountdown';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { serverNow } from '@/utils/serverTime';

interface Props {
  /** Seconds left when the countdown starts. */
  startTimerAt: number;
  /** Names the units on a light panel; else a plain row with ":" between the numbers. */
  isDateTimeVisible?: boolean;
  style?: StyleProp<ViewStyle>;
}

const UNITS = ['ngày', 'giờ', 'phút'];
const secondsTo = (deadline: number) => Math.ceil((deadline - serverNow()) / 1000);
const deadlineIn = (seconds: number) => serverNow() + Math.max(0, Math.floor(seconds)) * 1000;

/** The moment that the count runs to. A new start sets it anew; 0 lets the count run on, from a whole second. */
function useDeadline(startTimerAt: number) {
  const [run, setRun] = useState(() => ({ startTimerAt, deadline: deadlineIn(startTimerAt) }));
  if (run.startTimerAt !== startTimerAt) {
    setRun({ startTimerAt, deadline: deadlineIn(startTimerAt || secondsTo(run.deadline)) });
  }
  return run.deadline;
}

/** Days, hours, minutes and seconds until something of the contest opens or ends. */
export default function CommunityTimer({ startTimerAt, isDateTimeVisible = true, style }: Props) {
  const left = useCountdown(useDeadline(startTimerAt));
  const text = [Styles.Text.primary(useThemeName()), styles.text];
  const values = [
    Math.floor(left / 86400),
    Math.floor(left / 3600) % 24,
    Math.floor(left / 60) % 60,
    left % 60,
  ];
  return (
    <View style={style}>
      <View accessibilityRole="timer" style={[styles.row, isDateTimeVisible && styles.panel]}>
        {values.map((value, i) => (
          <Fragment key={i}>
            <View style={[styles.block, isDateTimeVisible ? styles.dark : styles.light]}>
              <Text style={text}>{String(value).padStart(2, '0')}</Text>
            </View>
            {i < UNITS.length && <Text style={text}>{isDateTimeVisible ? UNITS[i] : ':'}</Text>}
          </Fragment>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', width: '100%' },
  panel: { borderRadius: 12, paddingVertical: 8, backgroundColor: 'rgba(255,255,255,0.2)' },
  block: { width: 32, borderRadius: 6, paddingVertical: 2 },
  dark: { backgroundColor: 'rgba(22,18,93,0.5)' },
  light: { backgroundColor: 'rgba(255,255,255,0.25)' },
  text: { color: 'white', textAlign: 'center', fontVariant: ['tabular-nums'] },
});

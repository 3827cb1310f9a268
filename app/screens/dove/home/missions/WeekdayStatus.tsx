import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useToday } from '@/hooks/useToday';
import DoveBarProgress from '@/shared/components/progress/DoveBarProgress';
import type { DoveUserMission, JourneyMission } from '@/store/dove/DoveSlice';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import DailyColumn from './DailyColumn';
import { weekStatusOf } from './weekStatus';

interface Props {
  mission?: JourneyMission;
  userMission?: DoveUserMission;
  /** Nobody knows yet how far the streak has come. */
  isOpen: boolean;
  /** Of the progress bar. */
  width: number;
  style?: StyleProp<ViewStyle>;
}

interface RewardProps {
  done: boolean;
  isToday: boolean;
  coin?: number;
  hasBox: boolean;
}

function Reward({ done, isToday, coin, hasBox }: RewardProps) {
  const { colors, icons } = useAppTheme();
  const [from, to] = done ? colors.doneCheckinBg : colors.notDoneCheckinBg;
  const picture = hasBox ? icons.ic_checkin_box : done ? icons.ic_coin_done : icons.ic_coin_not_done;
  const side = hasBox ? 40 : 32;
  return (
    <LinearGradient
      colors={[from, to]}
      style={[styles.tile, isToday && { borderWidth: 2, borderColor: colors.primaryBright }]}
    >
      <Image source={picture} resizeMode="contain" style={{ width: side, height: side }} />
      <Text style={[styles.coin, done && styles.onGold]}>{coin === undefined ? UNKNOWN : `+${coin}`}</Text>
    </LinearGradient>
  );
}

/** The strip of the daily mood check-in: moods, progress and rewards, a column for each day. */
function WeekdayStatus({ mission, userMission, isOpen, width, style }: Props) {
  // Drawn again when a new day has begun.
  useToday();
  const { colors } = useAppTheme();
  const { days, progress } = weekStatusOf(mission, userMission);
  const boxAt = mission?.giftBoxIds?.length ? days.length - 1 : -1;
  return (
    <View style={[styles.strip, style]}>
      <View style={styles.row}>
        {days.map(({ mood, isToday }, i) => (
          <DailyColumn key={i} index={i} emotion={mood} isToday={isToday} isOpen={isOpen} />
        ))}
      </View>
      <View style={styles.progress}>
        <DoveBarProgress
          progress={progress}
          width={width}
          unfilledColor="rgba(255,255,255,0.4)"
          fillColor={colors.primaryBright}
          style={styles.bar}
        />
        <View style={[styles.row, styles.dots]}>
          {days.map(({ done }, i) => (
            <View key={i} style={styles.cell}>
              <View
                style={[styles.dot, { backgroundColor: done ? colors.primaryBright : colors.circleInactive }]}
              >
                <View
                  style={[
                    styles.centre,
                    { backgroundColor: done ? colors.centerActive : colors.centerInactive },
                  ]}
                />
              </View>
            </View>
          ))}
        </View>
      </View>
      <View style={styles.row}>
        {days.map(({ done, isToday }, i) => (
          <Reward
            key={i}
            done={done}
            isToday={isToday && !isOpen}
            coin={mission?.coin}
            hasBox={i === boxAt}
          />
        ))}
      </View>
    </View>
  );
}

export default memo(WeekdayStatus);

const styles = StyleSheet.create({
  strip: { gap: 12 },
  row: { flexDirection: 'row' },
  progress: { height: 8, justifyContent: 'center' },
  bar: { height: 4, borderRadius: 12 },
  dots: { position: 'absolute', left: 0, right: 0 },
  cell: { flex: 1, alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  centre: { width: 5, height: 5, borderRadius: 2.5 },
  tile: {
    flex: 1,
    height: 58,
    marginHorizontal: 2,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  coin: { color: Colors.white, fontSize: 12, lineHeight: 15, fontFamily: Font.semiBold },
  onGold: { color: '#7A3E00' },
});

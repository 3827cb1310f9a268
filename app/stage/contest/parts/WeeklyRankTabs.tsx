import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommunityApi } from '@/services/api/CommunityApi';
import AppText from '@/shared/components/text/AppText';
import { useAvatar, useMyName } from '@/store/account/selectors';
import type { MySchoolRank, RankedStudent, SchoolOfWeek } from '@/store/community/records';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatTime } from '@/utils/formatTime';
import { nameOf, studentOf } from '@/screens/dove/community/parts/students';
import { useRanking } from '@/screens/dove/community/parts/useRanking';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { calendarWeeks, weekIndexOf } from './calendarWeeks';
import Ranking from './Ranking';

interface Props {
  /** 0 is last week, 1 this one. */
  tabIndex?: number | string;
}
type Week = ReturnType<typeof calendarWeeks>[number];

const MOST = 200;
const day = (time: string) => formatTime(time, 'DD/MM');

function Arrow({ icon, label, onPress }: ArrowProps) {
  const { icons } = useAppTheme();
  return (
    <PictureButton
      label={label}
      icon={icons[icon]}
      iconStyle={styles.arrow}
      resizeMode="contain"
      aria-disabled={!onPress}
      disabled={!onPress}
      hitSlop={20}
      style={!onPress && styles.off}
      onPress={onPress}
    />
  );
}
interface ArrowProps {
  icon: 'icArrowLeft' | 'icArrowRight';
  label: string;
  onPress?: () => void;
}

/** The week that a ranking shows, and the way to the other one. */
function useWeeks(tabIndex: Props['tabIndex']) {
  const [weeks] = useState(() => calendarWeeks());
  const [index, setIndex] = useState(() => weekIndexOf(tabIndex));
  const week = weeks[index];
  const picker = (
    <View style={styles.weeks}>
      <Arrow
        icon="icArrowLeft"
        label="Tuần trước"
        onPress={index > 0 ? () => setIndex(index - 1) : undefined}
      />
      <View style={styles.week}>
        <AppText kind="titleS14" color="#FFFFFF">
          Tuần
        </AppText>
        <AppText kind="primaryS12" color="#FFFFFF">
          {`${day(week.startTime)} - ${day(week.endTime)}`}
        </AppText>
      </View>
      <Arrow
        icon="icArrowRight"
        label="Tuần sau"
        onPress={index < weeks.length - 1 ? () => setIndex(index + 1) : undefined}
      />
    </View>
  );
  return { week, picker };
}

const range = ({ startTime: from, endTime: to }: Week) => ({ from, to });

const readSchoolOfWeek = ({ VELKOR_COMMUNITY_SCHOOLS: school, totalPoint }: SchoolOfWeek) => ({
  name: school?.name,
  picture: school?.image,
  point: totalPoint,
});

/** The schools by their points of one week. */
export function WeeklySchoolRankTab({ tabIndex }: Props) {
  const { week, picker } = useWeeks(tabIndex);
  const { list, mine } = useRanking<SchoolOfWeek, MySchoolRank>(
    (query) => CommunityApi.getRankSchoolByDate({ ...query, ...range(week) }),
    { question: week, most: MOST },
  );
  const own = mine && { name: mine.name, picture: mine.image, point: mine.totalPoint, rank: mine.rank };
  return (
    <Ranking list={list} read={readSchoolOfWeek} of="school" own={list.rows.length ? own : null} weekly pages>
      {picker}
    </Ranking>
  );
}

const readMemberOfWeek = (row: RankedStudent) => ({
  name: nameOf(row),
  picture: studentOf(row).avatar,
  point: row.totalPoint,
});

/** The students by their points of one week. */
export function WeeklyMemberRankTab({ tabIndex }: Props) {
  const { week, picker } = useWeeks(tabIndex);
  const name = useMyName();
  const picture = useAvatar();
  const { list, mine } = useRanking<RankedStudent, { rank: number; totalPoint?: number }>(
    (query) => CommunityApi.getRankMemberByDate({ ...query, ...range(week) }),
    { question: week, most: MOST },
  );
  return (
    <Ranking
      list={list}
      read={readMemberOfWeek}
      of="member"
      own={list.rows.length && mine ? { name, picture, point: mine.totalPoint, rank: mine.rank } : null}
      weekly
      pages
    >
      {picker}
    </Ranking>
  );
}

const styles = StyleSheet.create({
  weeks: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 48,
    paddingHorizontal: 14,
    borderRadius: 24,
    backgroundColor: 'rgba(22,18,93,0.4)',
    zIndex: 1,
  },
  week: { width: 100, alignItems: 'center' },
  arrow: { width: 20, height: 20, tintColor: '#FFFFFF' },
  off: { opacity: 0.2 },
});

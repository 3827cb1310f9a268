import { useMemo } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import { CommunityApi } from '@/services/api/CommunityApi';
import CommunityTimer from '@/shared/components/contest/CommunityTimer';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import AppText from '@/shared/components/text/AppText';
import { useCommunityMissions, useMyMissionsToday } from '@/store/community/selectors';
import { useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { readDate } from '@/utils/readDate';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import { INNER } from '@/screens/dove/community/parts/measures';
import MissingMissions from '@/screens/dove/community/parts/MissingMissions';
import { useAnnouncedMissions } from '@/screens/dove/community/parts/useAnnouncedMissions';
import { useMissionLevels } from '@/screens/dove/community/parts/useMissionLevels';
import { useMissionOpening } from '@/screens/dove/community/parts/useMissionOpening';
import { useMissionProgress } from '@/screens/dove/community/parts/useMissionProgress';
import { useShortRefresh } from '@/screens/dove/community/parts/useShortRefresh';
import LevelBlock from './parts/LevelBlock';
import { secondsTo } from './parts/secondsTo';

const SPINNER = 2000;

const NOTHING: never[] = [];

/** Every mission by level, with the time until the next one opens. */
export default function EarlierCommunityMyMissionScreen() {
  const { images, icons, colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const missions = useCommunityMissions();
  const mine = useAppSelector(({ community }) => community.myMissions) ?? NOTHING;
  const today = useMyMissionsToday() ?? NOTHING;
  const { levels, now } = useMissionLevels(missions);
  const refresh = useShortRefresh(useMissionProgress(), SPINNER);
  const { press, sheet, close } = useMissionOpening();
  useAnnouncedMissions();
  useWhileOnTop(() => {
    void CommunityApi.doMission({ missionOrder: null });
    // An introduction is of no use once another screen lies over the map.
    return close;
  });

  const wait = useMemo(() => {
    const opens = missions.map(({ startTime }) => readDate(startTime)?.valueOf() ?? 0);
    return secondsTo(opens?.find((time) => time > now));
  }, [missions, now]);

  return (
    <ContestGround>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...refresh} color={colors.primary} />}
      >
        <DoveHeader
          headerText="Bản đồ Mission"
          backgroundColor="transparent"
          rightIcon={icons.icInfo}
          rightLabel="Thể lệ"
          onPressRightIcon={() => NavigatorUtil.navigate('CommunityMissionRuleScreen')}
        />
        <ErrorableImage source={images.img_bts2024_my_mission_head} width={INNER} style={styles.head} />
        {wait > 0 && (
          <View style={styles.next}>
            <Image source={icons.icBts2024SandClock} resizeMode="contain" style={styles.sand} />
            <AppText kind="titleS14" color="#FFFFFF">
              Mở Level tiếp theo trong:
            </AppText>
            <CommunityTimer startTimerAt={wait} style={styles.timer} />
          </View>
        )}
        {!missions.length && <MissingMissions />}
        {levels.map((level) => (
          <LevelBlock key={level.level} level={level} mine={mine} today={today} now={now} onOpen={press} />
        ))}
        <View style={{ height: bottom + 20 }} />
      </ScrollView>
      {sheet}
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  head: { alignSelf: 'center', marginTop: 8 },
  next: {
    width: INNER,
    alignSelf: 'center',
    alignItems: 'center',
    gap: 8,
    marginTop: 36,
    paddingTop: 26,
    paddingBottom: 10,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  sand: { position: 'absolute', top: -28, width: 50, height: 50 },
  timer: { width: 300 },
});

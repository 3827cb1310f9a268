import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { CommunityMissionUtils } from '@/navigation/links/contestMissions';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useVelkorUser } from '@/store/account/selectors';
import { CommunityActions } from '@/store/community/CommunitySlice';
import { thunkMyMissions, thunkMyMissionsToday } from '@/store/community/operations';
import type { CommunityMission } from '@/store/community/records';
import {
  useCommunityConfig,
  useCommunityMissions,
  useMissionIntro,
  useMyMissionsToday,
  type CommunityMissionIntro,
} from '@/store/community/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { afterInteractions } from '@/utils/afterInteractions';
import ContestGround from './parts/ContestGround';
import IntroSheet from './parts/IntroSheet';
import LevelBlock from './parts/LevelBlock';
import { WIDTH } from './parts/measures';
import { nextChange } from './parts/missionState';
import { readLevels } from './parts/openedMissions';
import { useAnnouncedMissions } from './parts/useAnnouncedMissions';
import { useShortRefresh } from './parts/useShortRefresh';

const HEAD = (WIDTH * 299) / 374;
const SPINNER = 2000;
const SHEET_GONE = 300;
/** A second tap on a mission that is opening. */
const AGAIN = 1000;
/** No timer reaches further. */
const FAR = 2 ** 31 - 1;

/** What is done, asked for whenever the map comes into view: missions are done elsewhere. */
function useProgress() {
  const dispatch = useAppDispatch();
  const loadMine = useCallback(() => void dispatch(thunkMyMissions()), [dispatch]);
  const loadToday = useCallback(() => void dispatch(thunkMyMissionsToday()), [dispatch]);
  useFocusEffect(
    useCallback(() => {
      // Whoever is back on the map has left the task that was waiting for them.
      dispatch(CommunityActions.setPendingCompleteMission(undefined));
      const loads = [loadMine, loadToday].map(afterInteractions);
      return () => loads.forEach((load) => load.cancel());
    }, [dispatch, loadMine, loadToday]),
  );
  return () => {
    loadMine();
    loadToday();
  };
}

/** Levels open when the missions are loaded, their missions by the clock. */
function useLevels(missions: CommunityMission[]) {
  const levels = useMemo(() => readLevels(missions), [missions]);
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    const left = nextChange(missions, now) - Date.now();
    if (left > FAR) return undefined;
    const timer = setTimeout(() => setNow(Date.now()), Math.max(0, left) + 1);
    return () => clearTimeout(timer);
  }, [missions, now]);
  return { levels, now };
}

const askForNumber = () =>
  showDoveConfirmDialog({
    title: t('link_with_phonenumber'),
    message: t('content_link_with_phonenumber'),
    dismissable: true,
    options: [
      {
        title: t('link_now_btn'),
        type: 'default',
        onPress: () => NavigatorUtil.navigate('DoveLinkPhoneGAFScreen'),
      },
      { title: t('not_have_sim_velkor'), type: 'cancel', onPress: () => NavigatorUtil.goToDoveMuaSim() },
    ],
  });
const NEEDS_NUMBER = ['MISSION_INTERACT_REGISTER_PACKAGE', 'MISSION_INTERACT_TOPUP'];

function useOpening() {
  const dispatch = useAppDispatch();
  const config = useCommunityConfig();
  const intros = useMissionIntro();
  const shown = useAppSelector(({ community }) => community.missionIntroShow);
  const isBrandUser = useVelkorUser();
  const later = useLaterMove();
  const [intro, setIntro] = useState<CommunityMissionIntro | null>(null);
  const pressed = useRef<[mission: CommunityMission, isRepeat: boolean]>(null);
  const openedAt = useRef(0);

  const open = () => {
    if (!pressed.current || Date.now() - openedAt.current < AGAIN) return;
    const [mission, isRepeat] = pressed.current;
    openedAt.current = Date.now();
    if (NEEDS_NUMBER.includes(mission.missionType) && !isBrandUser) askForNumber();
    else CommunityMissionUtils.openMission(mission, config, isRepeat);
  };
  const press = (mission: CommunityMission, isRepeat: boolean) => {
    pressed.current = [mission, isRepeat];
    const found = intros?.[mission.missionOrder];
    if (found && (found.repeat || !found.key || !shown[found.key])) setIntro(found);
    else open();
  };
  const latest = useRef(press);
  latest.current = press;

  return {
    // The same function for all rows, so that a pressed one draws no other again.
    press: useCallback((...mission: Parameters<typeof press>) => latest.current(...mission), []),
    sheet: (
      <IntroSheet
        intro={intro}
        onShow={() => intro?.key && dispatch(CommunityActions.setMissionIntroShow(intro.key))}
        onClose={() => setIntro(null)}
        onStart={() => {
          setIntro(null);
          later(open, SHEET_GONE);
        }}
      />
    ),
  };
}

/** The contest's way up: every mission by level, what is done of it, and what can be played now. */
export default function CommunityMyMissionScreen2025() {
  const { images, icons, colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const missions = useCommunityMissions();
  const mine = useAppSelector(({ community }) => community.myMissions);
  const today = useMyMissionsToday();
  const { levels, now } = useLevels(missions);
  const refresh = useShortRefresh(useProgress(), SPINNER);
  const { press, sheet } = useOpening();
  useAnnouncedMissions();
  return (
    <ContestGround>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...refresh} color={colors.primary} />}
      >
        <View style={styles.head}>
          <ErrorableImage
            source={images.img_viz2025_my_mission_head}
            width={WIDTH}
            height={HEAD}
            resizeMode="cover"
            style={styles.picture}
          />
          <DoveHeader
            headerText="Bản đồ Mission"
            backgroundColor="transparent"
            rightIcon={icons.icInfo}
            rightLabel="Thể lệ"
            onPressRightIcon={() => NavigatorUtil.navigate('CommunityMissionRuleScreen')}
          />
        </View>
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
  head: { height: HEAD },
  picture: { position: 'absolute', top: 0, left: 0 },
});

import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import { whileBusy } from '@/services/whileBusy';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useLogged, useVelkorUser } from '@/store/account/selectors';
import { thunkMyMissions, thunkMyMissionsToday } from '@/store/community/operations';
import type { CommunityMission, CommunityUserMission } from '@/store/community/records';
import { useCommunityMissions, useMyMissionsToday } from '@/store/community/selectors';
import { useAppSelector } from '@/store/hooks';
import { whenKnown } from '@/store/known/whenKnown';
import { store } from '@/store/store';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from './parts/ContestGround';
import LevelBlock from './parts/LevelBlock';
import { WIDTH } from './parts/measures';
import MissingMissions from './parts/MissingMissions';
import { missionState } from './parts/missionState';
import { useAnnouncedMissions } from './parts/useAnnouncedMissions';
import { useMissionLevels } from './parts/useMissionLevels';
import { useMissionOpening } from './parts/useMissionOpening';
import { useMissionProgress } from './parts/useMissionProgress';
import { useShortRefresh } from './parts/useShortRefresh';

const NOTHING: CommunityUserMission[] = [];
const HEAD = (WIDTH * 299) / 374;
const SPINNER = 2000;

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

/** True when the mission has to wait for a number of the brand. */
const needsNumber = ({ missionType }: CommunityMission, isBrandUser: boolean) => {
  const needed = NEEDS_NUMBER.includes(missionType) && !isBrandUser;
  if (needed) askForNumber();
  return needed;
};

/** False also for who has turned back meanwhile. */
const isDoneKnown = async (isAwaited: () => boolean) =>
  (await whenKnown(thunkMyMissions)) && (await whenKnown(thunkMyMissionsToday)) && isAwaited();

/** The contest's way up: every mission by level, what is done of it, and what can be played now. */
export default function CommunityMyMissionScreen() {
  const { images, icons, colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const missions = useCommunityMissions();
  const mine = useAppSelector(({ community }) => community.myMissions) ?? NOTHING;
  const today = useMyMissionsToday() ?? NOTHING;
  const { levels, now } = useMissionLevels(missions);
  const refresh = useShortRefresh(useMissionProgress(), SPINNER);
  const isBrandUser = useVelkorUser();
  const logged = useLogged();
  const { press, sheet } = useMissionOpening((mission) => needsNumber(mission, isBrandUser));
  /** A mission counts once, and the phone may not have heard of it: nobody is to pay for one that they have done. */
  const open = useCallback(
    async (mission: CommunityMission) => {
      if (logged && !(await whileBusy(isDoneKnown))) return;
      const { missions: all = [], myMissions = [], myMissionToday = [] } = store.getState().community;
      const first = all.find(({ level }) => level === mission.level) ?? mission;
      const { playable, isRepeat } = missionState(mission, first, myMissions, myMissionToday);
      if (playable) press(mission, isRepeat);
    },
    [logged, press],
  );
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
        {!missions.length && <MissingMissions />}
        {levels.map((level) => (
          <LevelBlock key={level.level} level={level} mine={mine} today={today} now={now} onOpen={open} />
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

import { appBridge } from '@/services/appBridge';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import { NctActions } from '@/store/nct/NctSlice';
import { goBack, navigate } from '../moves';
import { whenOn } from '../whenOn';

type Open = (mission: JourneyMission) => void;

const config = (key: string): unknown => appBridge.store?.getState().dove.config?.[key];

const follow = (link: unknown) => {
  if (link) appBridge.NavigatorUtil?.gotoDeepLink(String(link));
};

/** A mission that is played in the mini app which the game's configuration names. */
const miniApp =
  (key: string): Open =>
  ({ missionId }) => {
    const appId = config(key);
    if (appId) follow(`velkor://?action=MiniApp&appId=${String(appId)}&missionId=${missionId}&gameMode=easy`);
  };

const quiz: Open = (mission) => navigate('DoveQuizRuleScreen', { mission });
const puzzle: Open = (mission) => navigate('DovePuzzleScreen', { mission });
const festivity: Open = (mission) => navigate('ZuroVazTetScreen', { mission });

/** Where each mission of a season's journey is done. */
const journeys: Record<string, Open> = {
  FESTIVAL_JOURNEY_1: (mission) => navigate('DoveStartChristmasScreen', { mission }),
  FESTIVAL_JOURNEY_2: quiz,
  FESTIVAL_JOURNEY_3: () => navigate('DoveGainActionSheet', { type: 'LAT_BAI' }),
  FESTIVAL_JOURNEY_4: quiz,
  FESTIVAL_JOURNEY_5: (mission) => navigate('DoveCheckinRoastTurkeyScreen', { mission }),
  FESTIVAL_JOURNEY_6: (mission) => navigate('DoveRegisterTiktokScreen', { mission }),
  FESTIVAL_JOURNEY_7: (mission) => navigate('DoveStartTetScreen', { mission }),
  FESTIVAL_JOURNEY_8: miniApp('DOVE_DZU_XUAN_MINI_APP_ID'),
  FESTIVAL_JOURNEY_9: (mission) => navigate('DoveRecap2024Screen', { mission }),
  FESTIVAL_JOURNEY_10: (mission) => navigate('DoveDressTetScreen', { mission }),
  FESTIVAL_JOURNEY_11: quiz,
  FESTIVAL_JOURNEY_12: festivity,
  FESTIVAL_JOURNEY_13: () => follow(config('GIEO_QUE_2024_LINK')),
  FESTIVAL_JOURNEY_14: quiz,
  FESTIVAL_JOURNEY_15: miniApp('DOVE_KNIFE_SMASH_MINI_APP_ID'),
  FESTIVAL_JOURNEY_16: (mission) => navigate('DoveCheckmoodTetScreen', { mission }),
  FESTIVAL_JOURNEY_17: (mission) => navigate('DoveStartValentineScreen', { mission }),
  FESTIVAL_JOURNEY_18: miniApp('DOVE_DZU_XUAN_MINI_APP_ID'),
  FESTIVAL_JOURNEY_19: (mission) => navigate('DoveOpenSkolaraValentineScreen', { mission }),
  FESTIVAL_JOURNEY_20: (mission) => navigate('DoveClosetScreen', { mission }),
  FESTIVAL_JOURNEY_21: quiz,

  CULTURE_JOURNEY_1: (mission) => navigate('DoveComicScreen', { type: 'JOURNEY', mission }),
  CULTURE_JOURNEY_2: quiz,
  CULTURE_JOURNEY_3: quiz,
  CULTURE_JOURNEY_4: (mission) => navigate('DoveClosetScreen', { mission, reload: true }),
  CULTURE_JOURNEY_5: (mission) => navigate('DoveHomeScreen', { mission, scrollToTop: true }),
  CULTURE_JOURNEY_6: (mission) => navigate('DoveCreateNewGroup', { mission }),
  CULTURE_JOURNEY_7: (mission) => navigate('DoveChatHomeScreen', { mission }),
  CULTURE_JOURNEY_8: (mission) =>
    navigate('DoveGainActionSheet', { mission, showWeekStatuses: true, type: 'DIEM_DANH' }),
  CULTURE_JOURNEY_9: puzzle,
  CULTURE_JOURNEY_10: (mission) =>
    navigate('DovePackageDetailScreen', {
      mission,
      id: String(config('PACKAGE_ID_VIBE10') || 'VIBE10'),
      register: true,
    }),
  CULTURE_JOURNEY_11: (mission) => navigate('DoveStartCulturePhase2Screen', { mission }),
  CULTURE_JOURNEY_12: quiz,
  CULTURE_JOURNEY_13: quiz,
  CULTURE_JOURNEY_14: quiz,
  CULTURE_JOURNEY_15: festivity,
  CULTURE_JOURNEY_16: puzzle,
  CULTURE_JOURNEY_17: (mission) => navigate('DoveMakePotteryScreen', { mission }),
  CULTURE_JOURNEY_18() {
    goBack();
    navigate('DoveBadgeScreen');
  },
};

/** Opens the one place where a journey's mission is done; it completes the pending mission there. */
export function openMissionJourney(missionAction: string) {
  const mission = appBridge.store
    ?.getState()
    .dove.missions?.find((one) => one.missionAction === missionAction);
  if (mission && Object.hasOwn(journeys, missionAction)) journeys[missionAction](mission);
}

const PLAYER_PAUSE = 750;

/** Opens the music player, which is docked on the home. */
export const openNct = (backToHome = false) =>
  void whenOn('nctEnabled', () => {
    if (backToHome) navigate('DoveHomeNavigateScreen');
    setTimeout(() => appBridge.store?.dispatch(NctActions.setDisplayState('modal')), PLAYER_PAUSE);
  });

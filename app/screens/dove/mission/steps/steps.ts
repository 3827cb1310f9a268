import type { MissionParams } from '../params';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import * as season from '@/store/dove/season';

/** What a step has at hand when its button is pressed. */
export interface Standing {
  /** The mission that the map handed over. */
  given?: JourneyMission;
  /** The season's mission of the step's own action. */
  mission?: JourneyMission;
  /** A value of the game's configuration, as text; empty without it. */
  config: (key: string) => string;
  /** Marks the step's mission as what the user is about to do. */
  handOn: () => void;
  /** Counts the step's mission as done, here and at the server. */
  count: () => void;
}

export interface Step {
  /** The mission that the step itself marks or counts; the maps of the later seasons have marked theirs. */
  action?: string;
  usePicture: () => string | undefined;
  orBanner?: true;
  /** With a title the step has a header and one button; without it a way back beside the button. */
  title?: string;
  /** No way back in the header. */
  onward?: true;
  button: string;
  press: (standing: Standing) => void;
}

const GO = 'Thực hiện ngay';
const DISCOVER = 'Khám phá tính năng';

const gameLink = (appId: string, mission: JourneyMission, more: string) =>
  `velkor://?action=MiniApp&appId=${appId}&missionId=${mission.missionId}&gameMode=${more}`;

/** Played in a mini app over the map: the server counts it, and the map sees that when the user comes back. */
const miniGame = (
  action: string,
  usePicture: Step['usePicture'],
  key: string,
  mode: 'easy' | 'hard',
): Step => ({
  action,
  usePicture,
  orBanner: true,
  button: GO,
  press({ mission, config, handOn }) {
    const appId = config(key);
    if (!appId || !mission) return;
    handOn();
    NavigatorUtil.replace('DoveJourneyMissionScreen');
    NavigatorUtil.gotoDeepLink(gameLink(appId, mission, mode));
  },
});

/** Done in the closet, on the tab with what there is to buy. */
const closet = (action: string, usePicture: Step['usePicture'], catType?: 'PET' | 'COSTUME'): Step => ({
  action,
  usePicture,
  button: GO,
  press({ handOn }) {
    handOn();
    NavigatorUtil.replace('DoveClosetScreen', catType && { catType });
  },
});

/** The steps of all journeys that are one picture and its button. */
export const steps = {
  DoveFeedPakoScreen: {
    action: 'FEED_PAKO_JOURNEY',
    usePicture: season.useFeedPakoBg,
    title: 'Cho Pako ăn',
    button: 'Chén ngay',
    press({ handOn }) {
      handOn();
      NavigatorUtil.replace('DoveHomeNavigateScreen', { screen: 'DoveHomeScreen', params: undefined });
    },
  },
  DoveDressUpScreen: {
    ...closet('DRESSUP_JOURNEY', season.useDressUpBg),
    title: 'Thay đồ',
    button: 'Shopping ngay',
  },
  DoveHorryDown1Screen: miniGame(
    'HORRY_DOWN_JOURNEY_1',
    season.useHorryDown1Bg,
    'DOVE_HORRY_DOWN_MINI_APP_ID',
    'easy',
  ),
  DoveHorryDown2Screen: miniGame(
    'HORRY_DOWN_JOURNEY_2',
    season.useHorryDown2Bg,
    'DOVE_HORRY_DOWN_MINI_APP_ID',
    'hard',
  ),
  DoveKnifeSmash1Screen: miniGame(
    'KNIFE_SMASH_JOURNEY_1',
    season.useKnifeSmash1Bg,
    'DOVE_KNIFE_SMASH_MINI_APP_ID',
    'easy',
  ),
  DoveKnifeSmash2Screen: miniGame(
    'KNIFE_SMASH_JOURNEY_2',
    season.useKnifeSmash2Bg,
    'DOVE_KNIFE_SMASH_MINI_APP_ID',
    'hard',
  ),
  DoveSpaceQoz1Screen: miniGame(
    'SPACE_QOZ_JOURNEY_1',
    season.useSpaceQoz1Bg,
    'DOVE_SPACE_QOZ_MINI_APP_ID',
    'easy',
  ),
  DoveSpaceQoz2Screen: miniGame(
    'SPACE_QOZ_JOURNEY_2',
    season.useSpaceQoz2Bg,
    'DOVE_SPACE_QOZ_MINI_APP_ID',
    'hard',
  ),
  DoveDzuXuan1Screen: miniGame(
    'DZU_XUAN_JOURNEY_1',
    season.useDzuXuan1Bg,
    'DOVE_DZU_XUAN_MINI_APP_ID',
    'easy',
  ),
  DoveCheckMood2Screen: {
    action: 'CHECK_MOOD_JOURNEY_2',
    usePicture: season.useCheckMood2Bg,
    button: GO,
    press({ handOn }) {
      handOn();
      NavigatorUtil.navigate('DoveGainActionSheet', {
        showWeekStatuses: false,
        type: 'DIEM_DANH',
        step: 'CHECK_MOOD_JOURNEY_2',
      });
    },
  },
  DoveBuyTruckScreen: closet('BUY_TRUCK_JOURNEY', season.useBuyTruckBg, 'PET'),
  DoveDressUp2Screen: closet('DRESSUP_JOURNEY_2', season.useDressUp2Bg, 'COSTUME'),
  DoveBuyGardenerScreen: closet('BUY_GARDENER_JOURNEY', season.useBuyGardenerBg, 'COSTUME'),

  DoveRegisterTiktokScreen: {
    action: 'FESTIVAL_JOURNEY_6',
    usePicture: season.useRegisterTiktokDoveBg,
    orBanner: true,
    title: DISCOVER,
    button: 'Khám phá ngay',
    press({ config, handOn, count }) {
      handOn();
      const id = config('PACKAGE_ID_VIBE10');
      if (!id) return;
      NavigatorUtil.gotoDoveDetailPackage(undefined, id, true, false, true);
      count();
    },
  },
  DoveRecap2024Screen: {
    usePicture: season.useRecap2024Bg,
    title: DISCOVER,
    button: 'Recap ngay',
    press({ config }) {
      const link = config('DOVE_RECAP_2024_DEEPLINK');
      if (link) NavigatorUtil.gotoDeepLink(link);
    },
  },
  DoveDressTetScreen: {
    usePicture: season.useDressTetBg,
    title: DISCOVER,
    button: 'Ăn diện thôi',
    press: ({ given }) => NavigatorUtil.replace('DoveClosetScreen', { mission: given }),
  },
  ZuroVazTetScreen: {
    usePicture: season.useNctTetBg,
    title: DISCOVER,
    button: 'Bật nhạc ngay',
    press: () => NavigatorUtil.openNct(true),
  },
  DoveCheckmoodTetScreen: {
    usePicture: season.useCheckmoodTetBg,
    title: DISCOVER,
    button: 'Checkmood ngay',
    press: () => NavigatorUtil.replace('DoveGainActionSheet', { showWeekStatuses: true, type: 'DIEM_DANH' }),
  },
  DoveOpenSkolaraValentineScreen: {
    usePicture: season.useOpenSkolaraValentineBg,
    orBanner: true,
    title: 'Nhiệm vụ',
    button: 'Tiếp tục',
    press({ given, config }) {
      const appId = config('MINIAPP_ID_SKOLARA');
      if (appId && given) NavigatorUtil.gotoDeepLink(gameLink(appId, given, 'easy&method=replace'));
    },
  },
  DoveStartCulturePhase2Screen: {
    usePicture: season.useStartCulturePhase2Bg,
    orBanner: true,
    title: '',
    onward: true,
    button: 'Tiếp tục khám phá',
    press({ given, config }) {
      const appId = config('MINIAPP_DECISION_MAKER');
      if (!appId || !given) return;
      NavigatorUtil.gotoDeepLink(
        `velkor://?action=MiniApp&appId=${appId}&missionAction=${given.missionAction}&method=replace`,
      );
    },
  },
} satisfies { [N in keyof MissionParams]?: Step };

export type StepName = keyof typeof steps;

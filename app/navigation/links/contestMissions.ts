import { Const } from '@/constants/Const';
import { share } from '@/platform/share';
import { CommunityApi } from '@/services/api/CommunityApi';
import { appBridge } from '@/services/appBridge';
import { sortKeys } from '@/services/http/signBody';
import { CommunityActions } from '@/store/community/CommunitySlice';
import { thunkCompleteMission, type ContestCompletion } from '@/store/community/operations';
import type { CommunityMission } from '@/store/community/records';
import { navigate } from '../moves';
import { openNct } from './missionJourneys';

/** What the contest's configuration says of a mission that is done elsewhere in the app. */
interface Interaction {
  action?: string;
  deepLink?: string;
  appId?: string | number;
}

export interface CommunityConfig {
  MISSION_MINIGAME?: Record<string, { deepLink?: string }>;
  MISSION_INTERACT?: Record<string, Interaction>;
  [field: string]: unknown;
}

const follow = ({ deepLink }: { deepLink?: string }) => {
  if (deepLink) appBridge.NavigatorUtil?.gotoDeepLink(deepLink);
};

const complete = (done: ContestCompletion) => void appBridge.store?.dispatch(thunkCompleteMission(done));

const SHARE_PAUSE = 1000;

function shareApp({ missionId }: CommunityMission) {
  setTimeout(async () => {
    const title = 'Tham gia vũ trụ Velkor ngay';
    const message = `Khám phá bản thân qua ứng dụng Velkor\nCùng nhiều tiện ích và tính năng độc quyền ${Const.downloadLink}`;
    const result = await share.text({ message, title }).catch(() => null);
    if (result?.shared) complete({ missionId, customData: { activityType: result.app } });
  }, SHARE_PAUSE);
}

function openMiniApp({ appId }: Interaction) {
  const apps = appBridge.store?.getState().miniApps.miniApps ?? [];
  const app = apps.find((one) => String(one.appId) === String(appId));
  if (app) navigate('DoveDetailMiniAppScreen', { app: { appId: app.appId } });
}

interface Step {
  /** What the pending pair names for the feature that completes it; none is left without it. */
  pair?: 'missionId' | 'missionOrder';
  open: (interaction: Interaction, mission: CommunityMission) => void;
}

/** Where each mission is done that another feature completes. */
const interactions: Record<string, Step> = {
  SHARE_APP: { open: (_, mission) => shareApp(mission) },
  DRESS_UP: { pair: 'missionId', open: (_, mission) => navigate('DoveClosetScreen', { mission }) },
  VIDEO_CALL: { pair: 'missionId', open: follow },
  DETAIL_PACKAGE: { pair: 'missionId', open: follow },
  TOP_UP: { pair: 'missionId', open: follow },
  CDDG_2024: {
    open(interaction, { missionId }) {
      follow(interaction);
      complete({ actionCode: interaction.action, missionId });
    },
  },
  EXCHANGE_VOUCHER: { pair: 'missionOrder', open: follow },
  MINIAPP: { pair: 'missionId', open: openMiniApp },
  ADD_FRIENDS: { pair: 'missionOrder', open: follow },
  CHAT_WITH_FRIENDS: { pair: 'missionOrder', open: follow },
  VELKOR_NCT: { pair: 'missionId', open: () => openNct(true) },
  VELKOR_CHECKMOOD: {
    pair: 'missionOrder',
    open: () =>
      navigate('DoveGainActionSheet', {
        showWeekStatuses: true,
        type: 'DIEM_DANH',
        step: 'VELKOR_CHECKMOOD',
      }),
  },
  INTRODUCE_FRIEND: { pair: 'missionOrder', open: follow },
  FLIP_CARD: { pair: 'missionId', open: () => navigate('DoveGainActionSheet', { type: 'LAT_BAI' }) },
};

function interact(mission: CommunityMission, interaction: Interaction = {}) {
  const { action = '', appId } = interaction;
  if (!Object.hasOwn(interactions, action)) return;
  const { pair, open } = interactions[action];
  if (pair) {
    const more = action === 'MINIAPP' ? { appId } : {};
    const pending = { actionCode: action, missionId: mission[pair], ...more };
    appBridge.store?.dispatch(CommunityActions.setPendingCompleteMission(pending));
  }
  open(interaction, mission);
}

export const CommunityMissionUtils = {
  sortKeys,

  /** Tells the contest that a mission begins and opens what it asks for. `isRepeat`: the user has done it before. */
  openMission(mission: CommunityMission, communityConfig: CommunityConfig = {}, isRepeat = false) {
    const { missionType, missionOrder } = mission;
    void CommunityApi.doMission({ missionOrder });
    switch (missionType) {
      case 'MISSION_QUIZ':
        return navigate('CommunityQuizScreen', { mission, isRepeat });
      case 'MISSION_MINIGAME':
        return follow(communityConfig.MISSION_MINIGAME?.[missionOrder] ?? {});
      case 'MISSION_INTERACT':
        return interact(mission, communityConfig.MISSION_INTERACT?.[missionOrder]);
      case 'MISSION_INTERACT_REGISTER_PACKAGE':
        return navigate('CommunityTaskRegisterScreen', { mission });
      case 'MISSION_INTERACT_TOPUP':
        return navigate('CommunityTopupScreen', { mission });
      default:
    }
  },
};

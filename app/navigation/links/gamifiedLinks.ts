import { openAddress } from '@/platform/openAddress';
import { appBridge } from '@/services/appBridge';
import { withDialogs } from '@/services/withDialogs';
import { isSuccess } from '@/services/http/isSuccess';
import { setPendingCompleteMission } from '@/store/dove/DoveSlice';
import { latestProgress } from '@/store/dove/latestProgress';
import { isToday } from '@/utils/days';
import type { Fields } from '../linkParams';
import { afterReply, goBack, navigate, untyped } from '../moves';
import { openNamed } from '../openNamed';
import type { TargetName } from '../params';
import { shortcuts } from '../shortcuts';
import { launchMiniApp } from './launchMiniApp';
import { launchPromotion } from './launchPromotion';
import { openNct } from './missionJourneys';
import { appLinkPrefix, readLink, type LinkQuery } from './readLink';

interface Link {
  address: string;
  query: LinkQuery;
  replaces: boolean;
  /** Replaces when the link asks for it, else navigates. */
  open: (name: TargetName, fields?: Fields) => void;
}

/** The mission of an action code and whether the user may still do it today. */
function missionOf(missionAction: string) {
  const { missions = [], userMissions = [] } = appBridge.store?.getState().dove ?? {};
  const mission = missions.find((one) => one.missionAction === missionAction);
  if (!mission) return null;
  const progress = latestProgress(userMissions, mission.missionId);
  const daily = progress?.V2_DOVE_MISSION?.missionType === 'DAILY';
  const isOpen = !progress || (daily && !isToday(progress.completedAt));
  return { mission, isOpen };
}

async function completeMission({ query, replaces }: Link) {
  goBack();
  const mayReplace = afterReply(replaces);
  const found = missionOf(String(query.missionAction));
  if (!found?.isOpen) return;
  const { thunkCompleteMission } = await import('@/store/dove/operations');
  const { missionId } = found.mission;
  const result = await appBridge.store?.dispatch(thunkCompleteMission({ missionId }));
  if (result?.meta.requestStatus === 'fulfilled' && isSuccess(result.payload as object)) {
    const params = { missionAction: query.missionAction };
    openNamed('DoveCompleteMissionScreen', params, { replaces: mayReplace() });
  }
}

const screen =
  (name: TargetName) =>
  ({ open }: Link) =>
    open(name);
const withQuery =
  (name: TargetName) =>
  ({ open, query }: Link) =>
    open(name, query);

/** What each action of a link opens. */
export const deepLinkActions: Record<string, (link: Link) => void> = {
  VIZ2025: screen('MemberCommunityScreen'),
  home: screen('DoveHomeNavigateScreen'),
  homeScreen: screen('DoveHomeNavigateScreen'),
  referFriendScreen: () => shortcuts.gotoReferFriend(),
  detailPackageScreen: withQuery('DovePackageDetailScreen'),
  detailServiceScreen: ({ query }) =>
    untyped.navigate('ServiceDetailScreen', { id: query.id, register: true, choosable: false }),
  subscriberInfoScreen: screen('DoveAccountInfoScreen'),
  topUpScreen: withQuery('DoveTopUpScreen'),
  topup: withQuery('DoveTopUpScreen'),
  activeSubscriberScreen: screen('DoveActivationVerifySimScreen'),
  searchSubscriberScreen({ address, query }) {
    const from = query.from ?? (address.startsWith(appLinkPrefix) ? 'rudivo' : undefined);
    shortcuts.goToDoveMuaSim(false, from ? { ...query, from } : query);
  },
  loginScreen: screen('DoveHomeLoginScreen'),
  goBack: () => goBack(),
  serviceTab: withQuery('DoveStoreScreen'),
  badgeScreen: withQuery('DoveBadgeScreen'),
  homeTab: withQuery('DoveHomeScreen'),
  lifestyleTab: withQuery('DoveHomeScreen'),
  loyaltyTab: withQuery('DoveHomeScreen'),
  moreTab: withQuery('DoveMenuScreen'),
  chargingHistoryScreen: withQuery('DoveChargingHistoryScreen'),
  detailNotificationScreen: ({ open, query }) =>
    open('DoveNotificationDetailActionSheet', { notificationId: query.id }),
  qozStarScreen: ({ query }) => untyped.navigate('QozStarIntroScreen', query),
  ChatGPTDetailScreen() {
    const confirmed = appBridge.store?.getState().chat.chatgpt.confirmedToUse === true;
    if (confirmed) shortcuts.gotoDoveChatGPTDetailScreen();
    else navigate('DoveConfirmToUseChatGPTScreen');
  },
  completeMission: (link) => void completeMission(link),
  ActivationEkycgiftBoxScreen: withQuery('DoveVerifyGiftBoxScreen'),
  MyGiftsScreen: withQuery('DoveMyGiftsScreen'),
  CommunityDetailGiftScreen: withQuery('CommunityDetailGiftScreen'),
  CommunityMyGiftScreen: withQuery('CommunityMyGiftsScreen'),
  GainActionSheet: ({ open, query }) => open('DoveGainActionSheet', { ...query, showWeekStatuses: true }),
  ChatHomeScreen: withQuery('DoveChatHomeScreen'),
  SettingScreen: withQuery('DoveSettingScreen'),
  NotificationDetailActionSheet: withQuery('DoveNotificationDetailActionSheet'),
  Utility: screen('DoveUtilitiesScreen'),
  MiniApp: ({ query, replaces }) => void launchMiniApp(query.appId, { fields: query, replaces }),
  Promotion: ({ query, replaces }) =>
    void launchPromotion(query.promotionCode, 'DoveWebViewScreen', replaces),
  VelkorXapXinh: ({ query }) => openNct(query.backToHome === 'true'),
  ListMiniApps: screen('DoveListMiniAppScreen'),
  ListGiftScreen: screen('DoveListingVoucherScreen'),
  Roam: ({ query }) => openNamed('DoveActivationVerifySimScreen', query),
};

/** An address without an action: a web page, or something for the phone itself. */
function openPlain({ address, query, open }: Link) {
  const isApp = address.startsWith(appLinkPrefix) || address.startsWith('velkor:');
  // The phone would hand the app's own link straight back.
  if (isApp) return;
  if (/^https?:/.test(address)) open('DoveWebViewScreen', { ...query, url: address });
  else openAddress(address);
}

/** Follows a link in the gamified presentation. */
export function gotoDoveDeepLink(address: string) {
  const query = readLink(address);
  const { action, pendingCompleteMission } = query;

  if (typeof pendingCompleteMission === 'string') {
    const status = appBridge.store?.getState().dove.pako?.SLEEP_STATUS;
    if (status === 'SLEEPING' || status === 'SLEEPY') {
      return withDialogs(({ dialogs }) => dialogs.showDoveSleepingDialog(status));
    }
    if (missionOf(pendingCompleteMission)?.isOpen) {
      appBridge.store?.dispatch(setPendingCompleteMission(pendingCompleteMission));
    }
  }

  const replaces = query.method === 'replace';
  const open = (name: string, fields?: Fields) => openNamed(name, fields, { replaces });
  const link: Link = { address, query, replaces, open };
  if (typeof action !== 'string' || !action) return openPlain(link);
  if (Object.hasOwn(deepLinkActions, action)) return deepLinkActions[action](link);
  open(/^(Dove|Community)/.test(action) ? action : `Dove${action}`, query);
}

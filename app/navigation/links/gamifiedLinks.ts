import { openAddress } from '@/platform/openAddress';
import { appBridge } from '@/services/appBridge';
import { withDialogs } from '@/services/withDialogs';
import { isSuccess } from '@/services/http/isSuccess';
import { mayBeClaimed } from '@/store/dove/begunMissions';
import { DoveActions } from '@/store/dove/DoveSlice';
import { readConfig } from '@/store/app/readConfig';
import { latestProgress } from '@/store/dove/latestProgress';
import { isToday } from '@/utils/days';
import type { Fields } from '../linkParams';
import { afterReply, goBack, rootRoutes, untyped } from '../moves';
import { openNamed } from '../openNamed';
import type { TargetName } from '../params';
import { shortcuts } from '../shortcuts';
import { launchMiniApp } from './launchMiniApp';
import { launchPromotion } from './launchPromotion';
import { openNct } from './missionJourneys';
import { appLinkPrefix, isAppLink, readLink, type LinkQuery, type LinkWriter } from './readLink';

interface Link {
  address: string;
  query: LinkQuery;
  writer: LinkWriter;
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

/** The tray opens this game, too, without a mission begun. */
const DECIDES = 'DECISION_MAKER';
function isDeciding() {
  const { name, params } = rootRoutes().at(-1) ?? {};
  const { link } = (params ?? {}) as { link?: { appId?: unknown } };
  return name === 'MiniApp' && String(link?.appId) === String(readConfig().miniAppId_DECISION_MAKER);
}

/** Others than our servers only tell of what the app has begun. */
function isCredible(action: string, writer: LinkWriter) {
  const dove = appBridge.store?.getState().dove;
  return writer === 'ours' || (dove && mayBeClaimed(dove, action)) || (action === DECIDES && isDeciding());
}

async function completeMission({ query, replaces, writer }: Link) {
  const missionAction = String(query.missionAction);
  const isTrue = isCredible(missionAction, writer);
  // A page has come to its end, whatever it claims.
  if (isTrue || writer === 'page') goBack();
  const mayReplace = afterReply(replaces);
  const found = missionOf(missionAction);
  if (!isTrue || !found?.isOpen) return;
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
  searchSubscriberScreen({ address, query, writer }) {
    // What the shop is told is for no page of a stranger's choice, and its full screen ends where its settings say.
    if (writer !== 'ours') for (const name of ['url', 'closeLink']) delete query[name];
    // The shop pays its partners by that: it hears of them also where a link may tell it nothing else.
    const from = query.from ?? (address.startsWith(appLinkPrefix) ? 'rudivo' : undefined);
    shortcuts.goToDoveMuaSim(false, query, false, { writer, own: from ? { from } : {} });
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
  ChatGPTDetailScreen: () => shortcuts.openPakoAI(),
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
  MiniApp: ({ query, replaces, writer }) =>
    void launchMiniApp(query.appId, { fields: query, replaces, writer }),
  Promotion: ({ query, replaces }) =>
    void launchPromotion(query.promotionCode, 'DoveWebViewScreen', replaces),
  VelkorXapXinh: ({ query }) => openNct(query.backToHome === 'true'),
  ListMiniApps: screen('DoveListMiniAppScreen'),
  ListGiftScreen: screen('DoveListingVoucherScreen'),
  Roam: ({ query, writer }) => openNamed('DoveActivationVerifySimScreen', query, { writer }),
};

/** An address without an action: a web page, or something for the phone itself. */
function openPlain({ address, query, writer, open }: Link) {
  if (isAppLink(address)) return;
  if (/^https?:/i.test(address)) open('DoveWebViewScreen', { ...query, url: address });
  // The phone would hand back what it has just handed over, without end.
  else if (writer !== 'outside') openAddress(address);
}

/** Follows a link in the gamified presentation. */
export function gotoDoveDeepLink(address: string, writer: LinkWriter) {
  const query = readLink(address);
  const { action, pendingCompleteMission } = query;
  // Only our servers, and the app's own settings, take the way back out of sight.
  if (writer !== 'ours') delete query.fullscreen;

  if (typeof pendingCompleteMission === 'string') {
    const status = appBridge.store?.getState().dove.pako?.SLEEP_STATUS;
    if (status === 'SLEEPING' || status === 'SLEEPY') {
      return withDialogs(({ dialogs }) => dialogs.showDoveSleepingDialog(status));
    }
    if (missionOf(pendingCompleteMission)?.isOpen) {
      const { setPendingCompleteMission: begin, offerMission: offer } = DoveActions;
      appBridge.store?.dispatch((writer === 'ours' ? begin : offer)(pendingCompleteMission));
      // The daily sheet does the mission that has opened it.
      query.step = pendingCompleteMission;
    }
  }

  const replaces = query.method === 'replace';
  const open = (name: string, fields?: Fields) => openNamed(name, fields, { replaces, writer });
  const link: Link = { address, query, replaces, writer, open };
  if (typeof action !== 'string' || !action) return openPlain(link);
  if (Object.hasOwn(deepLinkActions, action)) return deepLinkActions[action](link);
  open(/^(Dove|Community)/.test(action) ? action : `Dove${action}`, query);
}

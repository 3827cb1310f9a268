import dayjs from 'dayjs';
import { settings } from '@/constants/settings';
import { openAddress } from '@/platform/openAddress';
import { appBridge } from '@/services/appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import { setPendingCompleteMission } from '@/store/dove/DoveSlice';
import { isJSONStringified } from '@/utils/isJSONStringified';
import type { Fields } from './linkParams';
import { goBack, navigate, untyped } from './moves';
import { openNamed } from './openNamed';
import type { TargetName } from './params';
import { shortcuts } from './shortcuts';

/** The fields of a link's query. JSON texts of records and lists arrive parsed, everything else as text. */
export interface LinkQuery {
  action?: string;
  method?: string;
  [field: string]: unknown;
}

export const appLinkPrefix = `${settings.secure ? 'https' : 'http'}://${settings.sites.web}/app`;

export function readLink(address: string): LinkQuery {
  const [, text = ''] = /\?([^#]*)/.exec(address) ?? [];
  const query: LinkQuery = {};
  for (const [key, value] of new URLSearchParams(text)) {
    const field: unknown = isJSONStringified(value) ? JSON.parse(value) : value;
    query[key] = key in query ? [query[key], field].flat() : field;
  }
  return query;
}

interface Link {
  address: string;
  query: LinkQuery;
  /** Replaces when the link asks for it, else navigates. */
  open: (name: TargetName, fields?: Fields) => void;
}

/** The mission of an action code and whether the user may still do it today. */
function missionOf(missionAction: string) {
  const { missions = [], userMissions = [] } = appBridge.store?.getState().dove ?? {};
  const mission = missions.find((one) => one.missionAction === missionAction);
  if (!mission) return null;
  const progress = userMissions.find((row) => String(row.missionId) === String(mission.missionId));
  const daily = progress?.V2_DOVE_MISSION?.missionType === 'DAILY';
  const isOpen = !progress || (daily && dayjs().isAfter(dayjs(progress.completedAt), 'day'));
  return { mission, isOpen };
}

async function completeMission({ query, open }: Link) {
  goBack();
  const found = missionOf(String(query.missionAction));
  if (!found?.isOpen) return;
  const { thunkCompleteMission } = await import('@/store/dove/operations');
  const { missionId } = found.mission;
  const result = await appBridge.store?.dispatch(thunkCompleteMission({ missionId }));
  if (result?.meta.requestStatus === 'fulfilled' && isSuccess(result.payload as object)) {
    open('DoveCompleteMissionScreen', { missionAction: query.missionAction });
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
  MiniApp: ({ query }) => openNamed('MiniApp', query),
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

function gotoDoveDeepLink(address: string | null | undefined) {
  if (!address) return;
  const query = readLink(address);
  const { action, pendingCompleteMission } = query;

  if (typeof pendingCompleteMission === 'string') {
    const status = appBridge.store?.getState().dove.pako?.SLEEP_STATUS;
    if (status === 'SLEEPING' || status === 'SLEEPY') {
      return appBridge.dialogs?.showDoveSleepingDialog(status);
    }
    if (missionOf(pendingCompleteMission)?.isOpen) {
      appBridge.store?.dispatch(setPendingCompleteMission(pendingCompleteMission));
    }
  }

  const open = (name: string, fields?: Fields) =>
    openNamed(name, fields, { replaces: query.method === 'replace' });
  const link: Link = { address, query, open };
  if (typeof action !== 'string' || !action) return openPlain(link);
  if (Object.hasOwn(deepLinkActions, action)) return deepLinkActions[action](link);
  open(/^(Dove|Community)/.test(action) ? action : `Dove${action}`, query);
}

export const deepLinks = {
  /** Follows a link of the app, of its web address, or any other. */
  gotoDeepLink: gotoDoveDeepLink,
};

import { appBridge } from '@/services/appBridge';
import { classicShortcuts } from '../classicShortcuts';
import type { Fields } from '../linkParams';
import { goBack, untyped } from '../moves';
import { openNamed } from '../openNamed';
import { shortcuts } from '../shortcuts';
import { launchMiniApp } from './launchMiniApp';
import { launchPromotion } from './launchPromotion';
import { classicLinkPrefix, readLink, type LinkQuery, type LinkWriter } from './readLink';

type Follow = (query: LinkQuery, address: string, writer: LinkWriter) => void;

const to =
  (name: string, params?: (query: Fields) => object): Follow =>
  (query) =>
    untyped.navigate(name, params?.(query));
const whole = (query: Fields) => query;
const ofId = ({ id }: Fields) => ({ id, register: true, choosable: false });
const tab = (screen: string) => to('HomeNavigatorScreen', (query) => ({ screen, params: query }));
const home: Follow = ({ method }) =>
  (method === 'replace' ? untyped.replace : untyped.navigate)('HomeNavigatorScreen');

/** What each action opens in the classic presentation. Most of its screens don't exist, so little happens. */
const classicDeepLinkActions: Record<string, Follow> = {
  home,
  homeScreen: home,
  referFriendScreen: () => shortcuts.gotoReferFriend(),
  detailPackageScreen: to('PackageDetailScreen', (query) => ({ code: null, ...ofId(query) })),
  detailServiceScreen: to('ServiceDetailScreen', ofId),
  subscriberInfoScreen: to('SubscriberInfoScreen'),
  topUpScreen: to('TopUpScreen', ({ screen }) => ({ screen })),
  topup: to('TopUpScreen', ({ screen }) => ({ screen })),
  activeSubscriberScreen: to('ActivationVerifySimScreen'),
  searchSubscriberScreen: (query, address) =>
    classicShortcuts.goToMuaSim(
      false,
      address.startsWith(classicLinkPrefix) ? { ...query, from: query.from ?? 'rudivo' } : query,
    ),
  loginScreen: to('HomeLoginScreen'),
  goBack: () => goBack(),
  serviceTab: tab('Service'),
  homeTab: tab('Home'),
  moreTab: tab('More'),
  lifestyleTab: tab('Lifestyle'),
  loyaltyTab: to('HomeNavigatorScreen', () => ({ screen: 'Loyalty' })),
  chargingHistoryScreen: to('ChargingHistoryScreen', whole),
  zodiacSubscriberScreen: to('ZodiacSubscriberStartScreen', whole),
  detailNotificationScreen: to('NotificationDetailActionSheet', ({ id }) => ({ notificationId: id })),
  qozStarScreen: to('QozStarIntroScreen', whole),
  ChatGPTDetailScreen: () =>
    untyped.navigate(
      appBridge.store?.getState().chat.chatgpt.confirmedToUse === true
        ? 'ChatGPTDetailScreen'
        : 'ConfirmToUseChatGPTScreen',
    ),
  MiniApp: (query, _, writer) => void launchMiniApp(query.appId, { fields: query, writer }),
  Promotion: (query) => void launchPromotion(query.promotionCode, 'WebViewScreen'),
  Utility: to('UtilitiesScreen', () => ({})),
  ListMiniApps: to('ListMiniApps'),
};

/** Follows a link in the classic presentation. */
export function gotoOriginalDeepLink(address: string, writer: LinkWriter) {
  const query = readLink(address);
  const { action } = query;
  if (typeof action !== 'string' || !action) {
    if (address.startsWith('http')) untyped.navigate('WebViewScreen', { ...query, url: address });
  } else if (action.startsWith('Dove')) return;
  else if (Object.hasOwn(classicDeepLinkActions, action))
    classicDeepLinkActions[action](query, address, writer);
  else openNamed(action, query, { writer });
}

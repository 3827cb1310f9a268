import { Const } from '@/constants/Const';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { t } from '@/i18n/i18n';
import { share } from '@/platform/share';
import { appBridge } from '@/services/appBridge';
import { readConfig } from '@/store/app/readConfig';
import type { ContestTask } from '@/store/community/contestMissionSource';
import { generateId } from '@/utils/generateId';
import { parsed } from '@/utils/parsed';
import { isUrl } from '@/utils/isUrl';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import {
  checkLoggedUser,
  navigate,
  replace,
  openThread,
  rootRoutes,
  setRoutes,
  untyped,
  type Given,
  type Navigator,
} from './moves';
import { openNamed, type Way } from './openNamed';
import type { TargetName, Targets } from './params';
import { rootNavigation } from './rootNavigation';
import { inTheWay } from './underWay';
import { whenOn } from './whenOn';

type Id = string | number;

/** A shortcut to one route. */
const to =
  <N extends TargetName>(name: N, fallback?: Targets[N]) =>
  (...[params = fallback, navigation]: Given<N>) =>
    untyped.navigate(name, params, navigation);

const move = (replaces: boolean | undefined) => (replaces ? replace : navigate);

const config = (key: string): unknown => (readConfig() as Record<string, unknown>)[key];

/** A page that the configuration puts in the place of a screen. */
const pageOf = (key: string): { link?: string; title?: string } => {
  const record = parsed(config(key));
  return record && typeof record === 'object' ? record : {};
};

const openPackage =
  (name: 'DovePackageDetailScreen' | 'CommunityPackageDetailScreen', more?: object) =>
  (
    navigation?: Navigator,
    id?: Id,
    register = true,
    choosable = false,
    replaces = false,
    exchangeQozStar?: { star?: number | string },
    code: string | null = null,
  ) =>
    move(replaces)(name, { id, code, register, choosable, exchangeQozStar, ...more }, navigation);

const gotoDoveWebViewScreen = (
  params: Targets['DoveWebViewScreen'],
  navigation?: Navigator,
  replaces?: boolean,
) => move(replaces)('DoveWebViewScreen', params, navigation);

/** Buying a SIM: a configured page or the wizard, above the login screen when the stack starts anew. */
export const goToBuySim =
  ({ wizard, page, below }: { wizard: string; page: string; below: string }) =>
  (reset = false, params: object = {}, replaces = false, { writer, own }: Omit<Way, 'replaces'> = {}) => {
    const configured = pageOf('muaSimUrl');
    const [name, first] = configured.link
      ? [page, { title: 'Chọn SIM', url: configured.link, ...configured }]
      : [wizard, {}];
    const way = reset ? { resetAbove: below } : { replaces };
    openNamed(name, params, { ...way, writer, own: { ...first, ...own } });
  };

/** An open conversation of the same friend or group is reused. */
export const openConversation =
  (name: string) =>
  (params: { threadId?: Id; groupId?: Id; [field: string]: unknown } = {}) => {
    checkLoggedUser(() => openThread(name, params));
  };

const gotoShareText = (message: string) =>
  void share.text({ message, title: 'Tham gia vũ trụ Velkor ngay' }).catch(() => {});

const gotoInviteFriend = (code?: string) =>
  gotoShareText(
    code
      ? t('invite_friend_with_code', { code, link: Const.downloadLink })
      : t('invite_friend_without_code', { link: Const.downloadLink }),
  );

/** Shortcuts of the gamified presentation and the school contest. */
export const shortcuts = {
  gotoDoveTopUp: to('DoveTopUpScreen'),
  /** From what speaks of one's own balance: the page by itself begins with whoever got money last. */
  topUpOwn: (choice?: Pick<NonNullable<Targets['DoveTopUpScreen']>, 'card' | 'amount'>) =>
    navigate('DoveTopUpScreen', { ...choice, phone: padStartPhoneNumber(GlobalSettings.phone ?? '') }),
  gotoDoveTopUpHistory: to('DoveTopUpHistoryScreen'),
  gotoDoveChargingHistoryScreen: to('DoveChargingHistoryScreen'),
  gotoDoveDataUsage: to('DoveDataUsageScreen'),
  gotoDovePackageUsage: to('DovePackageUsageScreen'),
  gotoDoveServiceUsage: to('DoveServiceUsageScreen'),
  gotoDoveCallUsage: to('DoveCallUsageScreen'),
  gotoDoveDetailPackage: openPackage('DovePackageDetailScreen'),
  gotoCommunityDetailPackage: (
    mission: ContestTask | undefined,
    ...rest: Parameters<ReturnType<typeof openPackage>>
  ) => openPackage('CommunityPackageDetailScreen', { mission })(...rest),
  gotoDoveAddressPicker: to('DoveAddressPickerScreen'),
  gotoCommunityAddressPicker: to('CommunityAddressPickerScreen'),
  gotoDoveStorePickerScreen: (...[params]: Given<'DoveStorePickerScreen'>) =>
    navigate('DoveStorePickerScreen', params),
  gotoDoveGiftDetailScreen: to('DoveGiftDetailScreen', { giftId: 1, catId: 1 }),
  gotoDoveDetailExchangedGiftScreen: to('DoveDetailExchangedGiftScreen', { cartId: 1, cart_detail_id: 1 }),
  gotoDoveOrderResult: (
    ...[params, navigation, replaces]: Given<'DoveOrderResultScreen', [replaces?: boolean]>
  ) => (replaces ? untyped.replacePlain : untyped.navigatePlain)('DoveOrderResultScreen', params, navigation),
  gotoDoveOrderHistoryScreen: to('DoveOrderHistoryScreen', { orderCode: '' }),
  gotoDoveLookupOrderScreen(params: Targets['DoveLookupOrderScreen'] = {}, navigation?: Navigator) {
    const page = pageOf('traCuuUrl');
    if (page.link) gotoDoveWebViewScreen({ title: 'Tra cứu đơn hàng', url: page.link, ...page, ...params });
    else navigate('DoveLookupOrderScreen', params, navigation);
  },
  gotoDovePaymentWebview: to('DovePaymentWebviewScreen'),
  gotoDoveWebViewScreen,
  gotoDoveConfirmDecree({ myPhone = '', nd13Url = '' }: { myPhone?: string; nd13Url?: string } = {}) {
    if (!isUrl(nd13Url)) return;
    const url = new URL(nd13Url);
    url.searchParams.set('backLink', 'velkor://?action=goBack');
    url.searchParams.set('phone', trimPhoneNumber(myPhone));
    url.searchParams.set('no_header', 'true');
    gotoDoveWebViewScreen({ url: url.href, title: 'Xác nhận NĐ13', fullscreen: true });
  },
  gotoDoveActivateEKYC: (
    params?: Targets['DoveActivationEkycScreen'],
    replaces = true,
    navigation?: Navigator,
  ) => move(replaces)('DoveActivationEkycScreen', params, navigation),
  /** One that an earlier run has left open begins anew: neither its drawing nor its gift stays on it. */
  gotoDoveSignContractScreen: (
    params?: Targets['DoveSignContractScreen'],
    replaces = true,
    navigation?: Navigator,
  ) =>
    move(replaces)(
      'DoveSignContractScreen',
      {
        action: undefined,
        transactionId: undefined,
        bienBan: undefined,
        addressType: undefined,
        ...params,
        visit: generateId(8),
      },
      navigation,
    ),
  gotoDoveCreateNewChatScreen: to('DoveCreateNewChatScreen', {}),
  gotoDoveFriendRequestScreen: to('DoveFriendRequestScreen', {}),
  gotoDoveSearchFriendSrceen: to('DoveSearchFriendScreen', { phone: '' }),
  gotoDoveAddFriendScreen: to('DoveAddFriendScreen', {}),
  gotoCommunityAddFriendScreen: to('CommunityAddFriendScreen', {}),
  gotoDoveSearchResultChatListScreen: to('DoveSearchResultChatListScreen', {}),
  gotoDoveForwardScreen: to('DoveForwardScreen'),
  gotoDoveThreadDetailSrceen: openConversation('DoveThreadDetailScreen'),
  gotoDoveConfirmToUseChatGPTScreen: to('DoveConfirmToUseChatGPTScreen'),
  gotoDoveChatGPTDetailScreen(
    params?: Targets['DoveChatGPTDetailScreen'],
    navigation?: Navigator,
    replaces = false,
  ) {
    if (String(config('newPakoAI')) === '1') return move(replaces)('DovePakoAIScreen', params, navigation);
    const { link, title = 'Pako AI' } = pageOf('chatGPTUrl');
    if (link) gotoDoveWebViewScreen({ fullscreen: false, url: link, title }, undefined, replaces);
    else move(replaces)('DoveChatGPTDetailScreen', params, navigation);
  },
  /** The assistant, or first its terms. `event`: what analytics call his being asked from there. */
  openPakoAI: (event?: string, replaces = false) =>
    void whenOn('pakoEnable', () => {
      const { account, chat } = appBridge.store?.getState() ?? {};
      if (!chat?.chatgpt.confirmedToUse) return shortcuts.gotoDoveConfirmToUseChatGPTScreen();
      if (event) recordCTEvent(event, { so_thuebao: account?.userInfo?.phone?.[0]?.phone ?? null });
      return shortcuts.gotoDoveChatGPTDetailScreen(undefined, undefined, replaces);
    }),
  goToDoveFAQ() {
    const url = config('faqUrl');
    if (url) gotoDoveWebViewScreen({ title: '', url: String(url) });
    else navigate('DoveFAQ');
  },
  goToDoveMuaSim: goToBuySim({
    wizard: 'DoveSearchSubscriberScreen',
    page: 'DoveWebViewScreen',
    below: 'DoveHomeLoginScreen',
  }),
  /** The journey screen shows the current season by itself. */
  openSeasonJourney: (_seasonCode?: string, params?: Targets['DoveJourneyMissionScreen'], replaces = false) =>
    move(replaces)('DoveJourneyMissionScreen', params),
  /** One home shell on the stack: the one that is there keeps its tab. What is under way below comes first. */
  resetToDoveHome() {
    if (!rootNavigation.isReady()) return;
    const name = 'DoveHomeNavigateScreen';
    const all = rootRoutes();
    const held = all.findIndex(({ key }) => key === inTheWay(all, -1).at(-1)?.key);
    setRoutes(held >= 0 ? all.slice(0, held + 1) : [all.find((route) => route.name === name) ?? { name }]);
  },
  gotoFullscreenImageViewer: to('FullscreenImageViewer', { url: '' }),
  gotoShareText,
  gotoInviteFriend,
  gotoReferFriend: () => gotoInviteFriend(),
};

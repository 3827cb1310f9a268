import { appBridge } from '@/services/appBridge';
import { untyped, type Navigator, type Params } from './moves';
import { goToBuySim, openConversation } from './shortcuts';

const { navigate, navigatePlain, replace } = untyped;

const to =
  (name: string, fallback?: object) =>
  (params: Params = fallback, navigation?: Navigator) =>
    navigate(name, params, navigation);

const orReplace =
  (name: string, byDefault = false) =>
  (params?: Params, replaces = byDefault, navigation?: Navigator) =>
    (replaces ? replace : navigate)(name, params, navigation);

const homeTab = (screen: string) => (params?: Params) => navigate('HomeNavigatorScreen', { screen, params });

const inDevelopment = (go: () => void) => {
  if (appBridge.store?.getState().app.env === 'DEV') go();
};

/**
 * Shortcuts to the classic presentation. No navigator registers its routes, so they change nothing on screen;
 * callers that serve both presentations still name them.
 */
export const classicShortcuts = {
  gotoHome: to('HomeNavigatorScreen'),
  gotoHomeNavigator: orReplace('HomeNavigatorScreen'),
  gotoLoyaltyScreen: homeTab('Loyalty'),
  gotoLifestyleScreen: homeTab('Lifestyle'),
  gotoServiceScreen: homeTab('Service'),
  resetToHome: () => navigatePlain('HomeNavigatorScreen'),
  gotoAnimationRegisterGAFScreen: () => navigatePlain('AnimationRegisterGAFScreen'),
  gotoPaymentSubscriber: (params?: Params) => navigatePlain('PaymentSubscriberScreen', params),
  resetToDetailSubscriber: () => navigatePlain('DetailSubscriberScreen'),
  gotoSearchSubscriberScreen: (params?: Params) => navigatePlain('SearchSubscriberScreen', params),
  replaceToSearchSubscriberScreen: (params?: Params) => navigatePlain('SearchSubscriberScreen', params),
  goToMuaSim: goToBuySim({
    wizard: 'SearchSubscriberScreen',
    page: 'WebViewScreen',
    below: 'HomeNavigatorScreen',
  }),
  gotoTopUp: to('TopUpScreen'),
  gotoTopUpHistory: to('TopUpHistoryScreen'),
  gotoSetting: to('SettingScreen'),
  gotoPackageUsage: to('PackageUsageScreen'),
  gotoDataUsage: to('DataUsageScreen'),
  gotoCallUsage: to('CallUsageScreen'),
  gotoServiceUsage: to('ServiceUsageScreen'),
  gotoChooseAddress: to('ChooseAddressScreen'),
  gotoAddressPicker: to('AddressPickerScreen'),
  gotoDetailSubscriberScreen: to('DetailSubscriberScreen'),
  gotoQueryBuilderScreen: to('QueryBuilderScreen'),
  gotoChooseSubscriber: orReplace('ZodiacSubscriberStartScreen'),
  gotoActiveSubscriber: orReplace('ActivationVerifySimScreen'),
  gotoPaymentWebview: to('PaymentWebviewScreen'),
  gotoOrderResult: (params?: Params, navigation?: Navigator) =>
    navigatePlain('OrderResultScreen', params, navigation),
  gotoContactPicker: to('ContactPickerScreen'),
  gotoDetailService: (navigation?: Navigator, id?: string | number, register = true, choosable = false) =>
    navigate('ServiceDetailScreen', { id, register, choosable }, navigation),
  gotoDetailPackage: (navigation?: Navigator, id?: string | number, register = true, choosable = false) =>
    navigate('PackageDetailScreen', { id, register, choosable }, navigation),
  gotoBankPicker: to('BankPickerScreen'),
  gotoWebViewScreen: to('WebViewScreen'),
  gotoGiftListScreen: to('ListGiftScreen'),
  gotoGlobalSearch: to('GlobalSearchScreen'),
  gotoNotificationListScreen: to('NotificationListScreen'),
  gotoSubscriberInfoScreen: to('SubscriberInfoScreen'),
  gotoIntroLoyaltyScreen: to('IntroLoyaltyScreen'),
  gotoVelkorExchangeScreen: to('VelkorExchangeScreen', { tab: 'data' }),
  gotoSignContractScreen: orReplace('SignContractScreen', true),
  gotoSetPassword: orReplace('SetPasswordScreen', true),
  gotoActivateEKYC: orReplace('ActivationEkycScreen', true),
  gotoUtilitiesScreen: to('UtilitiesScreen'),
  gotoChargingHistoryScreen: to('ChargingHistoryScreen'),
  gotoGiftDetailScreen: to('GiftDetailScreen'),
  gotoMyGiftsScreen: to('MyGiftsScreen'),
  gotoDetailExchangedGiftScreen: to('DetailExchangedGiftScreen'),
  gotoDetailGiftScreen: to('DetailGiftScreen'),
  gotoActivationEkycgiftBoxScreen: to('ActivationEkycgiftBoxScreen'),
  gotoLoyaltyTransactionScreen: to('LoyaltyTransactionScreen'),
  gotoAutopayAddPhoneScreen: to('AutopayAddPhoneScreen', {
    card_id: 1,
    card_type: 1,
    bank_code: '',
    card_no: '',
  }),
  gotoLookupOrderScreen: to('LookupOrderScreen'),
  gotoChatHomeScreen: to('ChatHomeScreen'),
  gotoArticleScreen: to('DetailZodiac', { idZodiac: 1 }),
  gotoSearchFriendSrceen: to('SearchFriendSrceen'),
  gotoThreadDetailSrceen: openConversation('ThreadDetailScreen'),
  gotoAddFriendScreen: to('AddFriendScreen'),
  gotoCreateNewChatScreen: to('CreateNewChatScreen'),
  gotoSearchChatsScreen: to('SearchChatsScreen', { q: '' }),
  gotoFriendRequestScreen: to('FriendRequestScreen'),
  gotoSearchResultChatListScreen: to('SearchResultChatListScreen'),
  gotoForwardScreen: to('ForwardScreen'),
  gotoFunFact: to('FunFactScreen'),
  gotoLogsScreen: (params?: Params) => inDevelopment(() => navigate('LogsScreen', params)),
  gotoLogDetailScreen: (params: Params = { index: 0 }) =>
    inDevelopment(() => navigate('LogDetailScreen', params)),
  gotoDetailNotification: (_unused: unknown, notificationId: string | number) =>
    navigate('NotificationDetailActionSheet', { notificationId }),
  gotoOrderHistoryScreen: to('OrderHistoryScreen'),
  gotoChatGPTDetailScreen: to('ChatGPTDetailScreen'),
  gotoConfirmToUseChatGPTScreen: to('ConfirmToUseChatGPTScreen'),
  gotoDetailMiniApp: to('DetailMiniApp'),
  goToRegisterGAFScreen: to('RegisterGAFScreen'),
  gotoQozStarIntroScreen: to('QozStarIntroScreen'),
  gotoQozStarHistoryScreen: to('QozStarHistoryScreen'),
  gotoQozStarScreen: to('QozStarScreen'),
  gotoGainActionSheet: (params?: Params) => navigatePlain('GainActionSheet', params),
  gotoListMiniAppScreen: (params?: Params) => navigatePlain('ListMiniApps', params),
  gotoStorePickerScreen: to('StorePickerScreen'),
  gotoConfirmDecree: to('WebViewScreen'),
  goToFAQ: to('FAQ'),
};

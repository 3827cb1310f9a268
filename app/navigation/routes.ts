import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { device } from '@/platform/device';
import type { RouteName, ScreenProps } from './params';

export interface Route<N extends RouteName> {
  /** Brings the screen's module. */
  load: () => Promise<{ default: ComponentType<ScreenProps<N>> }>;
  /** Starts loading at entry ('first') or once the first screen has settled ('later'). */
  warm?: 'first' | 'later';
  /** Shown above the route below, which stays visible; no back swipe. */
  modal?: true;
  /** Shows only pictures that come with the start; every other screen waits for the rest of them. */
  early?: true;
  options?: NativeStackNavigationOptions;
}

const clear: NativeStackNavigationOptions = { contentStyle: { backgroundColor: 'rgba(0,0,0,0)' } };
/** White words can be read before the season's picture is there. */
const night: NativeStackNavigationOptions = { contentStyle: { backgroundColor: '#10186B' } };
const noSwipe: NativeStackNavigationOptions = { gestureEnabled: false };
const contained: NativeStackNavigationOptions = { presentation: 'containedModal' };
const pinned: NativeStackNavigationOptions = device.os === 'ios' ? { contentStyle: { bottom: 0 } } : {};

/** The journeys' steps that are one picture and its button share one screen. */
const loadStep = () => import('@/screens/dove/mission/steps/StepScreen');
const loadQuizResult = () => import('@/screens/dove/mission/quiz/QuizResultScreen');
const loadStory = () => import('@/screens/dove/mission/stories/StoryScreen');
/** Three handbooks that differ in their picture. */
const loadHandbook = () => import('@/screens/dove/referral/HandbookScreen');

/** Two routes, one screen. */
const loadMyVouchers = () => import('@/screens/dove/voucher/DoveMyGiftsScreen');

/** Every route of the root stack, one row each. */
export const routes: { [N in RouteName]: Route<N> } = {
  // Calls, mini apps and the developer stack
  AnswerCallScreen: { load: () => import('@/screens/dove/calls/AnswerCallScreen'), options: noSwipe },
  DialCallScreen: { load: () => import('@/screens/dove/calls/DialCallScreen'), options: noSwipe },
  MiniApp: { load: () => import('@/screens/dove/miniApps/MiniApp'), options: clear },
  TestNavigatorScreen: { load: () => import('@/stage/TestNavigatorScreen') },

  // Sheets
  HotLineActionSheet: {
    load: () => import('@/screens/sheets/HotLineActionSheet'),
    modal: true,
    options: clear,
  },
  FullscreenImageViewer: { load: () => import('@/screens/sheets/FullscreenImageViewer'), modal: true },

  // The gamified app
  // - login and account
  DoveHomeLoginScreen: {
    load: () => import('@/screens/dove/login/DoveHomeLoginScreen'),
    early: true,
    warm: 'first',
  },
  DovePhoneLoginScreen: { load: () => import('@/screens/dove/login/DovePhoneLoginScreen') },
  DovePasswordLoginScreen: { load: () => import('@/screens/dove/login/DovePasswordLoginScreen') },
  DoveForgotPasswordScreen: { load: () => import('@/screens/dove/login/DoveForgotPasswordScreen') },
  DoveWelcomeUserScreen: { load: () => import('@/screens/dove/login/DoveWelcomeUserScreen') },
  DoveOnboardingScreen: {
    load: () => import('@/screens/dove/login/DoveOnboardingScreen'),
    early: true,
    warm: 'later',
  },
  DoveAccountInfoScreen: { load: () => import('@/screens/dove/account/DoveAccountInfoScreen') },
  DoveSettingScreen: { load: () => import('@/screens/dove/account/DoveSettingScreen') },
  DoveChangePasswordScreen: { load: () => import('@/screens/dove/account/DoveChangePasswordScreen') },
  DoveConfirmDecreeScreen: { load: () => import('@/screens/dove/consent/DoveConfirmDecreeScreen') },
  DoveFAQ: { load: () => import('@/screens/dove/faq/DoveFAQ') },
  DoveSetPasswordScreen: { load: () => import('@/screens/dove/account/DoveSetPasswordScreen') },
  DoveUpdateAccountScreen: { load: () => import('@/screens/dove/identity/DoveUpdateAccountScreen') },
  DoveSignContractLandscapeScreen: {
    load: () => import('@/screens/dove/identity/DoveSignContractLandscapeScreen'),
  },
  DoveUpdateInfoResultScreen: { load: () => import('@/screens/dove/identity/DoveUpdateInfoResultScreen') },
  DoveLinkPhoneGAFScreen: { load: () => import('@/screens/dove/login/DoveLinkPhoneGAFScreen') },
  // - home
  DoveHomeNavigateScreen: {
    load: () => import('@/screens/dove/home/DoveHomeNavigateScreen'),
    early: true,
    warm: 'later',
    options: pinned,
  },
  // - self-care
  DoveTopUpScreen: { load: () => import('@/screens/dove/topup/DoveTopUpScreen') },
  DoveNotificationListScreen: {
    load: () => import('@/screens/dove/notification/DoveNotificationListScreen'),
  },
  DovePackageDetailScreen: { load: () => import('@/screens/dove/package/DovePackageDetailScreen') },
  DoveOtherPackageRow: { load: () => import('@/screens/dove/package/DoveOtherPackageRow') },
  DoveUtilitiesScreen: { load: () => import('@/screens/dove/utilities/DoveUtilitiesScreen') },
  DoveChargingHistoryScreen: { load: () => import('@/screens/dove/transaction/DoveChargingHistoryScreen') },
  DoveTopUpHistoryScreen: { load: () => import('@/screens/dove/transaction/DoveTopUpHistoryScreen') },
  DoveDataUsageScreen: { load: () => import('@/screens/dove/transaction/DoveDataUsageScreen') },
  DovePackageUsageScreen: { load: () => import('@/screens/dove/transaction/DovePackageUsageScreen') },
  DoveServiceUsageScreen: { load: () => import('@/screens/dove/transaction/DoveServiceUsageScreen') },
  DoveCallUsageScreen: { load: () => import('@/screens/dove/transaction/DoveCallUsageScreen') },
  DoveTransactionScreen: { load: () => import('@/screens/dove/transaction/DoveTransactionScreen') },
  DoveCoinHistoryScreen: { load: () => import('@/screens/dove/transaction/DoveCoinHistoryScreen') },
  DoveStepRegisterPackageScreen: {
    load: () => import('@/screens/dove/package/DoveStepRegisterPackageScreen'),
  },
  // - missions and journeys
  DoveDailyMissionScreen: { load: () => import('@/screens/dove/mission/DoveDailyMissionScreen') },
  DoveJourneyMissionScreen: { load: () => import('@/screens/dove/mission/map/DoveJourneyMissionScreen') },
  DoveSeasonMaps: { load: () => import('@/screens/dove/mission/DoveSeasonMaps') },
  DoveBadgeScreen: { load: () => import('@/screens/dove/mission/badges/DoveBadgeScreen') },
  DoveComicScreen: { load: () => import('@/screens/dove/mission/stories/DoveComicScreen') },
  DovePuzzleScreen: { load: () => import('@/screens/dove/mission/PUZZLE/DovePuzzleScreen') },
  DoveCompletePuzzleScreen: { load: () => import('@/screens/dove/mission/PUZZLE/DoveCompletePuzzleScreen') },
  DoveStartCulturePhase2Screen: { load: loadStep },
  // - pet, closet and daily fun
  DoveClosetScreen: { load: () => import('@/screens/dove/pako/closet/DoveClosetScreen') },
  DoveRankCoinScreen: { load: () => import('@/screens/dove/pako/ranks/DoveRankCoinScreen') },
  DoveAddFriend: { load: () => import('@/screens/dove/pako/daily/DoveAddFriend'), options: contained },
  DoveTermAndConditionScreen: { load: () => import('@/screens/dove/pako/pages/DoveTermAndConditionScreen') },
  DetailTermScreen: { load: () => import('@/screens/dove/pako/pages/DetailTermScreen') },
  PassportBenefitsScreen: { load: () => import('@/screens/dove/pako/pages/PassportBenefitsScreen') },
  DoveRankRaceScreen: { load: () => import('@/screens/dove/pako/ranks/DoveRankRaceScreen') },
  DoveDetailPetScreen: { load: () => import('@/screens/dove/pako/pet/DoveDetailPetScreen') },
  DovePetIntroScreen: { load: () => import('@/screens/dove/pako/pet/DovePetIntroScreen') },
  DovePetCompleteStreakScreen: { load: () => import('@/screens/dove/pako/pet/DovePetCompleteStreakScreen') },
  // - SIM purchase and orders
  DoveSearchSubscriberScreen: {
    load: () => import('@/screens/dove/sim/DoveSearchSubscriberScreen'),
  },
  DoveAddressPickerScreen: { load: () => import('@/screens/dove/address/DoveAddressPickerScreen') },
  DoveLookupOrderScreen: { load: () => import('@/screens/dove/lookup/DoveLookupOrderScreen') },
  DoveOrderHistoryScreen: { load: () => import('@/screens/dove/lookup/DoveOrderHistoryScreen') },
  DoveStorePickerScreen: {
    load: () => import('@/screens/dove/store/DoveStorePickerScreen'),
    options: contained,
  },
  DoveWebViewScreen: { load: () => import('@/screens/dove/web/DoveWebViewScreen') },
  // - activation and identity
  DoveActivationVerifySimScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationVerifySimScreen'),
  },
  DoveEkycScreen: { load: () => import('@/screens/dove/identity/DoveEkycScreen') },
  DoveActivationEkycScreen: { load: () => import('@/screens/dove/activation/DoveActivationEkycScreen') },
  DoveActivationEkycResultScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationEkycResultScreen'),
  },
  DoveActivationInformationScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationInformationScreen'),
  },
  DoveActivationVideoCallScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationVideoCallScreen'),
  },
  DoveVerifyGiftBoxScreen: {
    load: () => import('@/screens/dove/activation/DoveVerifyGiftBoxScreen'),
  },
  DoveContractDetailVerifyScreen: {
    load: () => import('@/screens/dove/activation/DoveContractDetailVerifyScreen'),
  },
  DoveSignContractScreen: {
    load: () => import('@/screens/dove/activation/DoveSignContractScreen'),
    options: noSwipe,
  },
  DoveContractDetailScreen: { load: () => import('@/screens/dove/activation/DoveContractDetailScreen') },
  DoveConfirmPhulucScreen: { load: () => import('@/screens/dove/consent/DoveConfirmPhulucScreen') },
  DoveVerifyGiftBoxAddressScreen: {
    load: () => import('@/screens/dove/activation/DoveVerifyGiftBoxAddressScreen'),
  },
  // - vouchers and gifts
  DoveListingVoucherScreen: { load: () => import('@/screens/dove/voucher/DoveListingVoucherScreen') },
  DoveGiftDetailScreen: { load: () => import('@/screens/dove/voucher/DoveGiftDetailScreen') },
  DoveMyGiftsScreen: { load: loadMyVouchers },
  DoveDetailExchangedGiftScreen: {
    load: () => import('@/screens/dove/voucher/DoveDetailExchangedGiftScreen'),
  },
  DoveDetailGiftScreen: { load: () => import('@/screens/dove/voucher/DoveDetailGiftScreen') },
  DoveVoucherScreen: { load: () => import('@/screens/dove/voucher/DoveVoucherScreen') },
  VerifyInformationScreen: { load: () => import('@/screens/dove/voucher/VerifyInformationScreen') },
  CommunityAddressPickerScreen: { load: () => import('@/screens/dove/voucher/CommunityAddressPickerScreen') },
  CommunityDetailGiftScreen: { load: () => import('@/screens/dove/voucher/CommunityDetailGiftScreen') },
  DoveDetailTicketScreen: { load: () => import('@/screens/dove/voucher/DoveDetailTicketScreen') },
  DoveDetailTeleVoucherScreen: { load: () => import('@/screens/dove/voucher/DoveDetailTeleVoucherScreen') },
  DoveDetailTeleVoucherScreenNew: {
    load: () => import('@/screens/dove/voucher/DoveDetailTeleVoucherScreenNew'),
  },
  // - chat
  DoveChatHomeScreen: { load: () => import('@/screens/dove/chat/home/DoveChatHomeScreen') },
  DoveCreateNewChatScreen: { load: () => import('@/screens/dove/chat/create/DoveCreateNewChatScreen') },
  DoveCreateNewGroup: { load: () => import('@/screens/dove/chat/create/DoveCreateNewGroup') },
  DoveFriendList: { load: () => import('@/screens/dove/chat/friends/DoveFriendList') },
  DoveFriendRequestScreen: { load: () => import('@/screens/dove/chat/friends/DoveFriendRequestScreen') },
  DoveSearchFriendScreen: { load: () => import('@/screens/dove/chat/friends/DoveSearchFriendScreen') },
  DoveThreadDetailScreen: { load: () => import('@/screens/dove/chat/detail/DoveThreadDetailScreen') },
  DoveAddFriendScreen: { load: () => import('@/screens/dove/chat/friends/DoveAddFriendScreen') },
  DoveSingleChatDetail: { load: () => import('@/screens/dove/chat/DoveSingleChatDetail') },
  DoveDetailGroup: { load: () => import('@/screens/dove/chat/DoveDetailGroup') },
  DoveSearchResultChatListScreen: {
    load: () => import('@/screens/dove/chat/search/DoveSearchResultChatListScreen'),
  },
  DoveForwardScreen: { load: () => import('@/screens/dove/chat/DoveForwardScreen') },
  // - calls
  DoveVideoCallScreen: { load: () => import('@/screens/dove/activation/DoveVideoCallScreen') },
  // - assistant and mini apps
  DoveConfirmToUseChatGPTScreen: {
    load: () => import('@/screens/dove/assistant/DoveConfirmToUseChatGPTScreen'),
  },
  DoveChatGPTDetailScreen: { load: () => import('@/screens/dove/assistant/DoveChatGPTDetailScreen') },
  DoveListMiniAppScreen: { load: () => import('@/screens/dove/miniApps/DoveListMiniAppScreen') },
  DoveDetailMiniAppScreen: { load: () => import('@/screens/dove/miniApps/DoveDetailMiniAppScreen') },
  DovePakoAIScreen: { load: () => import('@/screens/dove/assistant/DovePakoAIScreen') },
  // - clan events and referral
  DoveCreateEventScreen: { load: () => import('@/screens/dove/clan/DoveCreateEventScreen') },
  DoveMyEventDetailScreen: { load: () => import('@/screens/dove/clan/DoveMyEventDetailScreen') },
  DoveMyEventAttendeesScreen: { load: () => import('@/screens/dove/clan/DoveAttendeeEventAttendeesScreen') },
  DoveEditMyEventScreen: { load: () => import('@/screens/dove/clan/DoveEditMyEventScreen') },
  DoveAttendeeEventDetailScreen: { load: () => import('@/screens/dove/clan/DoveAttendeeEventDetailScreen') },
  DoveAttendeeEventAttendeesScreen: {
    load: () => import('@/screens/dove/clan/DoveAttendeeEventAttendeesScreen'),
  },
  DoveS2SScreen: { load: () => import('@/screens/dove/referral/DoveS2SScreen') },
  DoveS2SHistoryScreen: { load: () => import('@/screens/dove/referral/DoveS2SHistoryScreen') },
  DoveS2SHandbookDownloadScreen: { load: loadHandbook },
  DoveS2SHandbookPtmScreen: { load: loadHandbook },
  DoveS2SHandbookPackageScreen: { load: loadHandbook },
  DoveS2SRewardScreen: { load: () => import('@/screens/dove/referral/DoveS2SRewardScreen') },
  DoveS2SMyCardScreen: { load: () => import('@/screens/dove/referral/DoveS2SMyCardScreen') },
  DoveS2SPendingHistoryScreen: { load: () => import('@/screens/dove/referral/DoveS2SPendingHistoryScreen') },
  DoveS2SUpdateDownloadRefScreen: {
    load: () => import('@/screens/dove/referral/DoveS2SUpdateDownloadRefScreen'),
  },
  // - school contest
  MemberCommunityScreen: { load: () => import('@/screens/dove/community/MemberCommunityScreen') },
  NoMemberCommunityScreen: { load: () => import('@/screens/dove/community/NoMemberCommunityScreen') },
  // - school contest tasks
  CommunityTaskRegisterScreen: { load: () => import('@/screens/dove/community/CommunityTaskRegisterScreen') },
  CommunityPackageDetailScreen: {
    load: () => import('@/screens/dove/community/CommunityPackageDetailScreen'),
  },
  CommunityTopupScreen: { load: () => import('@/screens/dove/community/CommunityTopupScreen') },
  CommunitySearchFriendScreen: { load: () => import('@/screens/dove/community/CommunitySearchFriendScreen') },
  CommunityAddFriendScreen: { load: () => import('@/screens/dove/community/CommunityAddFriendScreen') },

  // Missions of the ice season
  DoveCheckPassportScreen: { load: () => import('@/screens/dove/mission/stories/TalkScreen') },
  DoveSetNicknameScreen: { load: () => import('@/screens/dove/mission/SET_NICKNAME/DoveSetNicknameScreen') },
  DoveCheckMoodScreen: { load: () => import('@/screens/dove/mission/stories/TalkScreen') },
  DoveDressUpScreen: { load: loadStep },
  DoveHorryDown1Screen: { load: loadStep },
  DoveHorryDown2Screen: { load: loadStep },
  DoveCheckMood2Screen: { load: loadStep },
  DoveKnifeSmash1Screen: { load: loadStep },
  DoveKnifeSmash2Screen: { load: loadStep },
  DoveShareDoveScreen: { load: () => import('@/screens/dove/mission/steps/DoveShareDoveScreen') },
  DoveSpaceQoz1Screen: { load: loadStep },
  DoveSpaceQoz2Screen: { load: loadStep },
  DoveBuyTruckScreen: { load: loadStep },
  DoveDressUp2Screen: { load: loadStep },
  DoveDzuXuan1Screen: { load: loadStep },
  DoveTopUpJourney1Screen: { load: () => import('@/screens/dove/mission/steps/DoveTopUpJourney1Screen') },
  DoveBuyGardenerScreen: { load: loadStep },
  DoveCheckinWateringScreen: {
    load: () => import('@/screens/dove/mission/checkin/DoveCheckinWateringScreen'),
  },
  DoveQuizJourneyScreen: { load: () => import('@/screens/dove/mission/quiz/DoveQuizJourneyScreen') },
  DoveSeasonSaoThuyLastJourneyScreen: {
    load: () => import('@/screens/dove/mission/stories/DoveSeasonSaoThuyLastJourneyScreen'),
  },
  DoveFeedPakoScreen: { load: loadStep },

  // Missions of the festival season
  DoveStartChristmasScreen: { load: loadStory },
  DoveQuizScreen: { load: () => import('@/screens/dove/mission/quiz/DoveQuizScreen') },
  DoveDoneQuizScreen: { load: loadQuizResult },
  DoveNotDoneQuizScreen: { load: loadQuizResult },
  DoveQuizRuleScreen: { load: () => import('@/screens/dove/mission/quiz/DoveQuizRuleScreen') },
  DoveCheckinRoastTurkeyScreen: {
    load: () => import('@/screens/dove/mission/checkin/DoveCheckinRoastTurkeyScreen'),
  },
  DoveRegisterTiktokScreen: { load: loadStep },
  DoveEndChristmasScreen: { load: loadStory },
  DoveStartTetScreen: { load: loadStory },
  DoveRecap2024Screen: { load: loadStep },
  DoveDressTetScreen: { load: loadStep },
  ZuroVazTetScreen: { load: loadStep },
  DoveCheckmoodTetScreen: { load: loadStep },
  DoveEndTetScreen: { load: loadStory },
  DoveStartValentineScreen: { load: loadStory },
  DoveEndValentineScreen: { load: loadStory },
  DoveOpenSkolaraValentineScreen: { load: loadStep },
  DoveMakePotteryScreen: { load: () => import('@/screens/dove/mission/checkin/DoveMakePotteryScreen') },

  // Above the route below
  DoveNotificationDetailActionSheet: {
    load: () => import('@/screens/dove/notification/DoveNotificationDetailActionSheet'),
    modal: true,
    options: { ...clear, animation: 'none' },
  },
  DoveCompleteMissionScreen: {
    load: () => import('@/screens/dove/mission/reward/DoveCompleteMissionScreen'),
    modal: true,
    options: night,
  },
  DoveLevelUpScreen: {
    load: () => import('@/screens/dove/mission/reward/DoveLevelUpScreen'),
    modal: true,
    options: night,
  },
  DoveNextMissionScreen: {
    load: () => import('@/screens/dove/mission/stories/DoveNextMissionScreen'),
    modal: true,
    options: night,
  },
  DoveGainActionSheet: {
    load: () => import('@/screens/dove/pako/daily/DoveGainActionSheet'),
    modal: true,
    options: clear,
  },
  DoveOrderResultScreen: { load: () => import('@/screens/dove/lookup/DoveOrderResultScreen'), modal: true },
  DovePaymentWebviewScreen: {
    load: () => import('@/screens/dove/payment/DovePaymentWebviewScreen'),
    modal: true,
  },
  DoveRenameActionSheet: {
    load: () => import('@/screens/dove/chat/DoveRenameActionSheet'),
    modal: true,
    options: clear,
  },
  DoveS2SEditRefScreen: {
    load: () => import('@/screens/dove/referral/DoveS2SEditRefScreen'),
    modal: true,
    options: clear,
  },
  CommunityDoneMissionScreen: {
    load: () => import('@/screens/dove/community/CommunityDoneMissionScreen'),
    modal: true,
  },
  CommunityNotificationDetailActionSheet: {
    load: () => import('@/screens/dove/community/CommunityNotificationDetailActionSheet'),
    modal: true,
    options: { ...clear, animation: 'none' },
  },

  // Developer log
  DoveLogsScreen: { load: () => import('@/stage/DoveLogsScreen') },
  DoveLogDetailScreen: { load: () => import('@/stage/DoveLogDetailScreen') },

  // School contest
  CommunityMyGiftsScreen: { load: loadMyVouchers },
  CommunityRegisterScreen: { load: () => import('@/screens/dove/community/CommunityRegisterScreen') },
  CommunityMissionMapScreen: { load: () => import('@/screens/dove/community/CommunityMissionMapScreen') },
  CommunityMyMissionScreen: { load: () => import('@/screens/dove/community/CommunityMyMissionScreen') },
  CommunityQuizScreen: { load: () => import('@/screens/dove/community/CommunityQuizScreen') },
  CommunityPointHistoriesScreen: {
    load: () => import('@/screens/dove/community/CommunityPointHistoriesScreen'),
  },
  CommunityLuckyCardScreen: { load: () => import('@/screens/dove/community/CommunityLuckyCardScreen') },
  CommunityRankScreen: { load: () => import('@/screens/dove/community/CommunityRankScreen') },
  CommunityMySchoolScreen: { load: () => import('@/screens/dove/community/CommunityMySchoolScreen') },
  CommunityGiftStoreScreen: { load: () => import('@/screens/dove/community/CommunityGiftStoreScreen') },
  CommunityMyGiftsHistory: { load: () => import('@/screens/dove/community/CommunityMyGiftsHistory') },
  CommunityDetailExchangedGiftScreen: {
    load: () => import('@/screens/dove/community/CommunityDetailExchangedGiftScreen'),
  },
  CommunityNotificationListScreen: {
    load: () => import('@/screens/dove/community/CommunityNotificationListScreen'),
  },
  CommunitySNBDetailExchangedGiftScreen: {
    load: () => import('@/screens/dove/community/CommunitySNBDetailExchangedGiftScreen'),
  },
  CommunityMissionRuleScreen: { load: () => import('@/screens/dove/community/CommunityMissionRuleScreen') },
};

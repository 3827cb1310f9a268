import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { device } from '@/platform/device';
import type { GiftRun } from '@/screens/dove/activation/params';
import type { ConversationParams } from '@/screens/dove/chat/params';
import type { BillMonth } from '@/screens/dove/transaction/params';
import type { PackagePageParams } from '@/shared/packages/PackagePage';
import type { ChatProfile } from '@/store/chat/records';
import type { ContestTask } from '@/store/community/contestMissionSource';
import type { RouteName, RouteParams, ScreenProps } from './params';

type Id = string | number;

/** Ids, or a list of them. */
type About = unknown;
type Subject<N extends RouteName> = 'none' | ((params: Partial<NonNullable<RouteParams[N]>>) => About);

export interface Route<N extends RouteName> {
  /** Brings the screen's module. */
  load: () => Promise<{ default: ComponentType<ScreenProps<N>> }>;
  /**
   * What the screen is about, told by its params: a move to another subject opens another screen. 'none': the params
   * only choose a tab, an item or a filter, and the screen follows each new request.
   */
  subject?: Subject<N>;
  /** A picker, a picture or an answered call: each opens above whatever is in view, and back leads there. */
  answers?: true;
  /**
   * What the user is doing there ("Bạn đang …"). Until it has ended, see `useUnderWay`, no other move closes or changes
   * the screen.
   */
  underWay?: string | ((params: Partial<NonNullable<RouteParams[N]>>) => string);
  /** What becomes of that when the user leaves, where it doesn't just stop. */
  ifLeft?: string;
  /** Money on its way, or a call: not even a login on another phone breaks it off. */
  lasts?: true;
  /** There is only one: instead of a second one above what is under way, the user is asked. */
  once?: true;
  /** Whether a request has nothing new for what is under way, so that it only leads back there. */
  resumes?: (params: Partial<NonNullable<RouteParams[N]>>) => boolean;
  /** A reward is handed out there: the next one waits until it has been taken. */
  rewards?: (params: Partial<NonNullable<RouteParams[N]>>) => boolean;
  /** Loads once the first screen has settled. */
  warm?: true;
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

const ACTIVATION = 'kích hoạt SIM';
const GIFT = 'làm thủ tục nhận quà';
/** The steps that a SIM and a won gift share. */
const oneRun = ({ action }: GiftRun) => (action === 'GiftBox' ? GIFT : ACTIVATION);

// What several screens are about.
const onePackage = ({ id, code, choosable }: PackagePageParams) => [id ?? code, choosable && 'choice'];
const oneMonth = ({ month, year }: Partial<BillMonth>) => [month, year];
const oneMission = ({ mission }: { mission?: { missionId: Id } }) => mission?.missionId;
/** A mission of the contest. */
const oneTask = ({ mission }: { mission?: ContestTask }) => mission?.missionOrder;
const oneGift = ({ transactionId }: { transactionId?: Id }) => transactionId;
const oneReward = ({ rewardHistoryId }: { rewardHistoryId?: Id }) => rewardHistoryId;
const oneEvent = ({ clanEventId }: { clanEventId?: Id }) => clanEventId;
const onePerson = ({ id, phone, username }: ChatProfile) => id ?? phone ?? username;
const oneResult = ({ quizId }: { quizId?: Id }) => quizId;
const oneConversation = ({ threadId, groupId, partnerId }: ConversationParams) =>
  threadId ? ['thread', threadId] : groupId ? ['group', groupId] : ['with', partnerId];

/** Who takes something says what it is about. */
type Row<N extends RouteName> = Route<N> &
  ([RouteParams[N]] extends [undefined] ? { subject?: undefined } : { subject: Subject<N> });

/** Every route of the root stack, one row each. */
export const routes: { [N in RouteName]: Row<N> } = {
  // Calls, mini apps and the developer stack
  AnswerCallScreen: {
    load: () => import('@/screens/dove/calls/AnswerCallScreen'),
    // The last one's screen may be about to close.
    answers: true,
    underWay: 'gọi điện',
    lasts: true,
    // Whoever is called can't load the page anew first.
    warm: true,
    subject: 'none',
    options: noSwipe,
  },
  DialCallScreen: {
    load: () => import('@/screens/dove/calls/DialCallScreen'),
    underWay: 'gọi điện',
    lasts: true,
    resumes: () => true,
    subject: ({ callee }) => callee?.id,
    options: noSwipe,
  },
  MiniApp: {
    load: () => import('@/screens/dove/miniApps/MiniApp'),
    subject: ({ link }) => link?.appId,
    options: clear,
  },
  TestNavigatorScreen: { load: () => import('@/stage/TestNavigatorScreen') },

  // Sheets
  HotLineActionSheet: {
    load: () => import('@/screens/sheets/HotLineActionSheet'),
    modal: true,
    options: clear,
  },
  FullscreenImageViewer: {
    load: () => import('@/screens/sheets/FullscreenImageViewer'),
    answers: true,
    subject: 'none',
    modal: true,
  },

  // The gamified app
  // - login and account
  DoveHomeLoginScreen: {
    load: () => import('@/screens/dove/login/DoveHomeLoginScreen'),
    early: true,
    warm: true,
  },
  DovePhoneLoginScreen: { load: () => import('@/screens/dove/login/DovePhoneLoginScreen') },
  DovePasswordLoginScreen: { load: () => import('@/screens/dove/login/DovePasswordLoginScreen') },
  DoveForgotPasswordScreen: { load: () => import('@/screens/dove/login/DoveForgotPasswordScreen') },
  DoveWelcomeUserScreen: { load: () => import('@/screens/dove/login/DoveWelcomeUserScreen') },
  DoveOnboardingScreen: {
    load: () => import('@/screens/dove/login/DoveOnboardingScreen'),
    early: true,
    warm: true,
  },
  DoveAccountInfoScreen: { load: () => import('@/screens/dove/account/DoveAccountInfoScreen') },
  DoveSettingScreen: { load: () => import('@/screens/dove/account/DoveSettingScreen') },
  DoveChangePasswordScreen: { load: () => import('@/screens/dove/account/DoveChangePasswordScreen') },
  DoveConfirmDecreeScreen: { load: () => import('@/screens/dove/consent/DoveConfirmDecreeScreen') },
  DoveFAQ: { load: () => import('@/screens/dove/faq/DoveFAQ') },
  DoveSetPasswordScreen: { load: () => import('@/screens/dove/account/DoveSetPasswordScreen') },
  DoveUpdateAccountScreen: {
    load: () => import('@/screens/dove/identity/DoveUpdateAccountScreen'),
    underWay: 'cập nhật thông tin thuê bao',
  },
  DoveSignContractLandscapeScreen: {
    load: () => import('@/screens/dove/identity/DoveSignContractLandscapeScreen'),
    underWay: 'cập nhật thông tin thuê bao',
  },
  DoveUpdateInfoResultScreen: {
    load: () => import('@/screens/dove/identity/DoveUpdateInfoResultScreen'),
    underWay: 'cập nhật thông tin thuê bao',
    subject: 'none',
  },
  DoveLinkPhoneGAFScreen: { load: () => import('@/screens/dove/login/DoveLinkPhoneGAFScreen') },
  // - home
  DoveHomeNavigateScreen: {
    load: () => import('@/screens/dove/home/DoveHomeNavigateScreen'),
    once: true,
    subject: 'none',
    early: true,
    warm: true,
    options: pinned,
  },
  // - self-care
  DoveTopUpScreen: { load: () => import('@/screens/dove/topup/DoveTopUpScreen'), subject: 'none' },
  DoveNotificationListScreen: {
    load: () => import('@/screens/dove/notification/DoveNotificationListScreen'),
  },
  DovePackageDetailScreen: {
    load: () => import('@/screens/dove/package/DovePackageDetailScreen'),
    subject: onePackage,
  },
  DoveOtherPackageRow: { load: () => import('@/screens/dove/package/DoveOtherPackageRow') },
  DoveUtilitiesScreen: { load: () => import('@/screens/dove/utilities/DoveUtilitiesScreen') },
  DoveChargingHistoryScreen: { load: () => import('@/screens/dove/transaction/DoveChargingHistoryScreen') },
  DoveTopUpHistoryScreen: { load: () => import('@/screens/dove/transaction/DoveTopUpHistoryScreen') },
  DoveDataUsageScreen: {
    load: () => import('@/screens/dove/transaction/DoveDataUsageScreen'),
    subject: oneMonth,
  },
  DovePackageUsageScreen: {
    load: () => import('@/screens/dove/transaction/DovePackageUsageScreen'),
    subject: oneMonth,
  },
  DoveServiceUsageScreen: {
    load: () => import('@/screens/dove/transaction/DoveServiceUsageScreen'),
    subject: oneMonth,
  },
  DoveCallUsageScreen: {
    load: () => import('@/screens/dove/transaction/DoveCallUsageScreen'),
    subject: oneMonth,
  },
  DoveTransactionScreen: { load: () => import('@/screens/dove/transaction/DoveTransactionScreen') },
  DoveCoinHistoryScreen: {
    load: () => import('@/screens/dove/transaction/DoveCoinHistoryScreen'),
    subject: 'none',
  },
  DoveStepRegisterPackageScreen: {
    load: () => import('@/screens/dove/package/DoveStepRegisterPackageScreen'),
    underWay: 'đổi gói cước',
    ifLeft:
      'Rời đi thì yêu cầu đã gửi vẫn chạy tiếp: gói cũ có thể bị huỷ, hoặc tiền gói mới có thể bị trừ. Bạn chờ xong nhé!',
    lasts: true,
    subject: ({ oldPackage, newPackage, missionCommunityId }) => [
      oldPackage?.packageCode,
      newPackage?.code,
      missionCommunityId,
    ],
  },
  // - missions and journeys
  DoveDailyMissionScreen: { load: () => import('@/screens/dove/mission/DoveDailyMissionScreen') },
  DoveJourneyMissionScreen: { load: () => import('@/screens/dove/mission/map/DoveJourneyMissionScreen') },
  DoveSeasonMaps: { load: () => import('@/screens/dove/mission/DoveSeasonMaps') },
  DoveBadgeScreen: { load: () => import('@/screens/dove/mission/badges/DoveBadgeScreen') },
  DoveComicScreen: {
    load: () => import('@/screens/dove/mission/stories/DoveComicScreen'),
    subject: ({ type, mission }) => [type, mission?.missionId],
  },
  DovePuzzleScreen: {
    load: () => import('@/screens/dove/mission/PUZZLE/DovePuzzleScreen'),
    underWay: 'giải ô chữ',
    subject: oneMission,
  },
  DoveCompletePuzzleScreen: {
    load: () => import('@/screens/dove/mission/PUZZLE/DoveCompletePuzzleScreen'),
    subject: ({ keyword }) => keyword,
  },
  DoveStartCulturePhase2Screen: { load: loadStep, subject: oneMission },
  // - pet, closet and daily fun
  DoveClosetScreen: { load: () => import('@/screens/dove/pako/closet/DoveClosetScreen'), subject: 'none' },
  DoveRankCoinScreen: { load: () => import('@/screens/dove/pako/ranks/DoveRankCoinScreen') },
  DoveAddFriend: {
    load: () => import('@/screens/dove/pako/daily/DoveAddFriend'),
    answers: true,
    subject: 'none',
    options: contained,
  },
  DoveTermAndConditionScreen: { load: () => import('@/screens/dove/pako/pages/DoveTermAndConditionScreen') },
  DetailTermScreen: {
    load: () => import('@/screens/dove/pako/pages/DetailTermScreen'),
    subject: ({ title, link }) => [title, link],
  },
  PassportBenefitsScreen: { load: () => import('@/screens/dove/pako/pages/PassportBenefitsScreen') },
  DoveRankRaceScreen: { load: () => import('@/screens/dove/pako/ranks/DoveRankRaceScreen') },
  DoveDetailPetScreen: {
    load: () => import('@/screens/dove/pako/pet/DoveDetailPetScreen'),
    subject: ({ petUserId }) => petUserId,
  },
  DovePetIntroScreen: {
    load: () => import('@/screens/dove/pako/pet/DovePetIntroScreen'),
    subject: ({ partnerId, phone }) => partnerId ?? phone,
  },
  DovePetCompleteStreakScreen: {
    load: () => import('@/screens/dove/pako/pet/DovePetCompleteStreakScreen'),
    subject: ({ petUserId, streak }) => [petUserId, streak],
  },
  // - SIM purchase and orders
  DoveSearchSubscriberScreen: {
    load: () => import('@/screens/dove/sim/DoveSearchSubscriberScreen'),
    underWay: 'mua SIM',
    once: true,
    subject: 'none',
  },
  DoveAddressPickerScreen: {
    load: () => import('@/screens/dove/address/DoveAddressPickerScreen'),
    answers: true,
    subject: 'none',
  },
  DoveLookupOrderScreen: {
    load: () => import('@/screens/dove/lookup/DoveLookupOrderScreen'),
    subject: 'none',
  },
  DoveOrderHistoryScreen: {
    load: () => import('@/screens/dove/lookup/DoveOrderHistoryScreen'),
    subject: 'none',
  },
  DoveStorePickerScreen: {
    load: () => import('@/screens/dove/store/DoveStorePickerScreen'),
    subject: ({ choosable }) => choosable,
    options: contained,
  },
  DoveWebViewScreen: {
    load: () => import('@/screens/dove/web/DoveWebViewScreen'),
    subject: ({ url, html }) => url ?? html,
  },
  // - activation and identity
  DoveActivationVerifySimScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationVerifySimScreen'),
    underWay: ACTIVATION,
    once: true,
    resumes: ({ phone, serial }) => !phone || !serial,
    subject: 'none',
  },
  DoveEkycScreen: { load: () => import('@/screens/dove/identity/DoveEkycScreen') },
  DoveActivationEkycScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationEkycScreen'),
    underWay: ACTIVATION,
  },
  DoveActivationEkycResultScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationEkycResultScreen'),
    underWay: oneRun,
    subject: ({ action, id }) => [action, id],
  },
  DoveActivationInformationScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationInformationScreen'),
    underWay: oneRun,
    subject: ({ action, transactionId }) => [action, transactionId],
  },
  DoveActivationVideoCallScreen: {
    load: () => import('@/screens/dove/activation/DoveActivationVideoCallScreen'),
    underWay: ACTIVATION,
  },
  DoveVerifyGiftBoxScreen: {
    load: () => import('@/screens/dove/activation/DoveVerifyGiftBoxScreen'),
    underWay: GIFT,
    subject: oneGift,
  },
  DoveContractDetailVerifyScreen: {
    load: () => import('@/screens/dove/activation/DoveContractDetailVerifyScreen'),
    subject: oneGift,
  },
  DoveSignContractScreen: {
    load: () => import('@/screens/dove/activation/DoveSignContractScreen'),
    underWay: oneRun,
    subject: ({ visit }) => visit,
    options: noSwipe,
  },
  DoveContractDetailScreen: {
    load: () => import('@/screens/dove/activation/DoveContractDetailScreen'),
    subject: ({ signUrl }) => signUrl,
  },
  DoveConfirmPhulucScreen: {
    load: () => import('@/screens/dove/consent/DoveConfirmPhulucScreen'),
    subject: 'none',
  },
  DoveVerifyGiftBoxAddressScreen: {
    load: () => import('@/screens/dove/activation/DoveVerifyGiftBoxAddressScreen'),
    underWay: GIFT,
    subject: oneGift,
  },
  // - vouchers and gifts
  DoveListingVoucherScreen: { load: () => import('@/screens/dove/voucher/DoveListingVoucherScreen') },
  DoveGiftDetailScreen: {
    load: () => import('@/screens/dove/voucher/DoveGiftDetailScreen'),
    subject: ({ giftId }) => giftId,
  },
  DoveMyGiftsScreen: { load: loadMyVouchers, subject: 'none' },
  DoveDetailExchangedGiftScreen: {
    load: () => import('@/screens/dove/voucher/DoveDetailExchangedGiftScreen'),
    subject: ({ cartId, cart_detail_id }) => [cartId, cart_detail_id],
  },
  DoveDetailGiftScreen: {
    load: () => import('@/screens/dove/voucher/DoveDetailGiftScreen'),
    subject: oneGift,
  },
  DoveVoucherScreen: { load: () => import('@/screens/dove/voucher/DoveVoucherScreen') },
  VerifyInformationScreen: {
    load: () => import('@/screens/dove/voucher/VerifyInformationScreen'),
    underWay: GIFT,
    subject: oneGift,
  },
  CommunityAddressPickerScreen: {
    load: () => import('@/screens/dove/voucher/CommunityAddressPickerScreen'),
    answers: true,
    subject: 'none',
  },
  CommunityDetailGiftScreen: {
    load: () => import('@/screens/dove/voucher/CommunityDetailGiftScreen'),
    subject: oneGift,
  },
  DoveDetailTicketScreen: {
    load: () => import('@/screens/dove/voucher/DoveDetailTicketScreen'),
    subject: oneGift,
  },
  DoveDetailTeleVoucherScreen: {
    load: () => import('@/screens/dove/voucher/DoveDetailTeleVoucherScreen'),
    subject: oneGift,
  },
  DoveDetailTeleVoucherScreenNew: {
    load: () => import('@/screens/dove/voucher/DoveDetailTeleVoucherScreenNew'),
    subject: ({ code }) => code,
  },
  // - chat
  DoveChatHomeScreen: { load: () => import('@/screens/dove/chat/home/DoveChatHomeScreen'), subject: 'none' },
  DoveCreateNewChatScreen: {
    load: () => import('@/screens/dove/chat/create/DoveCreateNewChatScreen'),
    subject: 'none',
  },
  DoveCreateNewGroup: {
    load: () => import('@/screens/dove/chat/create/DoveCreateNewGroup'),
    underWay: 'chọn bạn vào nhóm',
    subject: ({ type, groupId, exceptionIds = [] }) => (type === 0 ? groupId : ['new', ...exceptionIds]),
  },
  DoveFriendList: { load: () => import('@/screens/dove/chat/friends/DoveFriendList') },
  DoveFriendRequestScreen: {
    load: () => import('@/screens/dove/chat/friends/DoveFriendRequestScreen'),
    subject: 'none',
  },
  DoveSearchFriendScreen: {
    load: () => import('@/screens/dove/chat/friends/DoveSearchFriendScreen'),
    subject: 'none',
  },
  DoveThreadDetailScreen: {
    load: () => import('@/screens/dove/chat/detail/DoveThreadDetailScreen'),
    subject: oneConversation,
  },
  DoveAddFriendScreen: {
    load: () => import('@/screens/dove/chat/friends/DoveAddFriendScreen'),
    subject: onePerson,
  },
  DoveSingleChatDetail: {
    load: () => import('@/screens/dove/chat/DoveSingleChatDetail'),
    subject: ({ threadId }) => threadId,
  },
  DoveDetailGroup: {
    load: () => import('@/screens/dove/chat/DoveDetailGroup'),
    subject: ({ groupId }) => groupId,
  },
  DoveSearchResultChatListScreen: {
    load: () => import('@/screens/dove/chat/search/DoveSearchResultChatListScreen'),
    subject: ({ chats, searchText }) => [chats?.[0]?.threadId, chats?.[0]?.groupId, searchText],
  },
  DoveForwardScreen: {
    load: () => import('@/screens/dove/chat/DoveForwardScreen'),
    subject: ({ chat }) => chat?.chatId ?? chat?.time,
  },
  // - calls
  DoveVideoCallScreen: {
    load: () => import('@/screens/dove/activation/DoveVideoCallScreen'),
    underWay: ACTIVATION,
    lasts: true,
  },
  // - assistant and mini apps
  DoveConfirmToUseChatGPTScreen: {
    load: () => import('@/screens/dove/assistant/DoveConfirmToUseChatGPTScreen'),
  },
  DoveChatGPTDetailScreen: { load: () => import('@/screens/dove/assistant/DoveChatGPTDetailScreen') },
  DoveListMiniAppScreen: { load: () => import('@/screens/dove/miniApps/DoveListMiniAppScreen') },
  DoveDetailMiniAppScreen: {
    load: () => import('@/screens/dove/miniApps/DoveDetailMiniAppScreen'),
    subject: ({ app }) => app?.appId,
  },
  DovePakoAIScreen: { load: () => import('@/screens/dove/assistant/DovePakoAIScreen') },
  // - clan events and referral
  DoveCreateEventScreen: {
    load: () => import('@/screens/dove/clan/DoveCreateEventScreen'),
    underWay: 'đặt lịch hẹn',
    subject: ({ groupId }) => groupId,
  },
  DoveMyEventDetailScreen: {
    load: () => import('@/screens/dove/clan/DoveMyEventDetailScreen'),
    subject: oneEvent,
  },
  DoveMyEventAttendeesScreen: {
    load: () => import('@/screens/dove/clan/DoveAttendeeEventAttendeesScreen'),
    subject: oneEvent,
  },
  DoveEditMyEventScreen: {
    load: () => import('@/screens/dove/clan/DoveEditMyEventScreen'),
    underWay: 'sửa lịch hẹn',
    subject: oneEvent,
  },
  DoveAttendeeEventDetailScreen: {
    load: () => import('@/screens/dove/clan/DoveAttendeeEventDetailScreen'),
    subject: oneEvent,
  },
  DoveAttendeeEventAttendeesScreen: {
    load: () => import('@/screens/dove/clan/DoveAttendeeEventAttendeesScreen'),
    subject: oneEvent,
  },
  DoveS2SScreen: { load: () => import('@/screens/dove/referral/DoveS2SScreen') },
  DoveS2SHistoryScreen: { load: () => import('@/screens/dove/referral/DoveS2SHistoryScreen') },
  DoveS2SHandbookDownloadScreen: { load: loadHandbook },
  DoveS2SHandbookPtmScreen: { load: loadHandbook },
  DoveS2SHandbookPackageScreen: { load: loadHandbook },
  DoveS2SRewardScreen: {
    load: () => import('@/screens/dove/referral/DoveS2SRewardScreen'),
    subject: ({ type }) => type,
  },
  DoveS2SMyCardScreen: { load: () => import('@/screens/dove/referral/DoveS2SMyCardScreen') },
  DoveS2SPendingHistoryScreen: { load: () => import('@/screens/dove/referral/DoveS2SPendingHistoryScreen') },
  DoveS2SUpdateDownloadRefScreen: {
    load: () => import('@/screens/dove/referral/DoveS2SUpdateDownloadRefScreen'),
  },
  // - school contest
  MemberCommunityScreen: { load: () => import('@/screens/dove/community/MemberCommunityScreen') },
  NoMemberCommunityScreen: { load: () => import('@/screens/dove/community/NoMemberCommunityScreen') },
  // - school contest tasks
  CommunityTaskRegisterScreen: {
    load: () => import('@/screens/dove/community/CommunityTaskRegisterScreen'),
    subject: oneTask,
  },
  CommunityPackageDetailScreen: {
    load: () => import('@/screens/dove/community/CommunityPackageDetailScreen'),
    subject: (page) => [onePackage(page), oneTask(page)].flat(),
  },
  CommunityTopupScreen: {
    load: () => import('@/screens/dove/community/CommunityTopupScreen'),
    subject: oneTask,
  },
  CommunitySearchFriendScreen: { load: () => import('@/screens/dove/community/CommunitySearchFriendScreen') },
  CommunityAddFriendScreen: {
    load: () => import('@/screens/dove/community/CommunityAddFriendScreen'),
    subject: onePerson,
  },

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
  DoveQuizJourneyScreen: {
    load: () => import('@/screens/dove/mission/quiz/DoveQuizJourneyScreen'),
    underWay: 'chơi đố vui',
  },
  DoveSeasonSaoThuyLastJourneyScreen: {
    load: () => import('@/screens/dove/mission/stories/DoveSeasonSaoThuyLastJourneyScreen'),
  },
  DoveFeedPakoScreen: { load: loadStep },

  // Missions of the festival season
  DoveStartChristmasScreen: { load: loadStory, subject: oneMission },
  DoveQuizScreen: {
    load: () => import('@/screens/dove/mission/quiz/DoveQuizScreen'),
    underWay: 'chơi đố vui',
    subject: oneMission,
  },
  DoveDoneQuizScreen: { load: loadQuizResult, subject: oneResult },
  DoveNotDoneQuizScreen: { load: loadQuizResult, subject: oneResult },
  DoveQuizRuleScreen: {
    load: () => import('@/screens/dove/mission/quiz/DoveQuizRuleScreen'),
    subject: oneMission,
  },
  DoveCheckinRoastTurkeyScreen: {
    load: () => import('@/screens/dove/mission/checkin/DoveCheckinRoastTurkeyScreen'),
    subject: oneMission,
  },
  DoveRegisterTiktokScreen: { load: loadStep, subject: oneMission },
  DoveEndChristmasScreen: { load: loadStory },
  DoveStartTetScreen: { load: loadStory, subject: oneMission },
  DoveRecap2024Screen: { load: loadStep, subject: oneMission },
  DoveDressTetScreen: { load: loadStep, subject: oneMission },
  ZuroVazTetScreen: { load: loadStep, subject: oneMission },
  DoveCheckmoodTetScreen: { load: loadStep, subject: oneMission },
  DoveEndTetScreen: { load: loadStory },
  DoveStartValentineScreen: { load: loadStory, subject: oneMission },
  DoveEndValentineScreen: { load: loadStory },
  DoveOpenSkolaraValentineScreen: { load: loadStep, subject: oneMission },
  DoveMakePotteryScreen: {
    load: () => import('@/screens/dove/mission/checkin/DoveMakePotteryScreen'),
    subject: oneMission,
  },

  // Above the route below
  DoveNotificationDetailActionSheet: {
    load: () => import('@/screens/dove/notification/DoveNotificationDetailActionSheet'),
    subject: ({ notificationId }) => notificationId,
    modal: true,
    options: { ...clear, animation: 'none' },
  },
  DoveCompleteMissionScreen: {
    load: () => import('@/screens/dove/mission/reward/DoveCompleteMissionScreen'),
    subject: ({ missionAction }) => missionAction,
    rewards: () => true,
    modal: true,
    options: night,
  },
  DoveLevelUpScreen: {
    load: () => import('@/screens/dove/mission/reward/DoveLevelUpScreen'),
    subject: 'none',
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
    subject: ({ type, step }) => [type, step],
    rewards: ({ type }) => type === 'DIEM_DANH',
    modal: true,
    options: clear,
  },
  DoveOrderResultScreen: {
    load: () => import('@/screens/dove/lookup/DoveOrderResultScreen'),
    subject: ({ orderCode }) => orderCode,
    modal: true,
  },
  DovePaymentWebviewScreen: {
    load: () => import('@/screens/dove/payment/DovePaymentWebviewScreen'),
    underWay: 'thanh toán',
    lasts: true,
    // An order has one bank page: a newer payment takes the older one's place.
    subject: ({ orderCode, prepaidToken, url }) => orderCode ?? [prepaidToken, url],
    modal: true,
  },
  DoveRenameActionSheet: {
    load: () => import('@/screens/dove/chat/DoveRenameActionSheet'),
    underWay: 'đổi tên',
    subject: ({ groupId, friend, isChangeNickName }) => [isChangeNickName, groupId, friend?.id],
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
    subject: ({ mission, quizId }) => [mission?.missionId, quizId],
    modal: true,
  },
  CommunityNotificationDetailActionSheet: {
    load: () => import('@/screens/dove/community/CommunityNotificationDetailActionSheet'),
    subject: ({ notificationId }) => notificationId,
    modal: true,
    options: { ...clear, animation: 'none' },
  },

  // Developer log
  DoveLogsScreen: { load: () => import('@/stage/DoveLogsScreen') },
  DoveLogDetailScreen: { load: () => import('@/stage/DoveLogDetailScreen'), subject: ({ id }) => id },

  // School contest
  CommunityMyGiftsScreen: { load: loadMyVouchers, subject: 'none' },
  CommunityRegisterScreen: { load: () => import('@/screens/dove/community/CommunityRegisterScreen') },
  CommunityMissionMapScreen: { load: () => import('@/screens/dove/community/CommunityMissionMapScreen') },
  CommunityMyMissionScreen: { load: () => import('@/screens/dove/community/CommunityMyMissionScreen') },
  CommunityQuizScreen: {
    load: () => import('@/screens/dove/community/CommunityQuizScreen'),
    underWay: 'chơi đố vui',
    subject: oneMission,
  },
  CommunityPointHistoriesScreen: {
    load: () => import('@/screens/dove/community/CommunityPointHistoriesScreen'),
  },
  CommunityLuckyCardScreen: {
    load: () => import('@/screens/dove/community/CommunityLuckyCardScreen'),
    subject: ({ quizId }) => quizId,
  },
  CommunityRankScreen: {
    load: () => import('@/screens/dove/community/CommunityRankScreen'),
    subject: ({ tabIndex }) => tabIndex,
  },
  CommunityMySchoolScreen: { load: () => import('@/screens/dove/community/CommunityMySchoolScreen') },
  CommunityGiftStoreScreen: {
    load: () => import('@/screens/dove/community/CommunityGiftStoreScreen'),
    subject: 'none',
  },
  CommunityMyGiftsHistory: { load: () => import('@/screens/dove/community/CommunityMyGiftsHistory') },
  CommunityDetailExchangedGiftScreen: {
    load: () => import('@/screens/dove/community/CommunityDetailExchangedGiftScreen'),
    subject: oneReward,
  },
  CommunityNotificationListScreen: {
    load: () => import('@/screens/dove/community/CommunityNotificationListScreen'),
  },
  CommunitySNBDetailExchangedGiftScreen: {
    load: () => import('@/screens/dove/community/CommunitySNBDetailExchangedGiftScreen'),
    subject: oneReward,
  },
  CommunityMissionRuleScreen: { load: () => import('@/screens/dove/community/CommunityMissionRuleScreen') },
};

/** The screen's identity: the same subject is the same text, however its ids came. */
export function subjectOf(name: string, params: object | undefined) {
  const { subject } = (routes as Record<string, Route<RouteName> | undefined>)[name] ?? {};
  if (!subject || subject === 'none') return undefined;
  return [subject((params ?? {}) as never)]
    .flat()
    .map((id) => (id === undefined || id === null || id === false ? '' : String(id)))
    .join(' ');
}

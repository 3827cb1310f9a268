import { parseBoolean } from '@/utils/parseBoolean';
import { isConfiguredPage, isOwnPage, readPage } from './links/knownPages';
import { namingNobody, withoutUser } from './links/readLink';
import type { TargetName, Targets } from './params';

/** What a link or the server names beside a route: texts, and records or lists that came as JSON. */
export type Fields = Record<string, unknown>;

/** Null: no link opens this route, or none that others than our servers (`isOurs`) wrote. */
type Read<N extends TargetName> = (fields: Fields, isOurs: boolean) => Targets[N] | null;

/** Routes that take something. */
type Taking = { [N in TargetName]: Targets[N] extends undefined ? never : N }[TargetName];

type LinkParams = { [N in Taking]: Read<N> };

export const text = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

export const flag = (value: unknown) => (value === undefined ? undefined : parseBoolean(value));

export const amount = (value: unknown) => {
  const number = Number(text(value) || NaN);
  return Number.isFinite(number) ? number : undefined;
};

/** The whole number that a text begins with. */
const whole = (value: unknown) => {
  const number = Number.parseInt(text(value) ?? '', 10);
  return Number.isNaN(number) ? undefined : number;
};

const oneReward = ({ rewardHistoryId }: Fields) => ({ rewardHistoryId: text(rewardHistoryId) });
const oneEvent = ({ clanEventId }: Fields) => ({ clanEventId: text(clanEventId) });
const notByLink = () => null;
const oneTransaction = ({ transactionId }: Fields) => ({ transactionId: text(transactionId) });
const giftRun = ({ action, addressType }: Fields) => ({
  action: text(action),
  addressType: text(addressType),
});
const withoutMission = () => undefined;

/** Name and picture are the server's word alone. */
const person = ({ phone, username }: Fields) => ({ phone: text(phone), username: text(username) });
/** Packages to begin with, and whether to show what stands below them. */
const shelves = ({ defaultSelectedPackageIds: ids, scrollToBottom }: Fields) => ({
  defaultSelectedPackageIds: ids ? [ids].flat().flatMap((id) => text(id) ?? []) : undefined,
  scrollToBottom: Boolean(flag(scrollToBottom)),
});
const onePackage = ({ id, code, ref, register, choosable }: Fields) => ({
  id: text(id),
  code: text(code),
  ref: text(ref),
  register: flag(register),
  choosable: flag(choosable),
});
const topUp = ({ card, amount: sum, bank }: Fields) => ({
  card: text(card),
  amount: amount(sum),
  // The rest of a bank is the server's word alone.
  bank: bank && typeof bank === 'object' ? { id: text((bank as Fields).id) } : undefined,
});
/** The contest's mission that something is done for. */
const task = (mission: unknown) =>
  mission && typeof mission === 'object'
    ? { missionOrder: amount((mission as Fields).missionOrder) }
    : undefined;

/**
 * How each route reads what a link gives it, so that its screen only ever sees what `params.ts` promises.
 * A route that takes something gets its row here when its screen is built.
 */
export const linkParams: LinkParams = {
  FullscreenImageViewer: ({ url, type }) => ({ url: text(url), type: text(type) }),
  DoveThreadDetailScreen: ({ threadId, groupId, partnerId, searchText, scrollToChatId, focusChatId }) => ({
    threadId: text(threadId),
    groupId: text(groupId),
    partnerId: text(partnerId),
    searchText: text(searchText),
    scrollToChatId: text(scrollToChatId),
    focusChatId: text(focusChatId),
  }),
  // Nobody's camera opens because of a link.
  DialCallScreen: notByLink,
  AnswerCallScreen: notByLink,
  // That the user has just left a group is the app's own word.
  DoveChatHomeScreen: ({ tabIndex }) => ({ tabIndex: text(tabIndex) }),
  DoveFriendRequestScreen: () => undefined,
  DoveSearchFriendScreen: () => undefined,
  DoveAddFriendScreen: person,
  DoveCreateNewChatScreen: () => undefined,
  DoveCreateNewGroup: () => undefined,
  // What was found comes from the search.
  DoveSearchResultChatListScreen: notByLink,
  DoveSingleChatDetail: ({ threadId }) => ({ threadId: text(threadId) }),
  DoveDetailGroup: ({ groupId }) => ({ groupId: text(groupId) }),
  // A message to pass on comes from its conversation.
  DoveForwardScreen: notByLink,
  DoveRenameActionSheet: ({ groupId, isChangeNickName }) => ({
    groupId: text(groupId),
    isChangeNickName: flag(isChangeNickName),
  }),
  CommunityRankScreen: ({ schoolId, tabIndex }) => ({
    schoolId: text(schoolId),
    tabIndex: whole(tabIndex) || undefined,
  }),
  // What is played, and what it brought, comes from the contest's own map.
  CommunityQuizScreen: () => undefined,
  CommunityDoneMissionScreen: () => undefined,
  CommunityTaskRegisterScreen: ({ mission, ...shelf }) => ({ ...shelves(shelf), mission: task(mission) }),
  CommunityPackageDetailScreen: ({ mission, ...page }) => ({ ...onePackage(page), mission: task(mission) }),
  CommunityTopupScreen: ({ mission, ...choice }) => ({ ...topUp(choice), mission: task(mission) }),
  CommunityAddFriendScreen: person,
  CommunityLuckyCardScreen: ({ quizId }) => ({ quizId: text(quizId) }),
  CommunityGiftStoreScreen: ({ tabIndex, innerTabIndex }) => ({
    tabIndex: whole(tabIndex),
    innerTabIndex: whole(innerTabIndex),
  }),
  CommunityDetailExchangedGiftScreen: oneReward,
  CommunitySNBDetailExchangedGiftScreen: oneReward,
  CommunityNotificationDetailActionSheet: ({ notificationId }) => ({
    notificationId: text(notificationId) ?? '',
  }),
  DoveDetailMiniAppScreen({ app, appId }) {
    const id = text((app as Fields | undefined)?.appId ?? appId);
    return id === undefined ? null : { app: { appId: id } };
  },
  DoveHomeNavigateScreen: () => undefined,
  DoveHomeScreen: ({ scrollToTop }) => ({ scrollToTop: flag(scrollToTop) }),
  // Its answer belongs to the screen that asks for it.
  DoveAddressPickerScreen: notByLink,
  // Nobody else congratulates.
  DoveCompleteMissionScreen: ({ missionAction }, isOurs) =>
    isOurs ? { missionAction: text(missionAction) } : null,
  DoveComicScreen: ({ type }) => ({ type: text(type) }),
  DoveClosetScreen: ({ catType, costumeCode, mission, reload }) => ({
    catType: text(catType),
    costumeCode: text(costumeCode),
    mission: task(mission),
    reload: flag(reload),
  }),
  DoveDetailPetScreen: ({ petUserId }) => ({ petUserId: text(petUserId) }),
  // Whose number gets a top-up there is known from the friend.
  DovePetIntroScreen: ({ partnerId }) => ({ partnerId: text(partnerId) }),
  DoveGainActionSheet: ({ type, showWeekStatuses, step }) => ({
    type: text(type),
    showWeekStatuses: flag(showWeekStatuses),
    step: text(step),
  }),
  // Who asks for a contact gets the answer.
  DoveAddFriend: notByLink,
  DetailTermScreen: notByLink,
  // The server's own news: no link makes one up.
  DovePetCompleteStreakScreen: notByLink,
  DoveLevelUpScreen: notByLink,
  // The map alone knows which mission it opens them for.
  DoveStartChristmasScreen: withoutMission,
  DoveStartTetScreen: withoutMission,
  DoveStartValentineScreen: withoutMission,
  DoveRegisterTiktokScreen: withoutMission,
  DoveRecap2024Screen: withoutMission,
  DoveDressTetScreen: withoutMission,
  ZuroVazTetScreen: withoutMission,
  DoveCheckmoodTetScreen: withoutMission,
  DoveOpenSkolaraValentineScreen: withoutMission,
  DoveStartCulturePhase2Screen: withoutMission,
  DoveCheckinRoastTurkeyScreen: withoutMission,
  DoveMakePotteryScreen: withoutMission,
  DoveQuizRuleScreen: withoutMission,
  DoveQuizScreen: withoutMission,
  DovePuzzleScreen: withoutMission,
  // Only the game itself knows how it ended.
  DoveDoneQuizScreen: notByLink,
  DoveNotDoneQuizScreen: notByLink,
  DoveCompletePuzzleScreen: notByLink,
  DoveUpdateInfoResultScreen: () => undefined,
  DovePassportScreen: ({ scrollToPromotion }) => ({ scrollToPromotion: amount(scrollToPromotion) === 1 }),
  DoveStoreScreen: shelves,
  DoveNotificationDetailActionSheet: ({ notificationId }) => ({ notificationId: text(notificationId) ?? '' }),
  DoveSearchSubscriberScreen: ({ from, msisdn, sim }) => ({
    from: text(from),
    msisdn: text(msisdn),
    sim: { msisdn: text((sim as Fields | undefined)?.msisdn) },
  }),
  DoveStorePickerScreen: ({ choosable, backToHome }) => ({
    choosable: flag(choosable),
    backToHome: flag(backToHome),
  }),
  DoveLookupOrderScreen: () => undefined,
  DoveOrderHistoryScreen: () => undefined,
  DoveOrderResultScreen: ({ orderCode, backToHome }) => ({
    orderCode: text(orderCode),
    backToHome: flag(backToHome),
  }),
  DoveConfirmPhulucScreen: () => undefined,
  DoveActivationVerifySimScreen: ({ phone, serial }) => ({ phone: text(phone), serial: text(serial) }),
  DoveActivationEkycResultScreen: ({ id, ...run }) => ({ ...giftRun(run), id: text(id) }),
  DoveActivationInformationScreen: ({ transactionId, ...run }) => ({
    ...giftRun(run),
    transactionId: text(transactionId),
  }),
  DoveVerifyGiftBoxScreen: ({ transactionId, ...run }) => ({
    ...giftRun(run),
    transactionId: text(transactionId),
  }),
  // The pages that get the user's card and signature are the servers' word alone, and a signature is drawn.
  DoveSignContractScreen: () => undefined,
  DoveContractDetailScreen: notByLink,
  DoveContractDetailVerifyScreen: notByLink,
  DoveVerifyGiftBoxAddressScreen: notByLink,
  // An address comes from its picker.
  DoveGiftDetailScreen: ({ giftId, catId }) => ({ giftId: text(giftId), catId: text(catId) }),
  DoveMyGiftsScreen: ({ tab }) => ({ tab: amount(tab) }),
  CommunityMyGiftsScreen: ({ tab }) => ({ tab: amount(tab) }),
  DoveDetailTeleVoucherScreenNew: ({ code }) => ({ code: text(code) }),
  DoveDetailTeleVoucherScreen: oneTransaction,
  DoveDetailTicketScreen: oneTransaction,
  DoveDetailGiftScreen: oneTransaction,
  CommunityDetailGiftScreen: oneTransaction,
  VerifyInformationScreen: oneTransaction,
  CommunityAddressPickerScreen: notByLink,
  DoveDetailExchangedGiftScreen: ({ cartId, cart_detail_id }) => ({
    cartId: text(cartId),
    cart_detail_id: text(cart_detail_id),
  }),
  // Their pages and prices are the app's own.
  MiniApp: notByLink,
  DoveLogDetailScreen: notByLink,
  DovePaymentWebviewScreen: notByLink,
  // Their month comes from the fee check, which asks for the code that they need.
  DoveCallUsageScreen: notByLink,
  DoveServiceUsageScreen: notByLink,
  DoveDataUsageScreen: notByLink,
  DovePackageUsageScreen: notByLink,
  DoveCoinHistoryScreen: ({ tab }) => (tab === 'Coin' || tab === 'Zorbit' ? { tab } : undefined),
  // Only our servers say what it costs in stars.
  DovePackageDetailScreen: ({ exchangeQozStar: star, ...page }, isOurs) => ({
    ...onePackage(page),
    exchangeQozStar: isOurs && star && typeof star === 'object' ? star : undefined,
  }),
  DoveS2SRewardScreen: ({ type }) => ({ type: text(type) ?? '' }),
  // A group's members come from its conversation.
  DoveCreateEventScreen: ({ groupId }) => ({ groupId: text(groupId) }),
  DoveEditMyEventScreen: oneEvent,
  DoveMyEventDetailScreen: oneEvent,
  DoveMyEventAttendeesScreen: oneEvent,
  DoveAttendeeEventDetailScreen: oneEvent,
  DoveAttendeeEventAttendeesScreen: oneEvent,
  DoveStepRegisterPackageScreen: notByLink,
  DoveTopUpScreen: ({ phone, addedPhone, ...choice }) => ({
    ...topUp(choice),
    phone: text(phone),
    addedPhone: text(addedPhone),
  }),
  DoveWebViewScreen({ html: _html, injectedJavascripts: _scripts, anonymous: _hidden, ...page }, isOurs) {
    // An address can also hold a page itself, or lead to the app's own files.
    const url = text(page.url) ?? '';
    const address = readPage(url);
    if (!address) return null;
    const isOwn = isOwnPage(address, isOurs);
    const isKnown = isOwn || isConfiguredPage(address, isOurs);
    return {
      // On a configured host one more field could make another page of it, such as a stranger's form. Who the user is may
      // come from a page of ours, which was told and leads on by a link: nobody else learns it from there.
      ...(isOurs ? page : isKnown && !isOwn ? {} : withoutUser(page)),
      // Somebody else's page under a title of its choice could pass for ours, and so could a long host's name that begins
      // with our own. Phones leave its letters as they are, also those that only look like ours.
      title:
        isOurs || isKnown
          ? text(page.title)
          : address.hostname.replace(/[^ -~]/g, '?').replace(/^.+(?=.{24}$)/, '…'),
      url: isOwn && !isOurs ? namingNobody(url) : url,
      closeLink: text(page.closeLink),
      // Anybody's page leaves the way back in sight, and doesn't learn who the user is.
      fullscreen: isKnown ? flag(page.fullscreen) : undefined,
      ...(!isKnown && { anonymous: true }),
    };
  },
};

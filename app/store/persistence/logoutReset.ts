import { BaseIcons } from '@/theme/BaseIcons';
import { freshChat } from '@/store/chat/ChatSlice';
import { noReferral } from '@/store/dove/DoveSlice';
import { QozStarSlice } from '@/store/dove/QozStarSlice';
import type { RootState } from '@/store/RootState';
import { noShipping } from '@/store/subscriber/SubscriberSlice';
import { freshTransactions } from '@/store/transaction/TransactionSlice';

/** The state without the user who logs out. What isn't named here belongs to the phone and stays. */
export function withoutUser(state: RootState): RootState {
  const { loyalty, dove, community, pakoAI, nct } = state;
  const chat = freshChat();
  chat.chatgpt.user1 = { ...chat.chatgpt.user1, avatar: BaseIcons.icVelkorGPTLogo };
  const {
    myCommunity: _1,
    pendingCompleteMission: _2,
    giveAway: _3,
    rewardDoublePoint: _4,
    ...contest
  } = community;
  const { conversation: _5, customer: _6, ...assistant } = pakoAI;
  const { confirmToUse: _7, ...music } = nct;

  return {
    ...state,
    loyalty: loyalty.myLoyalty
      ? {
          ...loyalty,
          myLoyalty: null,
          checkinStatuses: [],
          loyaltyTransactions: [],
          currentLevel: null,
          myGifts: [],
          danhSachQua: [],
        }
      : loyalty,
    subscriber: { ...state.subscriber, shippingInfo: noShipping() },
    lifestyle: { ...state.lifestyle, lastTimeLatbai: null, dataBTY: null, dateGetPointBTY: null },
    chat,
    qozStar: QozStarSlice.getInitialState(),
    dove: {
      ...dove,
      allItems: [],
      badges: [],
      userMissions: [],
      checkinWatering: [],
      checkinRoastTurkey: [],
      allPets: [],
      myPets: [],
      openedMiniApps: [],
      clanEvents: [],
      myClanEvents: [],
      s2sHistories: [],
      pendingCompleteMission: null,
      pako: null,
      justBoughtItemId: null,
      petTicket: 0,
      s2sProfile: noReferral(),
      missions: dove.missions ?? [],
      season: dove.season ?? null,
      config: dove.config ?? {},
      comicShown: dove.comicShown ?? {},
      journeyComicShown: dove.journeyComicShown ?? {},
      journeyMisison1ComicShown: dove.journeyMisison1ComicShown ?? {},
      rankRaces: dove.rankRaces ?? [],
      tooltipTutorial: dove.tooltipTutorial ?? {},
    },
    notification: {
      ...state.notification,
      page: 0,
      notifications: [],
      loadingState: 'idle',
      read: {},
      totalUnreadCount: 0,
    },
    otp: {
      autopay: null,
      charge: null,
      faceid: null,
      fingerprint: null,
      payment: null,
      updateinfo: null,
      expiration: {},
    },
    transaction: freshTransactions(),
    community: {
      ...contest,
      myCommunity: null,
      missionIntroShow: {},
      myMissions: [],
      myMissionToday: [],
      mySchoolNumMember: 0,
      mySchoolRankFinal: 0,
      notification: { ...contest.notification, page: 0, notifications: [], loadingState: 'idle', read: {} },
    },
    nct: music,
    miniApps: { ...state.miniApps, recentSearch: [] },
    pakoAI: { ...assistant, isLoggedIn: false },
  };
}

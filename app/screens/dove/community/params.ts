import type { CommunityMission } from '@/store/community/records';

type Id = string | number;

export type CommunityParams = {
  MemberCommunityScreen: undefined;
  NoMemberCommunityScreen: undefined;
  CommunityRegisterScreen: undefined;
  CommunityMySchoolScreen: undefined;
  /** `tabIndex`: 0 for the schools, 1 for the classmates. */
  CommunityRankScreen: { schoolId?: string | number; tabIndex?: number } | undefined;
  CommunityMissionRuleScreen: undefined;
  CommunityMissionMapScreen: undefined;
  CommunityMyMissionScreen: undefined;
  CommunityPointHistoriesScreen: undefined;
  /** `isRepeat`: the member has won this mission before. */
  CommunityQuizScreen: { mission?: CommunityMission; isRepeat?: boolean } | undefined;
  CommunityDoneMissionScreen:
    { result?: boolean; totalScore?: number; turn?: number; mission?: CommunityMission } | undefined;
  CommunityLuckyCardScreen: { quizId?: string } | undefined;
  /** `tabIndex`: 0 for the school's gifts, 1 for the student's own; `innerTabIndex`: the tab that opens there. */
  CommunityGiftStoreScreen: { tabIndex?: number; innerTabIndex?: number } | undefined;
  CommunityMyGiftsHistory: undefined;
  CommunityDetailExchangedGiftScreen: { rewardHistoryId?: Id } | undefined;
  CommunitySNBDetailExchangedGiftScreen: { rewardHistoryId?: Id } | undefined;
  CommunityNotificationListScreen: undefined;
  CommunityNotificationDetailActionSheet: { notificationId: Id };
};

import type { PackagePageParams } from '@/shared/packages/PackagePage';
import type { ChatProfile } from '@/store/chat/records';
import type { ContestTask } from '@/store/community/contestMissionSource';
import type { CommunityMission } from '@/store/community/records';

type Id = string | number;

export type CommunityParams = {
  MemberCommunityScreen: undefined;
  NoMemberCommunityScreen: undefined;
  CommunityRegisterScreen: undefined;
  CommunityMySchoolScreen: undefined;
  /** `tabIndex`: 0 for the schools, 1 for the classmates. `innerTabIndex`: the week, where a ranking has weeks. */
  CommunityRankScreen: { schoolId?: string | number; tabIndex?: number; innerTabIndex?: number } | undefined;
  CommunityMissionRuleScreen: undefined;
  CommunityMissionMapScreen: undefined;
  CommunityMyMissionScreen: undefined;
  CommunityPointHistoriesScreen: undefined;
  /** `isRepeat`: the member has won this mission before. */
  CommunityQuizScreen: { mission?: CommunityMission; isRepeat?: boolean } | undefined;
  CommunityDoneMissionScreen:
    | {
        result?: boolean;
        totalScore?: number;
        turn?: number;
        mission?: CommunityMission;
        /** With a card to turn for it. */
        quizId?: string;
      }
    | undefined;
  CommunityLuckyCardScreen: { quizId?: string } | undefined;
  /** `tabIndex`: 0 for the school's gifts, 1 for the student's own; `innerTabIndex`: the tab that opens there. */
  CommunityGiftStoreScreen: { tabIndex?: number; innerTabIndex?: number } | undefined;
  CommunityMyGiftsHistory: undefined;
  CommunityDetailExchangedGiftScreen: { rewardHistoryId?: Id } | undefined;
  CommunitySNBDetailExchangedGiftScreen: { rewardHistoryId?: Id } | undefined;
  CommunityNotificationListScreen: undefined;
  CommunityNotificationDetailActionSheet: { notificationId: Id };
  /** Without a mission nothing counts for one. The first of the packages chooses the tab. */
  CommunityTaskRegisterScreen:
    | { mission?: ContestTask; defaultSelectedPackageIds?: (string | number)[]; scrollToBottom?: boolean }
    | undefined;
  CommunityPackageDetailScreen: (PackagePageParams & { mission?: ContestTask }) | undefined;
  CommunityTopupScreen:
    | {
        mission?: ContestTask;
        /** The tab to open: "scratch_card" or "bank". */
        card?: string;
        amount?: string | number;
        bank?: { id?: string | number };
      }
    | undefined;
  CommunitySearchFriendScreen: undefined;
  /** Who gets the invitation. */
  CommunityAddFriendScreen: ChatProfile | undefined;
};

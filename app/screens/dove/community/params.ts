import type { CommunityMission } from '@/store/community/records';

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
};

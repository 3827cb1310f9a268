import type { JourneyMission } from '@/store/dove/DoveSlice';

/** The journey's map hands a step the mission that it is about; a link can't. */
type OfMission = { mission?: JourneyMission } | undefined;

/** What the server tells of a new level. Each reward is a kind, "_" and a number or an item. */
export interface LevelUpPayload {
  /** "LEVEL_" and the level's number. */
  levelCode?: string;
  rewardItemCode?: string[];
  rewardGiftBoxIds?: (string | number)[];
}

type QuizResult = { totalScore?: number; quizId?: string | number } | undefined;

export type MissionParams = {
  // The journey and what it pays
  DoveJourneyMissionScreen: undefined;
  DoveSeasonMaps: undefined;
  DoveDailyMissionScreen: undefined;
  DoveBadgeScreen: undefined;
  /** `isClaimed`: it opens before the server has agreed, and goes again after a refusal. */
  DoveCompleteMissionScreen: { missionAction?: string; isClaimed?: boolean } | undefined;
  DoveLevelUpScreen: { levelUp?: LevelUpPayload } | undefined;
  /** Without a type all comics, one after the other. */
  DoveComicScreen: { type?: string; mission?: JourneyMission } | undefined;
  DoveNextMissionScreen: undefined;

  // Steps of the ice season
  DoveCheckPassportScreen: undefined;
  DoveSetNicknameScreen: undefined;
  DoveCheckMoodScreen: undefined;
  DoveFeedPakoScreen: undefined;
  DoveDressUpScreen: undefined;
  DoveHorryDown1Screen: undefined;
  DoveHorryDown2Screen: undefined;
  DoveCheckMood2Screen: undefined;
  DoveKnifeSmash1Screen: undefined;
  DoveKnifeSmash2Screen: undefined;
  DoveSpaceQoz1Screen: undefined;
  DoveSpaceQoz2Screen: undefined;
  DoveBuyTruckScreen: undefined;
  DoveDressUp2Screen: undefined;
  DoveDzuXuan1Screen: undefined;
  DoveBuyGardenerScreen: undefined;
  DoveSeasonSaoThuyLastJourneyScreen: undefined;
  DoveCheckinWateringScreen: undefined;
  DoveTopUpJourney1Screen: undefined;
  DoveQuizJourneyScreen: undefined;
  DoveShareDoveScreen: undefined;

  // Steps of the festival and the culture season
  DoveStartChristmasScreen: OfMission;
  DoveStartTetScreen: OfMission;
  DoveStartValentineScreen: OfMission;
  DoveEndChristmasScreen: undefined;
  DoveEndTetScreen: undefined;
  DoveEndValentineScreen: undefined;
  DoveRegisterTiktokScreen: OfMission;
  DoveRecap2024Screen: OfMission;
  DoveDressTetScreen: OfMission;
  ZuroVazTetScreen: OfMission;
  DoveCheckmoodTetScreen: OfMission;
  DoveOpenSkolaraValentineScreen: OfMission;
  DoveStartCulturePhase2Screen: OfMission;
  DoveCheckinRoastTurkeyScreen: OfMission;
  DoveMakePotteryScreen: OfMission;

  // The timed quiz and the crossword
  DoveQuizRuleScreen: OfMission;
  DoveQuizScreen: OfMission;
  DoveDoneQuizScreen: QuizResult;
  DoveNotDoneQuizScreen: QuizResult;
  DovePuzzleScreen: OfMission;
  DoveCompletePuzzleScreen: { keyword?: string } | undefined;
};

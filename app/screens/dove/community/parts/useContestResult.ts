import { rowsOf } from '@/services/http/rowsOf';
import { untilAnswered } from '@/services/http/untilAnswered';
import type { QuizEnd } from '@/shared/quiz/QuizRun';
import { thunkMyMissionsToday } from '@/store/community/operations';
import type {
  CommunityMission,
  CommunityQuiz,
  CommunityUserMission,
  ContestAnswerResult,
} from '@/store/community/records';
import { useAppDispatch } from '@/store/hooks';
import { entryOf } from './missionState';

/** The server's word on a whole quiz. When that got lost on its way, the day's missions say how it ended. */
export function useContestResult(mission: CommunityMission | undefined) {
  const dispatch = useAppDispatch();
  return async ({ quiz, last, unsure }: QuizEnd<CommunityQuiz, ContestAnswerResult>) => {
    if (last?.finalResult || !unsure || !mission) return last?.finalResult;
    let today: CommunityUserMission[] = [];
    // Nobody hears that they have lost only because the line is bad.
    await untilAnswered(`contest quiz ${quiz.quizId}`, async () => {
      const reply = await dispatch(thunkMyMissionsToday()).unwrap();
      today = rowsOf<CommunityUserMission>(reply.data, 'missionId', { isCompleted: false });
      return reply;
    });
    const done = entryOf(today, mission.missionId);
    return done && { result: done.isCompleted, totalPoint: done.point, turn: done.turnPromotion };
  };
}

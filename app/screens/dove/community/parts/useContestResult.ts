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
  return async ({ last, unsure }: QuizEnd<CommunityQuiz, ContestAnswerResult>) => {
    if (!unsure || !mission) return last?.finalResult;
    const reply = await dispatch(thunkMyMissionsToday())
      .unwrap()
      .catch(() => null);
    const done = entryOf((reply?.data ?? []) as CommunityUserMission[], mission.missionId);
    if (!done) return last?.finalResult;
    return { result: done.isCompleted, totalPoint: done.point, turn: done.turnPromotion };
  };
}

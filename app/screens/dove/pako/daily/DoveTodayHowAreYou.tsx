import { isMissionDone } from '@/store/dove/isMissionDone';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useToday } from '@/hooks/useToday';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootRoutes } from '@/navigation/moves';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { untilAnswered } from '@/services/http/untilAnswered';
import { Toast } from '@/services/Toast';
import { begunTask } from '@/store/community/begunTask';
import type { DoveState } from '@/store/dove/DoveSlice';
import { isGoingOn, latestProgress } from '@/store/dove/latestProgress';
import {
  thunkCompleteMission,
  thunkGetAllMission,
  thunkGetUserMission,
  thunkUpdateUserMission,
} from '@/store/dove/operations';
import { whenKnown } from '@/store/known/whenKnown';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { buildEvent } from '@/utils/buildEvent';
import { isToday } from '@/utils/days';
import { once } from '@/utils/once';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { serverNow } from '@/utils/serverTime';
import MoodRow from './MoodRow';

interface Props {
  /** Shows the mood that the user has told today. */
  showWeekStatuses?: boolean;
  /** The mission that has opened the question. Without one the answer is the day's own. */
  step?: string;
  style?: StyleProp<ViewStyle>;
}

interface MoodEntry {
  data: string;
  date: string;
}

const DAILY = 'CHECK_MOOD';
const CONTEST = 'VELKOR_CHECKMOOD';
const JOURNEY = ['CHECK_MOOD_JOURNEY', 'CHECK_MOOD_JOURNEY_2'];
/** The journey's screens that ask for a mood: they end with the sheet. */
const INTROS = ['DoveCheckMoodScreen', 'DoveCheckMood2Screen'];
const PAUSE = 250;

const missionOf = ({ missions }: DoveState, action: string) =>
  missions?.find(({ missionAction }) => missionAction === action);
/** What the user has told so far, if it still goes on. */
const progressOf = (dove: DoveState) => {
  const progress = latestProgress(dove.userMissions, missionOf(dove, DAILY)?.missionId);
  return progress && isGoingOn(progress) ? progress : undefined;
};
const moodsOf = (progress: ReturnType<typeof progressOf>) =>
  Array.isArray(progress?.customData) ? (progress.customData as MoodEntry[]) : [];

/** The mission is done: its reward comes, and a screen of the journey that asked for the mood goes with the sheet. */
function showReward(missionAction: string) {
  if (!isMissionDone(store.getState().dove, missionAction)) return;
  const below = rootRoutes().at(-2)?.name;
  if (below && INTROS.includes(below)) NavigatorUtil.goBack();
  NavigatorUtil.replace('DoveCompleteMissionScreen', { missionAction, isClaimed: true });
}

/** The daily question: the first answer of a day is the check-in, a later one changes it. */
export default function DoveTodayHowAreYou({ showWeekStatuses, step, style }: Props) {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const busy = useBusy('mood');
  const [touched, setTouched] = useState<string | null>(null);
  const progress = useAppSelector(({ dove }) => progressOf(dove));
  const source = useAppSelector(({ community }) => {
    const missionId = step === CONTEST && begunTask(community, CONTEST)?.missionId;
    return missionId ? `COMMUNITY_${missionId}` : null;
  });
  const entry = moodsOf(progress)[(progress?.streak ?? 0) - 1];
  // A sheet that stayed open overnight asks anew: yesterday's mood is told.
  useToday();
  const selected = showWeekStatuses && isToday(entry?.date) ? entry.data : null;

  const earn = async (mood: string) => {
    const reply = await LoyaltyApi.checkin(mood, source);
    if (isSuccess(reply)) {
      void dispatch(loadProfile());
      if (Number((reply as { point?: unknown }).point))
        recordCTEvent('qozlove_tichdiem', { nhiem_vu_thanh_cong: 'Check in cảm xúc hàng ngày' });
    }
    return reply;
  };
  /** The answer got lost, and the mission goes on without it: the day's points must not be lost as well. */
  const earnAfterAll = (mood: string) => {
    const asked = new Date(serverNow());
    return untilAnswered('mood points', async () => {
      const profile = await dispatch(loadProfile()).unwrap();
      const isEarned = rowsOf<{ time: string }>(profile.checkinStatuses).some(({ time }) => isToday(time));
      return isSuccess(profile) && !isEarned && isToday(asked) ? earn(mood) : profile;
    });
  };

  const checkIn = async (mood: string) => {
    buildEvent('click_check_emotion');
    const dove = dispatch((_, getState) => getState().dove);
    if (step && JOURNEY.includes(step)) {
      const asked = missionOf(dove, step);
      if (!asked) return;
      void dispatch(thunkCompleteMission({ missionId: asked.missionId, customData: mood }));
      later(() => showReward(step));
      return;
    }
    const action = dove.pendingCompleteMission || DAILY;

    const mission = missionOf(dove, DAILY);
    const before = progressOf(dove);
    if (!mission || isToday(before?.completedAt)) return;
    setTouched(mood);
    recordCTEvent('trangchu_checkin_camxuc', { camxuc_kh_chon: mood });
    if ((await earn(mood)).answered === false) void earnAfterAll(mood);
    const customData = [...moodsOf(before), { data: mood, date: new Date(serverNow()).toISOString() }];
    const { payload } = await dispatch(thunkCompleteMission({ missionId: mission.missionId, customData }));
    const reply = payload as ApiResponse | undefined;
    // The list tells what a refusal means: no reward comes only to go again.
    if (reply?.answered !== false && !isSuccess(reply)) await dispatch(thunkGetUserMission());
    if (action === DAILY) later(() => showReward(DAILY));
    else later(() => NavigatorUtil.goBack(), PAUSE);
  };

  const change = async (mood: string) => {
    const told = () => dispatch((_, getState) => progressOf(getState().dove));
    // What was told a moment ago has no id yet: the server knows it.
    if (told()?.userMissionId === undefined) await dispatch(thunkGetUserMission());
    const now = told();
    const userMissionId = now?.userMissionId;
    if (userMissionId === undefined) return Toast.show('Thay đổi vừa rồi chưa được lưu, bạn thử lại nhé!');
    const moods = moodsOf(now);
    const customData = [...moods.slice(0, -1), { ...moods.at(-1), data: mood }];
    const send = () =>
      dispatch(thunkUpdateUserMission({ userMissionId, customData, missionCommunityId: source }));
    const asked = dispatch((_, getState) => getState().dove.pendingCompleteMission) ?? DAILY;
    // A contest or a journey counts that a mood was told, changed or not; its map asks what is done once it is in view.
    if (source || asked !== DAILY) await send();
    else void send();
    later(() => NavigatorUtil.goBack(), PAUSE);
  };

  /** What was told on the days before goes along: it must be here, or it would be gone. */
  const pick = async (mood: string) => {
    if (!(await whenKnown(thunkGetAllMission)) || !(await whenKnown(thunkGetUserMission))) return;
    const told = dispatch((_, getState) => progressOf(getState().dove));
    await (showWeekStatuses && isToday(told?.completedAt) ? change(mood) : checkIn(mood));
  };

  return (
    <MoodRow
      selected={busy && touched ? touched : selected}
      busy={busy}
      style={style}
      onPick={(mood) => void once('mood', () => pick(mood))}
    />
  );
}

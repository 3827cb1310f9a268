import { appBridge } from '@/services/appBridge';
import { DoveApi } from '@/services/api/DoveApi';
import { coverMiniApp } from '@/services/coverMiniApp';
import { withDialogs } from '@/services/withDialogs';
import { useConfig } from '@/store/app/selectors';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useMyPako, type DailyMission } from '@/store/dove/selectors';
import { latestProgress } from '@/store/dove/latestProgress';
import { thunkGetUserMission } from '@/store/dove/operations';
import { useAppDispatch } from '@/store/hooks';
import { whenKnown } from '@/store/known/whenKnown';
import { isToday } from '@/utils/days';

/** Where each of the day's missions is done; that feature completes it. */
const places: Record<string, (config: Record<string, unknown>) => void> = {
  CHAT_FRIEND: () => appBridge.NavigatorUtil?.navigate('DoveChatHomeScreen'),
  DECISION_MAKER({ miniAppId_DECISION_MAKER: appId }) {
    if (!appId) return;
    coverMiniApp('MINIAPP_DECISION_MAKER');
    appBridge.NavigatorUtil?.gotoDeepLink(`velkor://?action=MiniApp&appId=${String(appId)}`);
  },
  CHECK_MOOD: () =>
    appBridge.NavigatorUtil?.navigate('DoveGainActionSheet', { showWeekStatuses: true, type: 'DIEM_DANH' }),
};

/** Begins one of the day's missions, unless the mascot sleeps. One that was done today only leads there again. */
export function useStartDailyMission() {
  const dispatch = useAppDispatch();
  const { SLEEP_STATUS } = useMyPako();
  const config = useConfig() as Record<string, unknown>;

  return async ({ missionAction, missionId }: DailyMission) => {
    // Before that nobody knows whether it was done today.
    if (!(await whenKnown(thunkGetUserMission))) return;
    const done = dispatch((_, getState) => latestProgress(getState().dove.userMissions, missionId));
    if (SLEEP_STATUS !== 'AWAKE') {
      withDialogs(({ dialogs }) => dialogs.showDoveSleepingDialog(SLEEP_STATUS));
      return;
    }
    if (!isToday(done?.completedAt)) {
      // The press comes to its end before everything that depends on the mission is drawn anew.
      setTimeout(() => dispatch(DoveActions.setPendingCompleteMission(missionAction)));
    }
    void DoveApi.doMission({ missionAction });
    if (Object.hasOwn(places, missionAction)) places[missionAction](config);
  };
}

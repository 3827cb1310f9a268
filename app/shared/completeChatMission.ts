import { appBridge } from '@/services/appBridge';
import { hasBegun } from '@/store/dove/begunMissions';
import { isMissionDone } from '@/store/dove/isMissionDone';
import { thunkCompleteMission } from '@/store/dove/operations';
import { store } from '@/store/store';

const missionAction = 'CHAT_FRIEND';

/**
 * The first words after a mission has asked for them complete it, with a friend or with the assistant. Its reward opens
 * `pause` ms later, wherever the user is by then.
 */
export function completeChatMission(pause = 0) {
  const { dove } = store.getState();
  const mission = dove.missions?.find((one) => one.missionAction === missionAction);
  if (!hasBegun(dove, missionAction) || !mission) return;
  void store.dispatch(thunkCompleteMission({ missionId: mission.missionId }));
  const { NavigatorUtil } = appBridge;
  const open = () => {
    if (isMissionDone(store.getState().dove, missionAction))
      NavigatorUtil?.navigate('DoveCompleteMissionScreen', { missionAction, isClaimed: true });
  };
  setTimeout(() => NavigatorUtil?.whenFree(open), pause);
}

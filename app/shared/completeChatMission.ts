import { appBridge } from '@/services/appBridge';
import { thunkCompleteMission } from '@/store/dove/operations';
import { store } from '@/store/store';

const missionAction = 'CHAT_FRIEND';

/**
 * The first words after a mission has asked for them complete it, with a friend or with the assistant. Its reward opens
 * `pause` ms later, wherever the user is by then.
 */
export function completeChatMission(pause = 0) {
  const { pendingCompleteMission, missions } = store.getState().dove;
  const mission = missions.find((one) => one.missionAction === missionAction);
  if (pendingCompleteMission !== missionAction || !mission) return;
  void store.dispatch(thunkCompleteMission({ missionId: mission.missionId }));
  setTimeout(() => appBridge.NavigatorUtil?.navigate('DoveCompleteMissionScreen', { missionAction }), pause);
}

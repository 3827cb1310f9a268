import type { DoveState } from './DoveSlice';

type Begun = Pick<DoveState, 'begunMissions' | 'pendingCompleteMission'>;

/** Whether the user has set out to do this mission, whatever else they have begun since. */
export const hasBegun = ({ begunMissions }: Begun, action: string) => begunMissions.includes(action);

/** It is done or given up; the others go on. */
export function endMission(state: Begun, action: string | undefined) {
  state.begunMissions = state.begunMissions.filter((one) => one !== action);
  state.pendingCompleteMission = state.begunMissions.at(-1) ?? null;
}

import type { DoveState } from './DoveSlice';

type Begun = Pick<DoveState, 'begunMissions' | 'pendingCompleteMission'>;
type Offered = Pick<DoveState, 'begunMissions' | 'offeredMissions'>;

/** Whether the user has set out to do this mission, whatever else they have begun since. */
export const hasBegun = ({ begunMissions }: Begun, action: string) => begunMissions.includes(action);

/** Whether the app itself has begun it: then a page or a link from outside may say that it is done. */
export const mayBeClaimed = ({ begunMissions, offeredMissions }: Offered, action: string) =>
  begunMissions.includes(action) && !offeredMissions.includes(action);

/** It is done or given up; the others go on. */
export function endMission(state: Begun, action: string | undefined) {
  state.begunMissions = state.begunMissions.filter((one) => one !== action);
  state.pendingCompleteMission = state.begunMissions.at(-1) ?? null;
}

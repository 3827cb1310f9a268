import type { CommunityState } from './CommunitySlice';

/** The mission of this kind that the user has set out to do, whatever else they have begun since. */
export const begunTask = ({ begunMissions }: Pick<CommunityState, 'begunMissions'>, action: string) =>
  begunMissions.findLast(({ actionCode }) => actionCode === action);

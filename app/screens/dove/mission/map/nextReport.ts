import { DoveApi } from '@/services/api/DoveApi';

let waiting: string | undefined;

/**
 * Tells the server which mission the user goes on with, once the map is there: a map that opens says first that nothing
 * is being played.
 */
export const reportOnMap = (missionAction: string) => {
  waiting = missionAction;
};

export const sendReport = () => {
  if (waiting) void DoveApi.doMission({ missionAction: waiting });
  waiting = undefined;
};

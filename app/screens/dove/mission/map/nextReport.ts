import { DoveApi } from '@/services/api/DoveApi';

let waiting: string | undefined;
let cleared: Promise<unknown> = Promise.resolve();

/** A map that opens says first that nothing is being played. */
export const reportNothing = () => {
  cleared = DoveApi.doMission({ missionAction: null });
};

/** Tells the server which mission the user goes on with, once the map is there and has had its first word. */
export const reportOnMap = (missionAction: string) => {
  waiting = missionAction;
};

export const sendReport = () => {
  const missionAction = waiting;
  waiting = undefined;
  if (missionAction) void cleared.then(() => DoveApi.doMission({ missionAction }));
};

import type { VoipPushFacility } from './types';

export const voipPush: VoipPushFacility = {
  // An iPhone ends an app that takes such a push and raises no call screen. Until the calls bring theirs, none is
  // asked for.
  start: () => {},
};

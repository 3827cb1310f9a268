import type { Permission, Permissions, PermissionState } from './types';

declare global {
  /** What the user answers to the phone's questions; a script may change it to play a refusal. */
  var permissionStates: Partial<Record<Permission, PermissionState>> | undefined;
}

/** The browser asks for itself when a facility is used, so the phone's own question is answered at once. */
export const permissions: Permissions = {
  async check(what) {
    const played = globalThis.permissionStates?.[what];
    if (played || what !== 'camera') return played ?? 'granted';
    const status = await navigator.permissions?.query({ name: 'camera' }).catch(() => null);
    return status?.state === 'granted' ? 'granted' : status?.state === 'denied' ? 'blocked' : 'denied';
  },
  request: async (what) => globalThis.permissionStates?.[what] ?? 'granted',
  isAsking: () => false,
  openSettings: () => console.info('The phone would open the app in its settings now.'),
};

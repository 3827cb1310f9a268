import type { Permission, Permissions, PermissionState } from './types';

declare global {
  /** What the user answers to the phone's questions; a script may change it to play a refusal. */
  var permissionStates: Partial<Record<Permission, PermissionState>> | undefined;
}

/** The browser asks for itself when a facility is used, so the phone's own question is answered at once. */
export const permissions: Permissions = {
  request: async (what) => globalThis.permissionStates?.[what] ?? 'granted',
  openSettings: () => console.info('The phone would open the app in its settings now.'),
};

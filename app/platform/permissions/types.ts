export type Permission = 'photos' | 'camera';
/** "limited": some photos only. "blocked": the phone won't ask again, only its settings can change it. */
export type PermissionState = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export interface Permissions {
  /** Asks the user if the phone still may. */
  request(what: Permission): Promise<PermissionState>;
  /** The app's page in the phone's settings. */
  openSettings(): void;
}

export type Permission = 'photos' | 'camera' | 'microphone' | 'contacts' | 'notifications' | 'location';
/** "limited": some photos only. "blocked": the phone won't ask again, only its settings can change it. */
export type PermissionState = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export interface Permissions {
  /** What the user has answered so far, without a question; "denied" when nobody has asked yet. */
  check(what: Permission): Promise<PermissionState>;
  /** Asks the user if the phone still may. */
  request(what: Permission): Promise<PermissionState>;
  /** Whether the phone's own question lies over the app, which makes the app inactive on an iPhone. */
  isAsking(): boolean;
  /** The app's page in the phone's settings. */
  openSettings(): void;
}

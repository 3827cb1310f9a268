export type Permission = 'photos' | 'camera' | 'microphone' | 'contacts' | 'notifications' | 'location';
/** "limited": some photos only. "blocked": the phone won't ask again, only its settings can change it. */
export type PermissionState = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export interface PermissionReason {
  title: string;
  message: string;
  /** On the button that goes on to the phone's own question. */
  buttonPositive: string;
}

export interface Permissions {
  /** What the user has answered so far, without a question; "denied" when nobody has asked yet. */
  check(what: Permission): Promise<PermissionState>;
  /** Asks the user if the phone still may. An Android phone shows `why` to whoever has refused before. */
  request(what: Permission, why?: PermissionReason): Promise<PermissionState>;
  /** Whether the phone's own question lies over the app, which makes the app inactive on an iPhone. */
  isAsking(): boolean;
  /** The app's page in the phone's settings. */
  openSettings(): void;
}

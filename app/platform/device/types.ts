/** The phone that the app runs on. */
export interface Device {
  os: 'android' | 'ios';
  /** Version of the phone's system, such as "14" or "17.5". */
  osVersion: string;
  model: string;
  brand: string;
  /** Version name and build number of the installed app. */
  appVersion: string;
  buildNumber: string;
  /** An id that stays the same for this installation; empty when the phone gives none. */
  uniqueId(): Promise<string>;
}

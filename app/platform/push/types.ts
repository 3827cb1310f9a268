export type PushPayload = Record<string, string | undefined>;

export interface Push {
  /** What the notification carried whose tap started the app; null when it was started another way. */
  launchPayload(): Promise<PushPayload | null>;
}

/** What a push carries. Ids are numbers or digits as text; whatever else the service sends passes through. */
export interface PushPayload {
  threadId?: string | number;
  groupId?: string | number;
  chatId?: string | number;
  deepLink?: string;
  [field: string]: unknown;
}

/** The conversation that a push tells of. */
export type PushPlace = Pick<PushPayload, 'threadId' | 'groupId'>;

export interface PushChannel {
  id: string;
  name: string;
  description: string;
  /** Pauses and runs in turn (ms). */
  vibration: number[];
}

/** How the phone presents a push that comes while the app is open. */
export interface Presentation {
  alert: boolean;
  sound: boolean;
  badge: boolean;
}

export interface PushHandlers {
  onToken: (token: string) => void;
  /** Decides at once: the phone waits three seconds and then shows nothing. */
  onForeground: (payload: PushPayload) => Presentation;
  /** Not for the push that started the app. */
  onOpened: (payload: PushPayload) => void;
  /** The phone lets the app work until what it gives has settled. */
  onBackground: (payload: PushPayload) => unknown;
}

export interface Push {
  /** What the notification carried whose tap started the app; null when it was started another way. */
  launchPayload(): Promise<PushPayload | null>;
  /** Registers this phone and installs the handlers, for as long as the app runs. */
  start(channel: PushChannel, handlers: PushHandlers): void;
  /** Shows a push that has arrived as one of the app's own, on the channel `channelId` that it names. */
  post(payload: PushPayload): void;
  /** Shows a notice of the app's own, on the channel `channelId`; a tap opens it like a push. */
  notify(payload: PushPayload): void;
  /** Takes back what it has shown of a conversation: the user is reading that. */
  takeBack(conversation: PushPlace): void;
  /** The number on the app's icon. Only iPhones let the app say it. */
  setBadge(count: number): void;
  /** Brings the app before others. iPhones don't allow it. */
  bringToFront(): void;
}

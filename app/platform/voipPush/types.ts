/** The push that rings on an iPhone. `aps.payload` is the call's record. */
export interface VoipPush {
  uuid?: string;
  aps?: { payload?: { callId?: string | number; hasVideo?: boolean; [field: string]: unknown } };
}

export interface VoipPushHandlers {
  onToken: (token: string) => void;
  /** The phone waits until it returns. */
  onPush: (push: VoipPush) => void;
}

export interface VoipPushFacility {
  start(handlers: VoipPushHandlers): void;
}

/** An incoming call as the phone shows it. */
export interface ShownCall {
  uuid: string;
  phone: string;
  name: string;
  type?: string;
  hasVideo: boolean;
}

export interface CallScreenEvents {
  onAnswer(uuid: string): void;
  /** Declined, or ended there. */
  onEnd(uuid: string): void;
  /** The user has muted it there, or lets the other side hear them again. */
  onMute(uuid: string, muted: boolean): void;
}

/** The phone's own call screen, on which the app may show its calls once the user allows it. Only Android asks. */
export interface CallScreen {
  isAllowed(): Promise<boolean>;
  /** Asks the user, in the phone's settings; gives whether it is allowed then. It needs a screen to ask on. */
  allow(): Promise<boolean>;
  /** Also tells what happened there before the app's code had loaded. Gives the way to stop. */
  listen(events: CallScreenEvents): () => void;
  show(call: ShownCall): void;
  /** Rings with a notice, which the phone never forbids; a tap opens the app. Gives the way to take it back. */
  announce(call: ShownCall): () => void;
  /** The call goes on in the app: shows it above the phone's lock and brings it forward. */
  handOver(uuid: string): void;
  /** The phone leads the sound of a call that it has shown, and has buttons of its own for it. */
  speaker(uuid: string, on: boolean): void;
  mute(uuid: string, muted: boolean): void;
  end(uuid: string): void;
  /** Nobody has taken it: the phone lists it with the missed calls. */
  miss(uuid: string): void;
  /** No call goes on any more: the phone's lock guards the app again. */
  endAll(): void;
  /** Runs later, also while the app is behind others. Gives the way to stop it. */
  after(ms: number, run: () => void): () => void;
}

import type { PushPayload } from '../push/types';

/** Pushes that arrive while the user doesn't see the app. The phone starts the app's code for them if it must. */
export interface BackgroundPush {
  /** No screen of the app runs (Android). Call it when the app's code loads. */
  whenClosed(handler: (payload: PushPayload) => Promise<unknown>): void;
  /** Its screens run behind others. */
  whenBehind(handler: (payload: PushPayload) => void): void;
}

import type { PushPayload } from '../push/types';

/**
 * Pushes that arrive while the user doesn't see the app, and those that show nothing by themselves. The phone starts the
 * app's code for them if it must; it ends that code, and stills the timers of an app behind others, once what the
 * handler gives has settled.
 */
export interface BackgroundPush {
  /** No screen of the app runs (Android). Call it when the app's code loads. */
  whenClosed(handler: (payload: PushPayload) => Promise<unknown>): void;
  /** Its screens run behind others; `inFront`: the user sees them, and the push has no text that would be shown. */
  whenRunning(behind: (payload: PushPayload) => unknown, inFront: (payload: PushPayload) => unknown): void;
}

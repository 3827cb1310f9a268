/** What a capture tells: both sides of the card, the selfie, all of it at once, or that it came to nothing. */
export type IdentityEvent = 'card_result' | 'liveness_result' | 'ekyc_result' | 'ekyc_failed';

export interface IdentityCheck {
  /** Whether this build holds the vendor's module. Without it the app takes the pictures by itself. */
  isPresent: boolean;
  /** Opens the vendor's capture. `disableCMT`: the older kinds of card don't count any more. */
  start(cardType: string, disableCMT: boolean): void | Promise<void>;
  /** `data` is a record or its JSON text. Nothing ends it: one listener serves as long as the app runs. */
  listen(take: (event: IdentityEvent, data: unknown) => void): void;
}

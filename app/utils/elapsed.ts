/**
 * Milliseconds, measured and not read off the phone's clock: that is often wrong, and is set right while the app is
 * open. For waits, retries and guards against a second tap. It may stand still while the phone sleeps, so it never
 * tells whether a deadline has passed.
 */
export const elapsed = (): number => performance.now();

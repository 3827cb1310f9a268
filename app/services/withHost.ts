/** The hosts of all overlays mount a moment after the first screen: what comes earlier waits for them. */
const PATIENCE = 5000;
const STEP = 100;

/** Goes on once there is a host, and tells whether that took a while; at last also without one. */
export function withHost(ref: { current: unknown }, goOn: (late: boolean) => void, left = PATIENCE) {
  if (ref.current || left <= 0) goOn(left < PATIENCE);
  else setTimeout(() => withHost(ref, goOn, left - STEP), STEP);
}

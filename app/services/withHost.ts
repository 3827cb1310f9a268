import { withDialogs } from './withDialogs';

/** The hosts of all overlays mount as soon as their code has come, however long that takes: what is earlier waits. */
const PATIENCE = 5000;
const STEP = 100;

/** Goes on once there is a host, and tells whether that took a while; at last also without one. */
export function withHost(ref: { current: unknown }, goOn: (late: boolean) => void, left = PATIENCE) {
  if (ref.current || left <= 0) goOn(left < PATIENCE);
  else withDialogs(() => setTimeout(() => withHost(ref, goOn, left - STEP), STEP));
}

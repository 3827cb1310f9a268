/**
 * From 0 up to 1. A million phones notice an outage, and its end, in the same second: whoever asks a server because of it
 * does so a little sooner or later than all others. Tests hold this still.
 */
export const chance = () => Math.random();

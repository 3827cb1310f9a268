import { runInThisContext } from 'node:vm';

// Tests run in a context of their own, whose `process` is a copy: only the real one moves the clocks.
const { env } = runInThisContext('process') as NodeJS.Process;
const HOME = env.TZ;

/** The phone travels, until the test ends. */
export function travelTo(zone: string) {
  env.TZ = zone;
}

export const travelHome = () => travelTo(HOME ?? 'UTC');

import type { Stage } from './flow';

/** Time passes at once, for the back end and for the phone: its timers fire, as when it wakes. */
export async function pass({ page, standin }: Pick<Stage, 'page' | 'standin'>, ms: number) {
  standin.pass(ms);
  await page.clock.fastForward(ms);
}

import { AsyncLocalStorage } from 'node:async_hooks';

/** How far a back end's clock is ahead of this machine's (ms): journeys pass midnight, others beside them don't. */
export interface Clock {
  ahead: number;
}

const clocks = new AsyncLocalStorage<Clock>();

/** Does the work by that clock, with all that comes of it. */
export const by = <Result>(clock: Clock, work: () => Result) => clocks.run(clock, work);

/** What time it is for the back end (ms). */
export const now = () => Date.now() + (clocks.getStore()?.ahead ?? 0);

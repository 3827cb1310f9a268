/** How long an answer may take before somebody looks after it (ms). */
export const PATIENCE = {
  /** The server's word on a login; longer after each that had none. */
  login: 5000,
  /** The echo of own words. */
  words: 10_000,
  /** The server's word on a call's signal. */
  signal: 5000,
  /** Anything at all, while somebody reads. */
  silence: 30_000,
  /** So long a silence behind other apps may have been a phone's sleep, which no line survives. */
  sleep: 60_000,
  /** What was said to the assistant. */
  assistant: 15_000,
};

/** No login is waited for longer (ms). */
const LONGEST = 60_000;
/** A server that refuses logins or leaves them unanswered is asked less and less often. */
export const loginPatience = (failures: number) => Math.min(PATIENCE.login * 2 ** failures, LONGEST);

/**
 * A line can be dead without saying so: phones notice it after a quarter of an hour. So whoever hopes for an answer on
 * it says for how long. If none comes, `isLost` finds out by another way whether the line has lost something, and
 * `giveUp` has another one take over. What gives the line up also tells the watch with `forget`: each new line begins
 * without hopes.
 */
export function watchLine(giveUp: () => void) {
  const hopes = new Map<string, ReturnType<typeof setTimeout>>();

  function met(what: string) {
    clearTimeout(hopes.get(what));
    hopes.delete(what);
  }

  /**
   * Hoping for the same once more begins anew. `isLost` may ask whether its word still counts: not when the answer has
   * come meanwhile, the line has gone, or somebody hopes anew.
   */
  function hope(
    what: string,
    patience: number,
    isLost: (isHoped: () => boolean) => boolean | Promise<boolean> = () => true,
  ) {
    met(what);
    const isHoped = () => hopes.get(what) === timer;
    const timer = setTimeout(async () => {
      const lost = await isLost(isHoped);
      if (!isHoped()) return;
      met(what);
      if (lost) giveUp();
    }, patience);
    hopes.set(what, timer);
  }

  return {
    hope,
    met,
    forget() {
      for (const what of hopes.keys()) met(what);
    },
  };
}

export type LineWatch = ReturnType<typeof watchLine>;

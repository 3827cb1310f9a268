/** How long a check waits for anything (ms): a busy machine is no fault. */
export const patience = { ms: 30_000 };

/** Waits for what no element tells, such as the back end's books, and gives what it found. */
export async function until<Found>(condition: () => Found | Promise<Found>) {
  // Tests set the clock; the measured time goes on.
  const end = performance.now() + patience.ms;
  for (;;) {
    const found = await condition();
    if (found) return found;
    if (performance.now() > end) throw new Error(`never came true: ${condition.toString()}`);
    await new Promise((done) => setTimeout(done, 10));
  }
}

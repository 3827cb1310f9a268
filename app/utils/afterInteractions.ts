/** Work that should wait for the finger and for what moves on screen. */
const waiting = new Set<() => void>();
let running = 0;
/** A gesture or transition whose end is never reported holds nothing up for longer (ms). */
const LONGEST = 1000;

const settle = () => {
  if (running) return;
  const tasks = [...waiting];
  waiting.clear();
  for (const task of tasks) task();
};

/** Marks a touch or an animation that later work should wait for; call the result when it is over. */
export function beginInteraction() {
  running++;
  let ended = false;
  const end = () => {
    if (ended) return;
    ended = true;
    running--;
    clearTimeout(timer);
    setTimeout(settle);
  };
  const timer = setTimeout(end, LONGEST);
  return end;
}

/** Runs a task once pending interactions are over, on the next turn at the earliest. It can be cancelled until then. */
export function afterInteractions(task: () => void) {
  waiting.add(task);
  setTimeout(settle);
  return { cancel: () => void waiting.delete(task) };
}

/**
 * What the browser toolkit's lists wait for before they draw more rows: a moment, as on phones. Its own waits until
 * nothing moves and the browser is idle, which it never is on a slow phone: a list ended at its tenth row.
 */
export default {
  runAfterInteractions(task: () => void) {
    const timer = setTimeout(task);
    return { cancel: () => clearTimeout(timer) };
  },
  createInteractionHandle: () => 1,
  clearInteractionHandle: () => {},
};

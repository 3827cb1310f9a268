/**
 * What the browser toolkit's lists wait for before they draw more rows: a moment, as on phones. Its own waits until
 * nothing moves and the browser is idle, which it never is on a slow phone: a list ended at its tenth row.
 */
function runAfterInteractions(task?: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const done = new Promise<void>((resolve) => {
    timer = setTimeout(() => {
      task?.();
      resolve();
    });
  });
  return { then: done.then.bind(done), done: done.then.bind(done), cancel: () => clearTimeout(timer) };
}

export default {
  runAfterInteractions,
  createInteractionHandle: () => 1,
  clearInteractionHandle: () => {},
};

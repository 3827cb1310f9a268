const RETRY = 1000;

/**
 * Asks for code or a packaged film until it has come: a lost connection loses neither. What only an older release had
 * never comes. Gives what ends the asking.
 */
export function untilHere<T>(bring: () => Promise<T | null>, take: (found: T) => void) {
  let here = true;
  let timer: ReturnType<typeof setTimeout>;
  const ask = async () => {
    const found = await bring().catch((error: { isGone?: boolean } | undefined) => {
      if (error?.isGone) here = false;
      return null;
    });
    if (!here) return;
    if (found) take(found);
    else timer = setTimeout(() => void ask(), RETRY);
  };
  void ask();
  return () => {
    here = false;
    clearTimeout(timer);
  };
}

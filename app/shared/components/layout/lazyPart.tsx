import { useEffect, useReducer, type ComponentType } from 'react';
import { loadOnce } from '@/utils/loadOnce';
import { untilHere } from '@/utils/untilHere';

/**
 * A part of a screen whose code comes when it is first drawn, or ahead of that through `load`. React's own `lazy`
 * would hold back what then appears by up to 300 ms, and give up for good after a lost connection.
 */
export function lazyPart<P extends object>(
  bring: () => Promise<{ default: ComponentType<P> }>,
  Waiting?: ComponentType,
) {
  const part = loadOnce(bring);

  function LazyPart(props: P) {
    const [, redraw] = useReducer((n: number) => n + 1, 0);
    // As it was drawn: the code may come before the effect runs, and has to be shown then, too.
    const isMissing = !part.module;
    useEffect(() => (isMissing ? untilHere(part.load, redraw) : undefined), [isMissing]);
    if (part.module) return <part.module.default {...props} />;
    return Waiting ? <Waiting /> : null;
  }

  return Object.assign(LazyPart, {
    /** Brings the code ahead of its use; what fails now is asked for again when it is needed. */
    load: () =>
      part.load().then(
        () => {},
        () => {},
      ),
  });
}

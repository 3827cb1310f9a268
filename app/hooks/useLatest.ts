import { useRef } from 'react';

/**
 * What a component holds now, for effects that outlast it. An effect event would do, but today's React keeps its first
 * function for ever within `memo` and `forwardRef`; so hooks that any component may use go by this.
 */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  latest.current = value;
  return latest;
}

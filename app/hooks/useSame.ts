import { useRef } from 'react';
import { keepSame } from '@/utils/keepSame';

/** The record of before, with all of its parts that still say the same. Memoised parts stay drawn. */
export function useSame<Value>(value: Value): Value {
  const held = useRef(value);
  held.current = keepSame(held.current, value);
  return held.current;
}

import { useEffect, useState } from 'react';
import { keyboard, type KeyboardMoment } from '@/platform/keyboard';

/** What the keyboard did last; undefined before it did anything. */
export function useKeyboardEvent() {
  const [last, setLast] = useState<KeyboardMoment>();
  useEffect(() => keyboard.listen((moment) => setLast(moment)), []);
  return last;
}

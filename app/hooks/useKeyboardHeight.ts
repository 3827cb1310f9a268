import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';

/** The keyboard's height; 0 while none is there. To keep clear of it, see `AboveKeyboard`. */
export function useKeyboardHeight() {
  // A dialog may open while it stands.
  const [height, setHeight] = useState(keyboard.height);
  useEffect(() => {
    // It may have gone since the first drawing, before anybody listened.
    setHeight(keyboard.height());
    // An iPhone says so before it moves, an Android phone when it has moved.
    return keyboard.listen((moment, now) => setHeight(moment.endsWith('Show') ? now : 0));
  }, []);
  return height;
}

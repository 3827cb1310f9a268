import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';

export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(
    () =>
      keyboard.listen((moment, now) => {
        if (moment === 'didShow') setHeight(now);
        if (moment === 'didHide') setHeight(0);
      }),
    [],
  );
  return height;
}

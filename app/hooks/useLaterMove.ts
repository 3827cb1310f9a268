import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/**
 * For moves that come after a timer or a reply: `replace` and `goBack` change whatever lies on top by then.
 * `later(move, delay)` runs the move when this screen is in view, and never once the screen is gone.
 * The newest move counts.
 */
export function useLaterMove() {
  const navigation = useNavigation();
  const here = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const waiting = useRef<(() => void) | null>(null);

  const run = useCallback(() => {
    const move = waiting.current;
    if (!move || !here.current || !navigation.isFocused()) return;
    waiting.current = null;
    move();
  }, [navigation]);

  useEffect(() => {
    here.current = true;
    // The screen is in view when this event comes, and its timer may still be running.
    const stop = navigation.addListener('focus', () => timer.current === undefined && run());
    return () => {
      here.current = false;
      clearTimeout(timer.current);
      stop();
    };
  }, [navigation, run]);

  return useCallback(
    (move: () => void, delay = 0) => {
      clearTimeout(timer.current);
      waiting.current = move;
      timer.current = setTimeout(() => {
        timer.current = undefined;
        run();
      }, delay);
    },
    [run],
  );
}

import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef } from 'react';
import { speech } from '@/platform/speech';

/** Says words aloud, unless the screen around is covered. */
export function useSay() {
  const navigation = useContext(NavigationContext);
  return useCallback(
    (words: string) => {
      if (navigation?.isFocused() ?? true) speech.say(words);
    },
    [navigation],
  );
}

/** Says words aloud when they come and when they change. */
export function useSaid(words: string) {
  const say = useSay();
  useEffect(() => {
    if (words) say(words);
  }, [words, say]);
}

/** Says what a screen or a step is called when that changes in its place. The first name is said as every heading is. */
export function useRenamed(name: string) {
  const say = useSay();
  const before = useRef(name);
  useEffect(() => {
    if (before.current !== name) say(name);
    before.current = name;
  }, [name, say]);
}

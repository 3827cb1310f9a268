import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect } from 'react';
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

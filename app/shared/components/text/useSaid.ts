import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { speech } from '@/platform/speech';

/** Says words aloud when they come and when they change, unless their screen is covered. */
export function useSaid(words: string) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (words && (navigation?.isFocused() ?? true)) speech.say(words);
  }, [words, navigation]);
}

import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { speech } from '@/platform/speech';
import AppText, { type AppTextProps } from './AppText';

interface Props extends AppTextProps {
  /** It waits until the user has heard what is being said. */
  calm?: boolean;
}

/** Words that come or change by themselves, such as what went wrong: who can't see them hears them. */
export default function Spoken({ calm, children, ...more }: Props) {
  const navigation = useContext(NavigationContext);
  // What a text inside adds is only to be seen.
  const words = [children]
    .flat()
    .filter((one) => typeof one === 'string')
    .join('');
  const live = speech.live(calm);
  const mustSay = !live && words !== '';
  useEffect(() => {
    if (mustSay && (navigation?.isFocused() ?? true)) speech.say(words);
  }, [mustSay, words, navigation]);
  return (
    <AppText {...live} {...more}>
      {children}
    </AppText>
  );
}

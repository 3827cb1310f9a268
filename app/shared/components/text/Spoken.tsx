import { speech } from '@/platform/speech';
import AppText, { type AppTextProps } from './AppText';
import { useSaid } from './useSaid';

interface Props extends AppTextProps {
  /** It waits until the user has heard what is being said. */
  calm?: boolean;
}

/** Words that come or change by themselves, such as what went wrong: who can't see them hears them. */
export default function Spoken({ calm, children, ...more }: Props) {
  // What a text inside adds is only to be seen.
  const words = [children]
    .flat()
    .filter((one) => typeof one === 'string')
    .join('');
  const live = speech.live(calm);
  useSaid(live ? '' : words);
  return (
    <AppText {...live} {...more}>
      {children}
    </AppText>
  );
}

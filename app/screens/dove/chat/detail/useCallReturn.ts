import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { rootNavigation } from '@/navigation/rootNavigation';
import { useEffectEvent } from '@/platform/useEffectEvent';

const CALLS = ['DialCallScreen', 'AnswerCallScreen'];
/** The call's record is written as it ends (ms). */
const PAUSE = 150;

/** Runs when the user comes back from a call: its record belongs to the conversation. */
export function useCallReturn(work: () => void) {
  const navigation = useNavigation();
  const run = useEffectEvent(work);
  useEffect(() => {
    let over: string | undefined;
    const stops = [
      navigation.addListener('blur', () => {
        over = rootNavigation.getCurrentRoute()?.name;
      }),
      navigation.addListener('focus', () => {
        if (over && CALLS.includes(over)) setTimeout(() => run(), PAUSE);
        over = undefined;
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);
}

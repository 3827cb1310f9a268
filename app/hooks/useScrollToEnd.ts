import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState, type RefObject } from 'react';
import type { ScrollView } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { elapsed } from '@/utils/elapsed';
import { useWhileOnTop } from './useWhileInView';

const PAUSE = 1000;

/**
 * A link may ask for the end of the page by the param `scrollToBottom`: it is scrolled to once, when the page is
 * `ready` to show it.
 */
export function useScrollToEnd(scroll: RefObject<ScrollView | null>, ready = true) {
  const navigation = useNavigation();
  const { name, params } = useRoute();
  const wanted = Boolean((params as { scrollToBottom?: unknown } | undefined)?.scrollToBottom);
  /** The moment from which on it may scroll. */
  const [due, setDue] = useState<number>();

  useWhileOnTop(() => {
    if (!wanted || GlobalSettings.activeScreen !== name) return;
    setDue(elapsed() + PAUSE);
    navigation.setParams({ scrollToBottom: undefined } as never);
  }, [wanted]);

  useEffect(() => {
    if (due === undefined || !ready) return undefined;
    const timer = setTimeout(
      () => {
        setDue(undefined);
        scroll.current?.scrollToEnd({ animated: true });
      },
      Math.max(0, due - elapsed()),
    );
    return () => clearTimeout(timer);
  }, [due, ready, scroll]);
}

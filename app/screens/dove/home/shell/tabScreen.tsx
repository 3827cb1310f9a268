import { useNavigation } from '@react-navigation/native';
import { lazy, Suspense, useCallback } from 'react';
import PlaceholderScreen from '@/navigation/PlaceholderScreen';
import { SlideIn } from '@/platform/tabSlide';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import type { Tab } from './tabs';

/** The component of a tab: the season's ground until its module has come. */
export function tabScreen({ load }: Tab) {
  const Content = load ? lazy(load) : PlaceholderScreen;
  return function TabScreen() {
    const navigation = useNavigation();
    const onFocus = useCallback(
      (listener: () => void) => navigation.addListener('focus', listener),
      [navigation],
    );
    return (
      <SlideIn onFocus={onFocus}>
        <Suspense fallback={<DoveBackground />}>
          <Content />
        </Suspense>
      </SlideIn>
    );
  };
}

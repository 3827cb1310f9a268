import { useNavigation, useNavigationState, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { SlideIn } from '@/platform/tabSlide';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import { withPictures } from '@/theme/withPictures';
import type { Tab } from './tabs';

/** The component of a tab: the season's ground until its module has come. */
export function tabScreen({ Screen, load }: Tab) {
  const Content = Screen ?? lazyPart(withPictures(load), DoveBackground);
  // One and the same element: showing or hiding a tab doesn't draw it anew.
  const content = <Content />;
  return function TabScreen() {
    const navigation = useNavigation();
    const { key } = useRoute();
    const shown = useNavigationState(({ routes, index }) => routes[index].key === key);
    const onFocus = useCallback(
      (listener: () => void) => navigation.addListener('focus', listener),
      [navigation],
    );
    return (
      <SlideIn shown={shown} onFocus={onFocus}>
        {content}
      </SlideIn>
    );
  };
}

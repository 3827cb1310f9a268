import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import PlaceholderScreen from '@/navigation/PlaceholderScreen';
import { SlideIn } from '@/platform/tabSlide';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import { withPictures } from '@/theme/withPictures';
import type { Tab } from './tabs';

/** The component of a tab: the season's ground until its module has come. */
export function tabScreen({ Screen, load }: Tab) {
  const Content = Screen ?? (load ? lazyPart(withPictures(load), DoveBackground) : PlaceholderScreen);
  return function TabScreen() {
    const navigation = useNavigation();
    const onFocus = useCallback(
      (listener: () => void) => navigation.addListener('focus', listener),
      [navigation],
    );
    return (
      <SlideIn onFocus={onFocus}>
        <Content />
      </SlideIn>
    );
  };
}

import { lazy, Suspense } from 'react';
import PlaceholderScreen from '@/navigation/PlaceholderScreen';
import DoveBackground from '@/shared/components/dove/DoveBackground';
import type { Tab } from './tabs';

/** The component of a tab: the season's ground until its module has come. */
export function tabScreen({ load }: Tab) {
  if (!load) return PlaceholderScreen;
  const Content = lazy(load);
  return function TabScreen() {
    return (
      <Suspense fallback={<DoveBackground />}>
        <Content />
      </Suspense>
    );
  };
}

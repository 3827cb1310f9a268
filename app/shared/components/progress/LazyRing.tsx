import { lazy, Suspense, type ComponentProps } from 'react';

// Drawing shapes takes a library of its own, which no first screen should wait for.
const ProgressRing = lazy(() => import('./ProgressRing'));

export default function LazyRing(props: ComponentProps<typeof ProgressRing>) {
  return (
    <Suspense fallback={null}>
      <ProgressRing {...props} />
    </Suspense>
  );
}

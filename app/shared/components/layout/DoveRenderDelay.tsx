import { useEffect, useState, type ReactNode } from 'react';
import { afterInteractions } from '@/utils/afterInteractions';

interface Props {
  /** Wait after the pending interactions have finished (ms). */
  delay?: number;
  /** Draws the children at once. */
  undelay?: boolean;
  /** Keeps the children of the first render. */
  unchanged?: boolean;
  /** Stands in their place until then, at their size: nothing moves when they come. */
  until?: ReactNode;
  children?: ReactNode;
}

/** Draws its children a moment after the screen around them has settled. */
export default function DoveRenderDelay({
  delay = 100,
  undelay = false,
  unchanged = false,
  until = null,
  children,
}: Props) {
  const [shown, setShown] = useState(undelay);
  const [first] = useState({ children, delay, undelay });

  useEffect(() => {
    if (first.undelay) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const task = afterInteractions(() => {
      timer = setTimeout(() => setShown(true), first.delay);
    });
    return () => {
      task.cancel();
      clearTimeout(timer);
    };
  }, [first]);

  return <>{shown ? (unchanged ? first.children : children) : until}</>;
}

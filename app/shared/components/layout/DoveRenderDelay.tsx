import { useEffect, useState, type ReactNode } from 'react';
import { afterInteractions } from '@/utils/afterInteractions';

interface Props {
  /** Wait after the pending interactions have finished (ms). */
  delay?: number;
  /** Draws the children at once. */
  undelay?: boolean;
  /** Keeps the children of the first render. */
  unchanged?: boolean;
  children?: ReactNode;
}

/** Draws its children a moment after the screen around them has settled. */
export default function DoveRenderDelay({
  delay = 100,
  undelay = false,
  unchanged = false,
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

  return shown ? <>{unchanged ? first.children : children}</> : null;
}

import { useRef, type RefObject } from 'react';
import type { View } from 'react-native';
import { Const } from '@/constants/Const';
import { useWhileInView } from '@/hooks/useWhileInView';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { BAR } from '../parts/layout';
import type { StepLayout } from './useTour';

const PAUSE = 1000;
/** Pako's button rises so far above the tab bar; the light around a target keeps off him. */
const RISE = 16;
const { fullScreenHeight: H, floor } = Const;
/** In the middle of the screen, but on a short phone clear of the tab bar. */
const placeFor = (height: number) => Math.max(H / 3, Math.min(H / 2, floor - BAR - RISE - height));

interface Options extends Pick<StepLayout, 'direction' | 'horizontal'> {
  /** The screen scrolls the target to its middle when the step comes, so that is where the tour finds it. */
  middle?: boolean;
  /** False while what the step shows has nothing to show yet. */
  isThere?: boolean;
}

/**
 * Tells the guided tour where a step's target lies, once it can be seen: it only goes on to places that it knows. What
 * has come since may have moved it, so a step that is scrolled to looks once more: `find` tells how far it is from there.
 */
export function useTourTarget(
  step: string,
  target: RefObject<View | null>,
  { direction, horizontal, middle = false, isThere = true }: Options,
) {
  const dispatch = useAppDispatch();
  const isMeasured = useRef(false);

  const find = (take?: (distance: number) => void) =>
    target.current?.measureInWindow((x, y, width, height) => {
      if (!width) return;
      isMeasured.current = true;
      const value: StepLayout = {
        x,
        width,
        height,
        direction,
        horizontal,
        y: middle ? placeFor(height) : y,
      };
      dispatch(DoveActions.setTooltipTutorial({ key: step, value }));
      take?.(y - value.y);
    });

  useWhileInView(() => {
    if (!isThere || isMeasured.current) return;
    // What comes late, such as the journey's card on a slow line, is found by a later look.
    const timer = setInterval(() => {
      if (isMeasured.current) clearInterval(timer);
      else find();
    }, PAUSE);
    return () => clearInterval(timer);
  }, [isThere, step]);

  return find;
}

import { useEffect, useState, type RefObject } from 'react';
import type { View } from 'react-native';
import { Const } from '@/constants/Const';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import type { StepLayout } from './useTour';
import { isHomeInView } from '../parts/isHomeInView';

const PAUSE = 1000;
type Edges = Pick<StepLayout, 'direction' | 'horizontal'>;

/**
 * Tells the guided tour where a step's target lies, once. `middle`: the screen scrolls the target to its middle
 * when the step comes, so that is where the tour finds it. Gives the measured place.
 */
export function useTourTarget(
  step: string,
  target: RefObject<View | null>,
  { direction, horizontal, middle = false }: Edges & { middle?: boolean },
) {
  const dispatch = useAppDispatch();
  const [place, setPlace] = useState<{ y: number } | null>(null);

  useEffect(() => {
    if (!isHomeInView()) return;
    const timer = setTimeout(
      () =>
        target.current?.measureInWindow((x, y, width, height) => {
          if (!width) return;
          setPlace({ y });
          const value: StepLayout = {
            x,
            width,
            height,
            direction,
            horizontal,
            y: middle ? Const.fullScreenHeight / 2 : y,
          };
          dispatch(DoveActions.setTooltipTutorial({ key: step, value }));
        }),
      PAUSE,
    );
    return () => clearTimeout(timer);
  }, [step, target, direction, horizontal, middle, dispatch]);

  return place;
}

import { useEffect, useRef, useState, type RefObject } from 'react';
import type { View } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLogged } from '@/store/account/selectors';
import { useTooltipTutorials } from '@/store/dove/season';

export const HOME_STEPS = [1, 2, 3, 4, 5, 6, 7, 8].map((n) => `Step_${n}`);
export const PASSPORT_STEPS = ['Step_9', 'Step_10'];
const PAUSE = 1000;

export interface StepLayout {
  x: number;
  y: number;
  width: number;
  height: number;
  direction: 'up' | 'down';
  horizontal: 'left' | 'right';
}

/** The guided tour's record: which step shows, which have been shown, and where each step's target lies. */
export const useTourRecord = () => useAppSelector(({ dove }) => dove.tooltipTutorial ?? {});

/** The step that lies over the home now, with the place of what it explains. */
export function useShownStep(current: string) {
  const record = useTourRecord();
  const { showingTooltip: step = '' } = record;
  const layout = record[step] as StepLayout | undefined;
  const tab = PASSPORT_STEPS.includes(step) ? 'DovePassportScreen' : 'DoveHomeScreen';
  return layout && tab === current ? { step, layout } : null;
}

/** Starts the tour's steps in their order, each as soon as its target has been measured. */
export function useTour(current: string, inReview: boolean) {
  const dispatch = useAppDispatch();
  const record = useTourRecord();
  const logged = useLogged();

  useEffect(() => {
    const { showingTooltip, shownTooltip = {} } = record;
    if (!logged || showingTooltip) return;
    const start = (steps: string[]) => {
      const next = steps.find((step) => !shownTooltip[step]);
      const layout = record[next ?? ''] as StepLayout | undefined;
      if (next && layout?.height) dispatch(DoveActions.showTooltipTutorial(next));
    };
    // Each tab has its own part: one whose targets never show must not hold the other up.
    if (current !== 'DovePassportScreen') start(HOME_STEPS);
    else if (!inReview) start(PASSPORT_STEPS);
  }, [record, logged, current, inReview, dispatch]);
}

/** Tells the tour where the passport's tab is; the season says whether these two steps exist. */
export function useTabTargets(slot: RefObject<View | null>) {
  const dispatch = useAppDispatch();
  const pictures = useTooltipTutorials() as unknown;
  const list = Array.isArray(pictures) ? (pictures as string[]) : [];
  const [seventh, eighth] = [list[6], list[7]];
  const [measured, setMeasured] = useState(false);
  const done = useRef(measured);
  done.current = measured;

  useEffect(() => {
    if (!seventh) return;
    const timer = setTimeout(() => {
      if (GlobalSettings.activeScreen !== 'DoveHomeScreen' || done.current) return;
      slot.current?.measureInWindow((x, y, width, height) => {
        if (!width) return;
        setMeasured(true);
        const place: StepLayout = { x, y, width, height, direction: 'up', horizontal: 'left' };
        dispatch(DoveActions.setTooltipTutorial({ key: 'Step_7', value: { ...place, image: seventh } }));
        dispatch(DoveActions.setTooltipTutorial({ key: 'Step_8', value: { ...place, image: eighth } }));
      });
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [seventh, eighth, slot, dispatch]);
}

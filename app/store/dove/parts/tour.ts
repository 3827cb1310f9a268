import type { PayloadAction } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';
import type { TooltipTutorial } from '../DoveSlice';

export interface TourState {
  onboardingBypassed: boolean;
  tooltipTutorial: TooltipTutorial;
}

const STEPS = Array.from({ length: 10 }, (_, i) => `Step_${i + 1}`);

const start: TourState = {
  onboardingBypassed: false,
  tooltipTutorial: {},
};

/** What greets newcomers: the first start's pictures and the guided tour. */
export const tour = {
  state: start,
  lifetimes: {
    onboardingBypassed: 'always',
    tooltipTutorial: { rest: 'always', showingTooltip: 'always, unstored' },
  } satisfies Lifetimes<TourState>,
  reducers: {
    setOnboardingBypassed(state: TourState, { payload }: PayloadAction<unknown>) {
      state.onboardingBypassed = Boolean(payload);
    },
    /** Keeps the layout of a step's target, from which the tour draws its opening. */
    setTooltipTutorial(state: TourState, { payload }: PayloadAction<{ key: string; value: unknown }>) {
      state.tooltipTutorial = { ...state.tooltipTutorial, [payload.key]: payload.value };
    },
    /** Shows a step and marks it, ends the tour ("skip" marks all steps), or hides the step (no payload). */
    showTooltipTutorial(state: TourState, { payload }: PayloadAction<string | undefined>) {
      const done = payload === 'skip' ? STEPS : payload ? [payload] : [];
      state.tooltipTutorial = {
        ...state.tooltipTutorial,
        showingTooltip: payload === 'skip' ? undefined : payload,
        shownTooltip: {
          ...state.tooltipTutorial?.shownTooltip,
          ...Object.fromEntries(done.map((step) => [step, true])),
        },
      };
    },
  },
};

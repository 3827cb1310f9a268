/** What the start's scripts may weigh in kB, however many screens there are. */
export const START_LIMIT = 350;

/** One row of the table; `from` and `to` say exactly what is measured. */
export interface Measure {
  from: string;
  to: string;
  unit: 'ms' | 'kB' | '%';
  /** More than this is a failure. */
  limit?: number;
  /** Wished for, never enforced: the machine decides too. */
  aim?: number;
}

/** Taken one after the other on one visit: see visit.ts. */
export const measures = {
  'first start': {
    from: 'the page is asked for',
    to: "the first start's pictures can be turned",
    unit: 'ms',
  },
  'start script': {
    from: 'the page is asked for',
    to: "the first start's pictures can be turned",
    unit: 'kB',
    limit: START_LIMIT,
  },
  'login to home': { from: 'the code is complete', to: 'the mascot can be fed', unit: 'ms' },
  'login to mascot': { from: 'the code is complete', to: 'the mascot moves', unit: 'ms' },
  'idle home': {
    from: 'everything has come, the pictures of the mascot included',
    to: 'five seconds later; share of one processor, drawing included',
    unit: '%',
  },
  'new screen': {
    from: 'a screen is asked for that was never open',
    to: 'it is drawn',
    unit: 'ms',
    aim: 150,
  },
  'new list': {
    from: 'the history of top-ups is asked for, which was never open',
    to: 'its first row is drawn, the answer of the server included',
    unit: 'ms',
  },
  tab: { from: 'the finger touches a tab that was open before', to: 'it is drawn', unit: 'ms', aim: 100 },
} satisfies Record<string, Measure>;

export type MeasureName = keyof typeof measures;

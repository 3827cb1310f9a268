/** What the start's scripts may weigh in kB, however many screens there are. */
export const START_LIMIT = 350;

/** One row of the table; `from` and `to` say exactly what is measured. */
export interface Measure {
  from: string;
  to: string;
  unit: 'ms' | 'kB' | '%' | '/s';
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

const WORK = "2.5 seconds later; what the page's main thread has worked meanwhile";

/** With 200 conversations and 20,000 messages on the phone: see year.ts. Plain rows say what any list would cost. */
export const yearMeasures = {
  'start after a year': {
    from: 'the page is asked for, by a browser that has just begun and knows it from before',
    to: 'the mascot can be fed',
    unit: 'ms',
  },
  'its next four seconds': {
    from: 'the mascot can be fed',
    to: "four seconds later; what the page's main thread has worked meanwhile",
    unit: 'ms',
  },
  'one change': {
    from: 'a message arrives in a conversation that is not open',
    to: 'two seconds later; the longest time for which the page is blocked',
    unit: 'ms',
    aim: 50,
  },
  '200 conversations': { from: 'they are asked for', to: WORK, unit: 'ms' },
  '200 conversations again': { from: 'they are asked for once more', to: WORK, unit: 'ms' },
  '200 plain rows again': { from: 'they are asked for once more', to: WORK, unit: 'ms' },
  '2,000 messages': { from: 'their conversation is asked for', to: WORK, unit: 'ms' },
  '2,000 messages again': { from: 'their conversation is asked for once more', to: WORK, unit: 'ms' },
  '2,000 plain rows again': { from: 'they are asked for once more', to: WORK, unit: 'ms' },
  'sent bubble': { from: 'the finger leaves "Gửi"', to: 'the message stands in its bubble', unit: 'ms' },
  'after sending': {
    from: 'the finger leaves "Gửi"',
    to: 'two seconds later; how long the page was blocked in all',
    unit: 'ms',
  },
  'scrolling messages': { from: 'the wheel turns', to: 'two seconds later; frames drawn', unit: '/s' },
} satisfies Record<string, Measure>;

export type YearMeasureName = keyof typeof yearMeasures;

import { createSlice, type PayloadAction, type UnknownAction } from '@reduxjs/toolkit';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { ownWords } from '@/services/http/ownWords';
import type { Lifetimes } from '@/store/lifetimes';
import { journeyOf } from '@/store/dove/missionsOf';
import type { RootState } from '@/store/RootState';
import { isQuestion, markOf, questions, type Question } from './questions';

type Marks = Record<string, true>;

interface Heard {
  /** What the server has said, in this run or an earlier one. */
  ever: Marks;
  /** What it has said since this start. */
  now: Marks;
  /** Questions whose last try brought no answer, or a refusal, with the server's reason for it. */
  failed: Record<string, string>;
}

/** What the server has said at all: an empty list means something only then. */
export interface KnownState {
  everybody: Heard;
  mine: Heard;
}

const nothing = (): Heard => ({ ever: {}, now: {}, failed: {} });
const initialState: KnownState = { everybody: nothing(), mine: nothing() };

export const knownLifetimes: Lifetimes<KnownState> = {
  everybody: { rest: 'always, served', now: 'always, unstored, served', failed: 'always, unstored, served' },
  mine: {
    rest: 'untilLogout, served',
    now: 'untilLogout, unstored, served',
    failed: 'untilLogout, unstored, served',
  },
};

const heardOf = (state: KnownState, type: Question) =>
  questions[type].lasting ? state.everybody : state.mine;

interface End extends UnknownAction {
  type: string;
  payload?: unknown;
  meta: { arg: unknown; aborted?: boolean };
}
const ENDS = /^(.*)\/(?:fulfilled|rejected)$/;
const typeOf = (action: UnknownAction) => ENDS.exec(action.type)?.[1] ?? '';

export const KnownSlice = createSlice({
  name: 'slice/KnownSlice',
  initialState,
  reducers: {
    /** What was said no longer holds. */
    forget(state, { payload: type }: PayloadAction<Question>) {
      const { ever, now } = heardOf(state, type);
      for (const marks of [ever, now]) delete marks[type];
    },
    /** The user asks once more: the failure is no longer the last word. */
    askAgain(state, { payload: { type, asked } }: PayloadAction<{ type: Question; asked: unknown }>) {
      delete heardOf(state, type).failed[markOf(type, asked)];
    },
  },
  extraReducers: (builder) =>
    builder.addMatcher(
      (action: UnknownAction): action is End => isQuestion(typeOf(action)),
      (state, action) => {
        const type = typeOf(action) as Question;
        const { ever, now, failed } = heardOf(state, type);
        const mark = markOf(type, action.meta.arg);
        const reply = action.payload as ApiResponse | undefined;
        if (action.meta.aborted || reply?.isUnasked) return;
        if (!isSuccess(reply)) {
          failed[mark] = reply ? ownWords(reply) : '';
          return;
        }
        delete failed[mark];
        now[mark] = true;
        if (!questions[type].unstored) ever[mark] = true;
      },
    ),
});

const { forget } = KnownSlice.actions;

/** With another season's missions, what was known of the user's progress was made on another journey. */
export function keepJourneysApart(state: RootState, next: RootState): RootState {
  if (next.dove.missions === state.dove.missions) return next;
  const before = journeyOf(state.dove.missions ?? []);
  if (!before || journeyOf(next.dove.missions ?? []) === before) return next;
  return { ...next, known: KnownSlice.reducer(next.known, forget('dove/thunkGetUserMission')) };
}

/** Whether the server has said so, in this run or before: good for looking at. */
export const isHere = ({ known }: RootState, type: Question, asked?: unknown) => {
  const { ever, now } = heardOf(known, type);
  const mark = markOf(type, asked);
  return Boolean(ever[mark] ?? now[mark]);
};

/** Whether it has said so since this start: what takes money or tells others waits for that. */
export const isSure = ({ known }: RootState, type: Question, asked?: unknown) =>
  Boolean(heardOf(known, type).now[markOf(type, asked)]);

/** The server's reason why the last try failed, empty when it gave none; undefined when it didn't fail. */
export const failureOf = ({ known }: RootState, type: Question, asked?: unknown): string | undefined =>
  heardOf(known, type).failed[markOf(type, asked)];

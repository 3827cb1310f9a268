import { useCallback, useEffect, useRef, useState } from 'react';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { haptics } from '@/platform/haptics';
import { DoveApi, type PuzzleWord } from '@/services/api/DoveApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { elapsed } from '@/utils/elapsed';
import { emptyRow, isFull, lettersOf, NOTHING, textOf, type, type Letters } from './crossword';
import type { Verdict } from './PuzzleRow';

type Id = string | number;

export interface Shaking {
  row: number;
  red: boolean;
}

const put = <T>(list: T[], place: number, value: T) => list.map((one, i) => (i === place ? value : one));

const SHAKE = 500;
const SEEN = 2000;
/** The solved crossword is looked at before its keyword comes. */
const PAUSE = 3000;
/** Keys that come so close are one word being typed. */
const RUNNING = 400;
const REPEATED = 100;

/** A crossword whose rows the server judges, each as soon as it is full. */
export function usePuzzle(missionId: Id | undefined) {
  const later = useLaterMove();
  const [stage, setStage] = useState<'loading' | 'failed' | 'playing'>('loading');
  const [words, setWords] = useState<PuzzleWord[]>([]);
  const [rows, setRows] = useState<Letters[]>([]);
  const [verdicts, setVerdicts] = useState<Verdict[]>([]);
  const [focus, setFocus] = useState<{ row: number; place: number } | null>(null);
  /** The row that is being judged, until its outcome has been seen. */
  const [checking, setChecking] = useState<number | null>(null);
  const [shaking, setShaking] = useState<Shaking | null>(null);
  /** No word came on these rows: they can be sent again as they stand. */
  const [unjudged, setUnjudged] = useState<number[]>([]);

  /** As it is now, for replies and keys that come before the next drawing. */
  const now = useRef({
    rows,
    verdicts,
    asked: 0,
    typedAt: -Infinity,
    composed: '',
    gone: false,
    keyword: '',
  });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const keepRows = (next: Letters[]) => setRows((now.current.rows = next));
  const keepVerdict = (row: number, verdict: Verdict) =>
    setVerdicts((now.current.verdicts = put(now.current.verdicts, row, verdict)));

  const load = useCallback(async () => {
    setStage('loading');
    const reply = missionId === undefined ? null : await DoveApi.genPuzzle(missionId);
    if (now.current.gone) return;
    const found = isSuccess(reply) ? rowsOf<PuzzleWord>(reply!.data?.words, 'answerLength') : [];
    setWords(found);
    keepRows(found.map((word) => (word.answered ? lettersOf(word.answer) : emptyRow(word))));
    setVerdicts((now.current.verdicts = found.map((word) => (word.answered ? 'right' : null))));
    setStage(found.length ? 'playing' : 'failed');
  }, [missionId]);

  useEffect(() => {
    const state = now.current;
    state.gone = false;
    void load();
    return () => {
      state.gone = true;
      clearTimeout(timer.current);
    };
  }, [load]);

  const forget = (row: number) => setUnjudged((list) => list.filter((one) => one !== row));
  const rest = () => {
    clearTimeout(timer.current);
    setShaking(null);
    setChecking(null);
  };

  const check = async (row: number) => {
    const judged = now.current.rows[row];
    const asked = ++now.current.asked;
    clearTimeout(timer.current);
    setShaking(null);
    forget(row);
    setChecking(row);
    const reply = await DoveApi.submitPuzzle(missionId!, row, textOf(judged));
    if (now.current.gone) return;
    const answered = isSuccess(reply);
    if (answered && reply.data?.result) {
      // The letters may have changed meanwhile: these are the right ones.
      keepRows(put(now.current.rows, row, judged));
      keepVerdict(row, 'right');
      haptics.success();
      if (asked === now.current.asked) rest();
      // Only the row that the server judged last brings it, and that needn't be the last reply.
      const keyword = (now.current.keyword = reply.data.keyword || now.current.keyword);
      if (now.current.verdicts.every((one) => one === 'right')) {
        later(() => NavigatorUtil.replace('DoveCompletePuzzleScreen', { keyword }), PAUSE);
      }
      return;
    }
    if (now.current.verdicts[row] === 'right') return;
    if (textOf(now.current.rows[row]) !== textOf(judged)) {
      if (asked === now.current.asked) rest();
      return;
    }
    keepVerdict(row, answered ? 'wrong' : null);
    if (!answered) setUnjudged((list) => [...list, row]);
    haptics.failure();
    if (asked !== now.current.asked) return;
    setShaking({ row, red: answered });
    timer.current = setTimeout(rest, SHAKE + SEEN);
  };

  const typeInto = (row: number, place: number, text: string, composing = false) => {
    const state = now.current;
    // A keyboard that composes hands its letter over once more, to the cell that has the focus by then.
    const given = text.replace(NOTHING, '');
    const repeats = !composing && given === state.composed && elapsed() - state.typedAt < REPEATED;
    state.composed = composing ? given : '';
    if (repeats) return;
    const before = state.rows[row];
    if (state.verdicts[row] === 'right') return;
    const running = elapsed() - state.typedAt < RUNNING;
    const typed = type(before, place, text, running);
    const changed = textOf(typed.letters) !== textOf(before);
    if (!text.replace(NOTHING, '')) rest();
    else if (changed) state.typedAt = elapsed();
    setFocus({ row, place: typed.place });
    if (!changed) return;
    forget(row);
    keepRows(put(state.rows, row, typed.letters));
    if (isFull(typed.letters)) void check(row);
  };

  return {
    stage,
    words,
    rows,
    verdicts,
    focus,
    checking,
    shaking,
    unjudged: unjudged[0] ?? null,
    load,
    check,
    typeInto,
    setFocus,
  };
}

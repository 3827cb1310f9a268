import { useEffect, useMemo, useReducer, useRef } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { Pages, type Page } from '@/utils/Pages';

interface Options<Row> {
  /** What the list answers, such as a tab, a filter or typed words. Another question starts a new list. */
  question?: unknown;
  /** Waits before it asks a changed question (ms): for words that are still being typed. */
  wait?: number;
  /** What tells a row from all others: its field `id` unless given. */
  idOf?: (row: Row) => string | number | null | undefined;
  /** For rows that live in a slice: what it holds now ... */
  rows?: readonly Row[] | null;
  /** ... and what stores them there. Leave it out when the operation behind `ask` does. */
  keep?: (rows: Row[]) => void;
}

const NONE: never[] = [];
const ownId = (row: unknown) => (row as { id?: string | number } | null)?.id;

/**
 * A list that a server sends page by page. `ask(next)` gives `{ rows, next? }`, or null when it failed; `next` is
 * undefined for the first page. `ServerList` shows what this gives.
 */
export function useList<Row, Next = number>(
  ask: (next: Next | undefined) => Promise<Page<Row, Next> | null>,
  options: Options<Row> = {},
) {
  const { idOf = ownId, wait = 0 } = options;
  const question = JSON.stringify(options.question);
  const [, redraw] = useReducer((n: number) => n + 1, 0);
  const inSlice = 'rows' in options;
  const given = options.rows ?? NONE;
  /** What a reply needs when it comes: the functions and the stored rows of the last render. */
  const latest = useRef({ ask, idOf, keep: options.keep, rows: given });
  latest.current = { ask, idOf, keep: options.keep, rows: given };

  const list = useMemo(() => {
    let own: readonly Row[] = NONE;
    const read = () => (inSlice ? latest.current.rows : own);
    const write = (rows: Row[]) => {
      if (!inSlice) own = rows;
      else if (latest.current.keep) {
        latest.current.rows = rows;
        latest.current.keep(rows);
      }
    };
    const pages = new Pages<Row, Next>({
      ask: (next) => latest.current.ask(next),
      idOf: (row) => latest.current.idOf(row),
      read,
      write,
      tell: redraw,
    });
    /** Who asks again wants to hear something new, also within the half minute that replies are kept. */
    const anew = (task: () => Promise<void>) => () => {
      dropCachedReplies('');
      return task();
    };
    return {
      question,
      pages,
      read,
      more: () => pages.more(),
      again: anew(() => pages.more()),
      refresh: anew(() => pages.start({ pulled: true })),
      reload: anew(() => pages.start({ rows: Math.max(1, read().length) })),
      change(alter: (rows: readonly Row[]) => Row[]) {
        write(alter(read()));
        redraw();
      },
    };
  }, [question, inSlice]);

  const isFirst = useRef(true);
  const start = useEffectEvent(() => {
    const pause = isFirst.current ? 0 : wait;
    isFirst.current = false;
    if (pause) return setTimeout(() => void list.pages.start(), pause);
    void list.pages.start();
    return undefined;
  });
  useEffect(() => {
    const timer = start();
    return () => {
      clearTimeout(timer);
      list.pages.end();
    };
  }, [list]);

  return {
    rows: list.read(),
    idOf,
    /** Of the end of the list, or of the whole one while it has no rows. */
    status: list.pages.status,
    /** The user has pulled, and the newer rows aren't here yet. */
    refreshing: list.pages.refreshing,
    more: list.more,
    /** After a failure: asks for what didn't come. */
    again: list.again,
    /** The first page anew, as after a pull. */
    refresh: list.refresh,
    /** All shown rows anew, unseen: after an action that changed them. */
    reload: list.reload,
    /** Takes out or alters rows that the server needn't be asked about. */
    change: list.change,
  };
}
export type List<Row> = Omit<ReturnType<typeof useList<Row>>, 'change'>;

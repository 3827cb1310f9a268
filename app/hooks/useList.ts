import { useEffect, useMemo, useReducer, useRef } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { failureText, tellFailure } from '@/services/http/tellFailure';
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

type Answer<Row, Next> = Page<Row, Next> | ApiResponse;

const NONE: never[] = [];
const isPage = <Row, Next>(answer: Answer<Row, Next>): answer is Page<Row, Next> =>
  Array.isArray((answer as Partial<Page<Row, Next>>).rows);
const ownId = (row: unknown) => (row as { id?: string | number } | null)?.id;

/**
 * A list that a server sends page by page. `ask(next)` gives `{ rows, next? }`, or null when it failed: the failed
 * reply itself where its reason is to be read. `next` is undefined for the first page. `ServerList` shows what this
 * gives.
 */
export function useList<Row, Next = number>(
  ask: (next: Next | undefined) => Promise<Answer<Row, Next> | null>,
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
    let failure: ApiResponse | null = null;
    const pages = new Pages<Row, Next>({
      ask: async (next) => {
        const answer = await latest.current.ask(next);
        failure = null;
        if (!answer || isPage(answer)) return answer;
        failure = answer;
        return null;
      },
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
      why: () => failure && failureText(failure),
      more: () => pages.more(),
      again: anew(() => pages.more()),
      refresh: anew(async () => {
        await pages.start({ pulled: true });
        // The rows stay, so nothing else on the page says that they are the old ones.
        if (failure && read().length) tellFailure(failure);
      }),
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
    /** Why it has failed, where `ask` gives the reply. */
    why: list.pages.status === 'failed' ? list.why() : null,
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
export type List<Row> = Omit<ReturnType<typeof useList<Row>>, 'change' | 'why'> & { why?: string | null };

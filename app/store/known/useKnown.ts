import { useEffect } from 'react';
import { useReturn } from '@/hooks/useReturn';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { askSteadily } from './askSteadily';
import { failureOf, isHere, isSure, KnownSlice } from './KnownSlice';
import { markOf, mayAsk, type Asking, type Question } from './questions';

export interface Heard {
  /** The server has said so, in this run or before: good for looking at. */
  here: boolean;
  /** It has said so since this start. Whatever sells, starts, invites, sends or shares is busy until then. */
  sure: boolean;
  /** The last try brought no answer, or a refusal. */
  failed: boolean;
  /** The server's own reason, if it gave one. */
  why?: string;
}

export interface Known extends Heard {
  again: () => void;
}

/** The same without asking, by the operation's type: for what the start loads, and for what somebody else asks. */
export function useHeard(type: Question | undefined, asked?: unknown): Heard {
  const failure = useAppSelector((state) => (type === undefined ? undefined : failureOf(state, type, asked)));
  return {
    here: useAppSelector((state) => type !== undefined && isHere(state, type, asked)),
    sure: useAppSelector((state) => type !== undefined && isSure(state, type, asked)),
    failed: failure !== undefined,
    why: failure,
  };
}

/** The same for what the screen loads by itself: nothing is asked but by `again`. */
export function useAwaited<Asked = void>(operation: Asking<Asked> | null, ...[asked]: Asked[]): Known {
  const dispatch = useAppDispatch();
  const heard = useHeard(operation?.typePrefix, asked);
  const again = () => {
    if (!operation) return;
    dispatch(KnownSlice.actions.askAgain({ type: operation.typePrefix, asked }));
    askSteadily(operation, asked as Asked);
  };
  return { ...heard, again };
}

/**
 * Whether the server has answered a question, which is asked if it hasn't been since this start. Without a login
 * nothing of a user's own is asked or known. `null` asks nothing. After a refusal it is asked anew when the user comes
 * back to the screen.
 */
export function useKnown<Asked = void>(operation: Asking<Asked> | null, ...[asked]: Asked[]): Known {
  const type = operation?.typePrefix;
  const known = useAwaited(operation, asked as Asked);
  const { sure } = known;
  const may = useAppSelector((state) => type !== undefined && mayAsk(state, type));

  const mark = type && markOf(type, asked);
  const ask = useEffectEvent(() => {
    if (operation) askSteadily(operation, asked as Asked, true);
  });
  useEffect(() => {
    if (may && !sure) ask();
  }, [may, sure, mark]);

  useReturn(() => {
    if (may && known.failed) known.again();
  });
  return known;
}

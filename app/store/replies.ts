import type { ActionReducerMapBuilder, UnknownAction } from '@reduxjs/toolkit';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';

interface Operation {
  typePrefix: string;
  fulfilled: (...args: never[]) => { payload: unknown; meta: { arg: unknown } };
}
type ReplyOf<Op extends Operation> = ReturnType<Op['fulfilled']>['payload'];
type ArgOf<Op extends Operation> = ReturnType<Op['fulfilled']>['meta']['arg'];

interface Loading {
  loadingState: 'idle' | 'loading';
}

interface Steps<State, Reply, Arg> {
  /** The record whose `loadingState` says that the question is under way. */
  loading?: (state: State, arg: Arg) => Loading;
  /** The field that remembers the newest question: the answer to an earlier one comes too late and changes nothing. */
  newest?: keyof State;
  /** What the user sees before the server has agreed. */
  before?: (state: State, arg: Arg) => void;
  /** After a refusal; without a reply when the operation broke off. Never runs after a logout. */
  failed?: (state: State, reply: Reply | undefined, arg: Arg) => void;
  /** After every answer, whatever it says. */
  after?: (state: State, arg: Arg) => void;
}

interface Step extends UnknownAction {
  payload?: unknown;
  meta: { arg: unknown; requestId: string; aborted?: boolean };
}

/**
 * The one way of a reply into a slice: `on<typeof operation>('its type', (state, reply, arg) => ...)` runs for
 * successes only. A slice imports no more than the operation's type, which leaves the services out of the start.
 */
export const replies =
  <State extends object>(builder: ActionReducerMapBuilder<State>) =>
  <Op extends Operation>(
    type: Op['typePrefix'],
    change: (state: State, reply: ReplyOf<Op>, arg: ArgOf<Op>) => void,
    { loading, newest, before, failed, after }: Steps<State, ReplyOf<Op>, ArgOf<Op>> = {},
  ): void => {
    type Reducer = (state: State, action: Step) => void;
    const add = (step: string, reducer: Reducer) => builder.addCase(`${type}/${step}`, reducer as never);

    const end = (state: State, { payload, meta }: Step) => {
      if (newest && state[newest] !== meta.requestId) return;
      const arg = meta.arg as ArgOf<Op>;
      if (loading) loading(state, arg).loadingState = 'idle';
      if (meta.aborted) return;
      const reply = payload as ReplyOf<Op>;
      if (isSuccess(reply as ApiResponse)) change(state, reply, arg);
      else failed?.(state, reply, arg);
      after?.(state, arg);
    };

    if (loading || newest || before) {
      add('pending', (state, { meta }) => {
        const arg = meta.arg as ArgOf<Op>;
        if (loading) loading(state, arg).loadingState = 'loading';
        if (newest) Object.assign(state, { [newest]: meta.requestId });
        before?.(state, arg);
      });
    }
    add('fulfilled', end);
    if (loading || failed) add('rejected', end);
  };

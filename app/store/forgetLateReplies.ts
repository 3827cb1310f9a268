import { isAsyncThunkAction, isFulfilled, isPending, type Middleware } from '@reduxjs/toolkit';
import type { RootState } from './RootState';

/**
 * A reply that was asked for by a user who is gone since: its operation counts as failed, so that the next user
 * never sees it.
 */
export const forgetLateReplies: Middleware<object, RootState> = ({ getState }) => {
  const running = new Set<string>();
  const late = new Set<string>();
  const whose = () => String(getState().account.userInfo.userId ?? '');
  let user = '';

  return (rest) => (action) => {
    const next = (one: unknown) => {
      const done = rest(one);
      const now = whose();
      if (now !== user && user) for (const id of running) late.add(id);
      user = now;
      return done;
    };
    if (!isAsyncThunkAction(action)) return next(action);
    const { requestId, arg } = action.meta;
    if (isPending(action)) running.add(requestId);
    else running.delete(requestId);
    if (!late.has(requestId) || isPending(action)) return next(action);
    late.delete(requestId);
    if (!isFulfilled(action)) return next(action);
    return next({
      type: action.type.replace(/fulfilled$/, 'rejected'),
      meta: {
        arg,
        requestId,
        requestStatus: 'rejected',
        rejectedWithValue: false,
        aborted: true,
        condition: false,
      },
      error: { name: 'AbortError', message: 'The user has logged out' },
    });
  };
};

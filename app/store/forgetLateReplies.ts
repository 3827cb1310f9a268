import { isAsyncThunkAction, isFulfilled, isPending, type Middleware } from '@reduxjs/toolkit';
import { AccountActions } from './account/AccountSlice';

/**
 * A reply that was asked for before a logout is about a user who is gone: its operation counts as failed, so that
 * the next user never sees it.
 */
export const forgetLateReplies: Middleware = () => {
  const running = new Set<string>();
  const late = new Set<string>();

  return (next) => (action) => {
    if (AccountActions.logout.match(action)) for (const id of running) late.add(id);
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

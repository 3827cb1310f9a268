import { useCallback } from 'react';
import { useAppDispatch } from './hooks';
import { askSteadily } from './known/askSteadily';

/**
 * For what a screen reads from the store: `load(thunkGetMissions)` asks again until the server has answered. A part of
 * the screen that didn't come says nothing of itself, and would be missing until the screen opens anew.
 */
export function useSteadyLoad() {
  const dispatch = useAppDispatch();
  return useCallback(
    <Asked>(operation: { (asked: Asked): unknown; typePrefix: string }, ...[asked]: Asked[]) =>
      askSteadily(dispatch, operation, asked as Asked),
    [dispatch],
  );
}

import type { AsyncThunk } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { untilAnswered } from '@/services/http/untilAnswered';
import { useAppDispatch } from './hooks';
import type { AppDispatch, RootState } from './RootState';

type Operation = AsyncThunk<ApiResponse, unknown, { state: RootState; dispatch: AppDispatch }>;

/**
 * For what a screen reads from the store: `load(thunkGetMissions)` asks again until the server has answered. A part of
 * the screen that didn't come says nothing of itself, and would be missing until the screen opens anew.
 */
export function useSteadyLoad() {
  const dispatch = useAppDispatch();
  return useCallback(
    <Asked>(operation: { (asked: Asked): unknown; typePrefix: string }, ...[asked]: Asked[]) =>
      void untilAnswered(`${operation.typePrefix} ${JSON.stringify(asked)}`, () =>
        dispatch((operation as unknown as Operation)(asked)).unwrap(),
      ),
    [dispatch],
  );
}

import type { AsyncThunk } from '@reduxjs/toolkit';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { untilAnswered } from '@/services/http/untilAnswered';
import type { AppDispatch, RootState } from '@/store/RootState';

type Operation = AsyncThunk<ApiResponse, unknown, { state: RootState; dispatch: AppDispatch }>;

/**
 * Runs an operation until the server has answered. While the same question is under way it is asked once more after
 * that, since something may have changed; `join` is content with the answer that is coming.
 */
export const askSteadily = <Asked>(
  dispatch: AppDispatch,
  operation: { (asked: Asked): unknown; typePrefix: string },
  asked: Asked,
  join = false,
) =>
  void untilAnswered(
    `${operation.typePrefix} ${JSON.stringify(asked)}`,
    () => dispatch((operation as unknown as Operation)(asked)).unwrap(),
    join,
  );

import type { AsyncThunk } from '@reduxjs/toolkit';
import { appBridge } from '@/services/appBridge';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { untilAnswered } from '@/services/http/untilAnswered';
import type { AppDispatch, RootState } from '@/store/RootState';

type Operation = AsyncThunk<ApiResponse, unknown, { state: RootState; dispatch: AppDispatch }>;

/**
 * Has what the store lacks: asks until the server has answered. A part of a screen that didn't come says nothing of
 * itself, and would be missing until the screen opens anew. While the same question is under way it is asked once more
 * after that, since something may have changed; `join` is content with the answer that is coming.
 */
export const askSteadily = <Asked>(
  operation: { (asked: Asked): unknown; typePrefix: string },
  asked?: Asked,
  join = false,
) =>
  void untilAnswered(
    `${operation.typePrefix} ${JSON.stringify(asked)}`,
    () => appBridge.store!.dispatch((operation as unknown as Operation)(asked)).unwrap(),
    { join },
  );

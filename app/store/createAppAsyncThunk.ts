import { createAsyncThunk, type UnknownAction } from '@reduxjs/toolkit';
import type { AppDispatch, RootState } from './RootState';

/** An asynchronous operation of this store. Requests never fail, so it ends fulfilled with the reply. */
export const createAppAsyncThunk = createAsyncThunk.withTypes<{ state: RootState; dispatch: AppDispatch }>();

interface Operation {
  pending: (...args: never[]) => unknown;
  fulfilled: (...args: never[]) => unknown;
}

/**
 * Match the steps of an operation by its type string. A slice that imports no more than the operation's type leaves
 * the services behind it out of what the start loads.
 */
export const started =
  <Op extends Operation>(type: string) =>
  (action: UnknownAction): action is ReturnType<Op['pending']> & UnknownAction =>
    action.type === `${type}/pending`;
export const ended =
  <Op extends Operation>(type: string) =>
  (action: UnknownAction): action is ReturnType<Op['fulfilled']> & UnknownAction =>
    action.type === `${type}/fulfilled`;

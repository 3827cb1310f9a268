import {
  createAsyncThunk,
  type AsyncThunk,
  type AsyncThunkOptions,
  type AsyncThunkPayloadCreator,
} from '@reduxjs/toolkit';
import type { AppDispatch, RootState } from './RootState';

interface Config {
  state: RootState;
  dispatch: AppDispatch;
}

/** Creates an operation whose type string the compiler knows, so that no slice can wait for one that never comes. */
type CreateOperation = <Type extends string, Returned, Arg = void>(
  type: Type,
  run: AsyncThunkPayloadCreator<Returned, Arg, Config>,
  options?: AsyncThunkOptions<Arg, Config>,
) => AsyncThunk<Returned, Arg, Config> & { typePrefix: Type };

/** An asynchronous operation of this store. Requests never fail, so it ends fulfilled with the reply. */
export const createAppAsyncThunk = createAsyncThunk as unknown as CreateOperation;

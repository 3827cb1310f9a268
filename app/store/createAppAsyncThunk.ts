import { createAsyncThunk } from '@reduxjs/toolkit';
import type { AppDispatch, RootState } from './RootState';

/** An asynchronous operation of this store. Requests never fail, so it ends fulfilled with the reply. */
export const createAppAsyncThunk = createAsyncThunk.withTypes<{ state: RootState; dispatch: AppDispatch }>();

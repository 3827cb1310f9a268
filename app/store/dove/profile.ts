import { DoveApi } from '@/services/api/DoveApi';
import { inTurn } from '@/services/http/afterChanges';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

/** Care, clothes and rewards change the mascot's record: one that was asked for before would undo them. */
export const mascot = inTurn();

export const thunkGetDoveUser = createAppAsyncThunk('dove/thunkGetDoveUser', () =>
  mascot.reading(DoveApi.getUser),
);

import { QozStarApi } from '@/services/api/QozStarApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

export const thunkGetRewards = createAppAsyncThunk('thunkGetRewards', () => QozStarApi.getRewards());

/** Pays for a package with stars. */
export const thunkExchangeQozstar = createAppAsyncThunk(
  'thunkExchangeQozstar',
  (wanted: { package: string }) => QozStarApi.exchangeQozStar(wanted),
);

export const thunkGetQozStarTransactions = createAppAsyncThunk(
  'thunkGetQozStarTransactions',
  ({ from, to }: { from?: string; to?: string }) => QozStarApi.getQozStarTransactions(from, to),
);

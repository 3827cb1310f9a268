import { DoveApi } from '@/services/DoveApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

export const thunkGetDoveUser = createAppAsyncThunk('dove/thunkGetDoveUser', () => DoveApi.getUser());

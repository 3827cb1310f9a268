import { DoveApi } from '@/services/api/DoveApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

export const thunkGetDoveUser = createAppAsyncThunk('dove/thunkGetDoveUser', () => DoveApi.getUser());

import { NctApi } from '@/services/api/NctApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

export const thunkGetNct = createAppAsyncThunk('nct/thunkGetNct', () => NctApi.getPlayListV2());

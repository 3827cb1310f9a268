import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

/** Loads the loyalty profile: the Zorbit balance, the level, the mood check-ins. */
export const loadProfile = createAppAsyncThunk('loyalty/loadProfile', () => LoyaltyApi.getProfile());

import { createSlice } from '@reduxjs/toolkit';
import type { ServerValue } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { isValidNumber } from '@/utils/isValidNumber';
import { loadProfile } from '@/store/loyalty/loadProfile';

export interface QozStarState {
  qozstar: ServerValue;
  qozstarTransactions: ServerValue[];
  rewards: ServerValue[];
  validDates: ServerValue[];
  expiringDate: string | null;
  expiringStars: number;
}

const initialState: QozStarState = {
  qozstar: {},
  qozstarTransactions: [],
  rewards: [],
  validDates: [],
  expiringDate: null,
  expiringStars: 0,
};

/** The user's stars. The loyalty profile brings them along. */
export const QozStarSlice = createSlice({
  name: 'slice/QozStarSlice',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder.addCase(loadProfile.fulfilled, (state, { payload }) => {
      if (!isSuccess(payload)) return;
      const { basicProfile, expiringStars, expiringDate } = payload;
      if (basicProfile?.qozstar) state.qozstar = basicProfile.qozstar;
      if (Array.isArray(basicProfile?.qozstarTransactions)) {
        state.qozstarTransactions = basicProfile.qozstarTransactions;
      }
      if (isValidNumber(expiringStars)) state.expiringStars = Number(expiringStars);
      if (expiringDate) state.expiringDate = expiringDate;
    }),
});

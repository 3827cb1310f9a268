import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import type { thunkGetUsageDetail } from '@/store/transaction/operations';
import { isRefusal } from '@/store/transaction/TransactionSlice';
import { vietnamNow } from '@/utils/vietnamTime';

export type OtpPurpose = 'autopay' | 'charge' | 'payment' | 'updateinfo' | 'fingerprint' | 'faceid';

/** One-time-code tokens by purpose, and when each was stored. */
export type OtpState = Partial<Record<OtpPurpose, string | null>> & {
  expiration: Partial<Record<OtpPurpose, string>>;
};

const initialState: OtpState = { expiration: {} };

export const otpLifetimes: Lifetimes<OtpState> = {
  autopay: 'untilLogout, unstored',
  charge: 'untilLogout, unstored',
  payment: 'untilLogout, unstored',
  updateinfo: 'untilLogout, unstored',
  fingerprint: 'untilLogout, unstored',
  faceid: 'untilLogout, unstored',
  expiration: 'untilLogout, unstored',
};

export const OtpSlice = createSlice({
  name: 'otp',
  initialState,
  reducers: {
    updateOtpToken(state, { payload }: PayloadAction<Partial<Record<OtpPurpose, string>>>) {
      const { expiration, ...held } = state;
      const store = (purpose: string, token: string) => {
        state[purpose as OtpPurpose] = token;
        expiration[purpose as OtpPurpose] = vietnamNow();
      };
      for (const [purpose, token] of Object.entries(payload)) store(purpose, token);
      // Who proves to be the phone's owner may do everything else that asks for a code.
      const owner = payload.faceid || payload.fingerprint;
      if (owner) for (const purpose of Object.keys({ ...held, ...payload })) store(purpose, owner);
    },
  },
  extraReducers: (builder) => {
    // A token that the server refuses opens nothing any more: the next try asks for a new code.
    replies(builder)<typeof thunkGetUsageDetail>('transaction/get-usage-detail', () => {}, {
      failed: (state, reply, { tokenOtp }) => {
        if (tokenOtp && tokenOtp === state.charge && isRefusal(reply)) state.charge = null;
      },
    });
    // From then on every purpose is known, so that a code of the phone's owner stands for all of them.
    builder.addCase('slice/AccountSlice/logout', () => ({
      autopay: null,
      charge: null,
      payment: null,
      updateinfo: null,
      fingerprint: null,
      faceid: null,
      expiration: {},
    }));
  },
});

export const { updateOtpToken } = OtpSlice.actions;

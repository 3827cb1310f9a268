/*
 * Stores one-time-code tokens, one for each purpose, and stamps each with the local time at which
 * it came in. A new token replaces the last one for its purpose.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { localNow } from './now';

export type OtpPurpose = 'autopay' | 'charge' | 'payment' | 'updateinfo' | 'fingerprint' | 'faceid';

/** One-time-code tokens by purpose, and when each was stored. */
export type OtpState = Partial<Record<OtpPurpose, string | null>> & {
  expiration: Partial<Record<OtpPurpose, string>>;
};

const initialState: OtpState = { expiration: {} };

export const OtpSlice = createSlice({
  name: 'otp',
  initialState,
  reducers: {
    updateOtpToken(state, { payload }: PayloadAction<Partial<Record<OtpPurpose, string>>>) {
      for (const [purpose, token] of Object.entries(payload) as [OtpPurpose, string][]) {
        state[purpose] = token;
        // Written together with the token, so the time belongs to the token now stored. Purposes
        // absent from the payload keep both.
        state.expiration[purpose] = localNow();
      }
    },
  },
});

export const { updateOtpToken } = OtpSlice.actions;

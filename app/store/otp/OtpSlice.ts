import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { localNow } from '@/store/now';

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
      const { expiration, ...held } = state;
      const store = (purpose: string, token: string) => {
        state[purpose as OtpPurpose] = token;
        expiration[purpose as OtpPurpose] = localNow();
      };
      for (const [purpose, token] of Object.entries(payload)) store(purpose, token);
      // Who proves to be the phone's owner may do everything else that asks for a code.
      const owner = payload.faceid || payload.fingerprint;
      if (owner) for (const purpose of Object.keys({ ...held, ...payload })) store(purpose, owner);
    },
  },
});

export const { updateOtpToken } = OtpSlice.actions;

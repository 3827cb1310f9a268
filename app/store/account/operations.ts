import { randomId } from '@/platform/randomId';
import { AccountApi, type SubscriberProfile } from '@/services/api/AccountApi';
import { AuthApi } from '@/services/api/AuthApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { whileBusy } from '@/services/whileBusy';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

/** Registers this phone's public key, so that a face or a finger can log in. */
export const setupBiometric = createAppAsyncThunk(
  'account/setupBiometric',
  ({ publickey, status, otp }: { publickey: string; status: number; otp: string }, { getState }) => {
    const { userId, phone } = getState().account.userInfo;
    const number = phone?.[0]?.phone;
    if (!number) throw new Error('No phone number to enrol');
    return whileBusy(() =>
      AuthApi.updateStatusBiometrics(publickey, status, otp, {
        userid: userId,
        phone: number,
        uuid: randomId(),
      }),
    );
  },
);

/** The subscriber record of the number. */
export const loadSubscriberInfo = createAppAsyncThunk('account/subscriber-info', () =>
  AccountApi.getSubscriberInfo(),
);

export const initPackages = createAppAsyncThunk('initPackages', () => AccountApi.getRegisteredPackages());
/** The same load for callers that don't wait for it. */
export const initAccount = createAppAsyncThunk('initAccount', (_: void, { dispatch }) => {
  void dispatch(initPackages());
  return null;
});

const balanceOf = ({ data }: ApiResponse<SubscriberProfile[]>): number => {
  const balance = Array.isArray(data) ? data[0]?.balance : undefined;
  return balance === undefined ? NaN : Number(balance);
};

export const thunkGetProfile = createAppAsyncThunk(
  'account/get-profile',
  async (forceUpdate: boolean | void) => {
    const reply = await AccountApi.getProfile(Boolean(forceUpdate));
    const balance = balanceOf(reply);
    if (balance >= 0) recordCTEvent('Balance Updated', { 'new amount': balance });
    return reply;
  },
);

export interface SocialLogin {
  gafId: string;
  gafToken: string;
  gafFullname: string;
  gafEmail: string;
  type: string;
}

/** Exchanges a provider's token for a login of ours. */
export const thunkLoginGAF = createAppAsyncThunk(
  'account/loginGAF',
  ({ gafId, gafToken, gafFullname, gafEmail, type }: SocialLogin) =>
    whileBusy(() => AccountApi.loginGAF(gafId, gafToken, gafFullname, gafEmail, type)),
);

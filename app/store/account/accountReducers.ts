import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { GlobalSettings } from '@/constants/GlobalSettings';
import type { SocialSession } from '@/services/api/AccountApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { replies } from '@/store/replies';
import type { AccountState } from './AccountSlice';
import type { initPackages, setupBiometric, SocialLogin, thunkGetProfile, thunkLoginGAF } from './operations';

/** The number of the account must be confirmed by a code before there is a session. */
export const CONFIRM_NUMBER = 24;

/** Takes over a social login: the store and the settings change together. */
function enter(
  state: AccountState,
  reply: ApiResponse<unknown, SocialSession>,
  { gafId, type }: SocialLogin,
) {
  const { user } = reply;
  if (reply.errors?.length || reply.status === 'error' || !user || Number(reply.code) === CONFIRM_NUMBER)
    return;
  const apiSecret = reply.apisecret || user.gafProfile?.token || '';
  const kind = user.type || user.gafProfile?.type || 'VELKOR';
  const name = user.name || user.nickname || user.fullname;
  const phone = reply.phone || user.phone;

  Object.assign(GlobalSettings, { ApiSecret: apiSecret, gafType: kind, UserId: user.id, phone });
  state.gafType = kind;
  state.userInfo = {
    ...user,
    userId: user.id,
    apiSecret,
    refreshKey: user.refreshKey || user.refreshToken,
    gafId,
    gafType: type,
    name,
    phone: typeof user.phone === 'string' ? [{ isPrimary: 1, name, phone: user.phone, type: 1 }] : user.phone,
  };
  if (typeof phone === 'string') state.currentPhone = phone;
  if (user.gafProfile) state.profile = [user.gafProfile, ...state.profile.slice(1)];
}

export function accountReducers(builder: ActionReducerMapBuilder<AccountState>) {
  const on = replies(builder);

  on<typeof setupBiometric>('account/setupBiometric', (state, { data }) => {
    const id = data?.biometric_id;
    if (!id) return;
    GlobalSettings.BiometricsId = id;
    state.biometricId = id;
    state.biometricPhone = state.userInfo.phone?.[0]?.phone ?? null;
  });
  on<typeof initPackages>('initPackages', (state, { data }) => {
    if (Array.isArray(data?.package)) state.registeredPackages = data.package;
  });
  on<typeof thunkGetProfile>('account/get-profile', (state, { data }) => {
    if (Array.isArray(data)) state.profile = data;
  });
  builder.addCase('account/loginGAF/fulfilled', (state, action) => {
    const { payload, meta } = action as ReturnType<typeof thunkLoginGAF.fulfilled>;
    enter(state, payload, meta.arg);
  });
}

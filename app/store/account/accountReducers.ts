import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { GlobalSettings } from '@/constants/GlobalSettings';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import type { AccountState } from './AccountSlice';
import { initPackages, setupBiometric, thunkGetProfile, thunkLoginGAF, type SocialLogin } from './operations';

/** The number of the account must be confirmed by a code before there is a session. */
export const CONFIRM_NUMBER = 24;

/** Takes over a social login: the store and the settings change together. */
function enter(state: AccountState, reply: ApiResponse, { gafId, type }: SocialLogin) {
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

export const accountReducers = (builder: ActionReducerMapBuilder<AccountState>) =>
  builder
    .addCase(setupBiometric.fulfilled, (state, { payload }) => {
      const id = payload.data?.biometric_id;
      if (!isSuccess(payload) || !id) return;
      GlobalSettings.BiometricsId = id;
      state.biometricId = id;
      state.biometricPhone = state.userInfo.phone?.[0]?.phone ?? null;
    })
    .addCase(initPackages.fulfilled, (state, { payload }) => {
      const packages = payload.data?.package;
      if (isSuccess(payload) && Array.isArray(packages)) state.registeredPackages = packages;
    })
    .addCase(thunkGetProfile.fulfilled, (state, { payload }) => {
      if (isSuccess(payload) && Array.isArray(payload.data)) state.profile = payload.data;
    })
    .addCase(thunkLoginGAF.fulfilled, (state, { payload, meta }) => enter(state, payload, meta.arg));

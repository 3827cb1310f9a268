import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import type { SocialSession } from '@/services/api/AccountApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { rowsOf } from '@/services/http/rowsOf';
import { replies } from '@/store/replies';
import { personName } from '@/utils/personName';
import { readableText } from '@/utils/readableText';
import type { AccountState, UserInfo, UserPhone } from './AccountSlice';
import type {
  initPackages,
  loadSubscriberInfo,
  setupBiometric,
  SocialLogin,
  thunkGetProfile,
  thunkLoginGAF,
} from './operations';

/** The number of the account must be confirmed by a code before there is a session. */
export const CONFIRM_NUMBER = 24;

const TEXTS = ['name', 'nickname', 'fullname', 'username', 'avatar', 'zodiac'] as const;

export function enterSession(state: AccountState, user: UserInfo) {
  state.userInfo = { ...state.userInfo, ...user };
  // A new login is the last one.
  if (user.apiSecret) state.isElsewhere = false;
  for (const key of TEXTS) if (user[key]) state.userInfo[key] = readableText(user[key]);
  if ('phone' in user) {
    const numbers = rowsOf<UserPhone>(user.phone, 'phone');
    state.userInfo.phone = numbers.map((one) => ({ ...one, phone: String(one.phone) }));
  }
  if (user.gafType) state.gafType = user.gafType;
}

/** A social login answers in a form of its own, with its secrets under other names. */
function enterSocial(
  state: AccountState,
  reply: ApiResponse<unknown, SocialSession>,
  { gafId, type }: SocialLogin,
) {
  const { user } = reply;
  if (reply.errors?.length || reply.status === 'error' || !user || Number(reply.code) === CONFIRM_NUMBER)
    return;
  // The profile outlives the login, so the token must not go with it.
  const { token, ...profile } = user.gafProfile ?? {};
  const apiSecret = reply.apisecret || token;
  if (!apiSecret) return;
  const name = personName(user.name, user.nickname, user.fullname);
  const phone = reply.phone || user.phone;
  // Some replies name the number beside the user only.
  const own = user.phone?.length ? user.phone : reply.phone;

  enterSession(state, {
    ...user,
    userId: user.id,
    apiSecret,
    refreshKey: user.refreshKey || user.refreshToken,
    gafId,
    gafType: type,
    name,
    phone: typeof own === 'string' ? [{ isPrimary: 1, name, phone: own, type: 1 }] : own,
  });
  state.gafType = user.type || profile.type || 'VELKOR';
  if (typeof phone === 'string') state.currentPhone = phone;
  if (user.gafProfile) state.profile = [profile, ...(state.profile ?? []).slice(1)];
}

export function accountReducers(builder: ActionReducerMapBuilder<AccountState>) {
  const on = replies(builder);

  on<typeof setupBiometric>('account/setupBiometric', (state, { data }) => {
    const id = data?.biometric_id;
    if (!id) return;
    state.biometricId = id;
    state.biometricPhone = state.userInfo.phone?.[0]?.phone ?? null;
  });
  on<typeof initPackages>('initPackages', (state, { data }) => {
    if (Array.isArray(data?.package)) state.registeredPackages = rowsOf(data.package);
  });
  on<typeof loadSubscriberInfo>('account/subscriber-info', (state, { data }) => {
    if (!data) return;
    const { userInfo } = state;
    userInfo.subscriberInfo = data;
    // A damaged storage may have lost them.
    userInfo.name ||= data.name;
    if (!userInfo.phone?.length && data.phone) userInfo.phone = [{ phone: data.phone }];
  });
  on<typeof thunkGetProfile>('account/get-profile', (state, { data }) => {
    if (Array.isArray(data)) state.profile = rowsOf(data);
  });
  builder.addCase('account/loginGAF/fulfilled', (state, action) => {
    const { payload, meta } = action as ReturnType<typeof thunkLoginGAF.fulfilled>;
    enterSocial(state, payload, meta.arg);
  });
}

import type { ActionReducerMapBuilder, PayloadAction } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import type { DoveState } from '../DoveSlice';
import type * as operations from '../socialOperations';
import { noReferral, type S2SReward, type S2SProfile } from '../socialRecords';

export interface ReferralState {
  s2sProfile?: S2SProfile;
  s2sRewards?: S2SReward[];
  s2sHistories: never[];
  showDownloadRefScreen: boolean;
}

const start: ReferralState = {
  s2sHistories: [],
  showDownloadRefScreen: false,
};

/** Friends who are brought here, and what that earns. */
export const referral = {
  state: start,
  lifetimes: {
    s2sProfile: 'untilLogout, served record',
    s2sRewards: 'always, served list',
    s2sHistories: 'untilLogout',
    showDownloadRefScreen: 'always',
  } satisfies Lifetimes<ReferralState>,
  reducers: {
    setShowDownloadRefScreen(state: ReferralState, { payload }: PayloadAction<unknown>) {
      state.showDownloadRefScreen = Boolean(payload);
    },
  },
  replies(builder: ActionReducerMapBuilder<DoveState>) {
    const on = replies(builder);

    on<typeof operations.thunkGetS2SProfile>('dove/thunkGetS2SProfile', (state, { data }) => {
      if (data) state.s2sProfile = data;
    });
    on<typeof operations.thunkGetS2SRewards>('dove/thunkGetS2SRewards', (state, { data }) => {
      state.s2sRewards = rowsOf<S2SReward>(data, 'type');
    });
    on<typeof operations.thunkUpdateS2SRef>('dove/thunkUpdateS2SRef', (state, { data }) => {
      if (data) state.s2sProfile = data;
    });
    on<typeof operations.thunkUpdateS2SDownloadRef>('dove/thunkUpdateS2SDownloadRef', (state, { data }) => {
      const { s2sDownloadRefId, referer } = data ?? {};
      // Without a profile so far, all but the code is known.
      state.s2sProfile = { ...noReferral(), ...state.s2sProfile, s2sDownloadRefId, referer };
    });
  },
};

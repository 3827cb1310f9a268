import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ServerValue } from '@/services/http/ApiResponse';
import type { EkycLocalFiles, EkycOcrInfo } from './ActivationSubscriberSlice';
import type { Lifetimes } from '@/store/lifetimes';

/** The identity check of the account update; it never outlives a run of the app. */
export interface EKYCState {
  localFile: EkycLocalFiles;
  ekycInfo: EkycOcrInfo;
  serverFile: ServerValue;
  signature: string | null;
  signatureUrl: string | null;
}

const initialState: EKYCState = {
  localFile: {},
  ekycInfo: {},
  serverFile: {},
  signature: null,
  signatureUrl: null,
};

const set =
  <K extends keyof EKYCState>(key: K) =>
  (state: EKYCState, { payload }: PayloadAction<EKYCState[K]>) => {
    state[key] = payload;
  };
const merge =
  (key: 'localFile' | 'serverFile' | 'ekycInfo') =>
  (state: EKYCState, { payload }: PayloadAction<object>) => {
    state[key] = { ...state[key], ...payload };
  };

export const eKYCLifetimes: Lifetimes<EKYCState> = {
  localFile: 'untilOtherUser, unstored',
  ekycInfo: 'untilOtherUser, unstored',
  serverFile: 'untilOtherUser, unstored',
  signature: 'untilOtherUser, unstored',
  signatureUrl: 'untilOtherUser, unstored',
};

export const EKYCSlice = createSlice({
  name: 'slice/eKYCSlice',
  initialState,
  reducers: {
    updateLocalFile: merge('localFile'),
    updateServerFile: merge('serverFile'),
    setLocalFile: set('localFile'),
    setServerFile: set('serverFile'),
    setEkycInfo: set('ekycInfo'),
    updateEkycInfo: merge('ekycInfo'),
    setSignature: set('signature'),
    setSignatureUrl: set('signatureUrl'),
  },
});

export const eKYCActions = EKYCSlice.actions;

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { generateId } from '@/utils/generateId';
import { beginsRun, type EkycLocalFiles, type EkycOcrInfo } from './ActivationSubscriberSlice';
import type { ServerFiles } from './pictureCheck';
import type { Lifetimes } from '@/store/lifetimes';

/** The identity check of the account update; it never outlives a run of the app. */
export interface EKYCState {
  localFile: EkycLocalFiles;
  ekycInfo: EkycOcrInfo;
  serverFile: ServerFiles;
  ekycRun?: string;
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

/** A card, a face and a signature are for nobody to see who picks the phone up after a logout. */
export const eKYCLifetimes: Lifetimes<EKYCState> = {
  localFile: 'untilLogout, unstored',
  ekycInfo: 'untilLogout, unstored',
  serverFile: 'untilLogout, unstored',
  ekycRun: 'untilLogout, unstored',
  signature: 'untilLogout, unstored',
  signatureUrl: 'untilLogout, unstored',
};

export const EKYCSlice = createSlice({
  name: 'slice/eKYCSlice',
  initialState,
  reducers: {
    updateLocalFile: merge('localFile'),
    updateServerFile: merge('serverFile'),
    setLocalFile: set('localFile'),
    setServerFile: set('serverFile'),
    setEkycInfo: {
      prepare: (info: EkycOcrInfo) => ({ payload: info, meta: { run: generateId(8) } }),
      reducer(state, { payload, meta }: PayloadAction<EkycOcrInfo, string, { run: string }>) {
        state.ekycInfo = payload;
        // Pictures without results would only wait for answers that never come.
        if (beginsRun(payload)) Object.assign(state, { localFile: {}, serverFile: {}, ekycRun: meta.run });
      },
    },
    updateEkycInfo: merge('ekycInfo'),
    setSignature: set('signature'),
    setSignatureUrl: set('signatureUrl'),
  },
});

import { AccountApi } from '@/services/api/AccountApi';
import { CommonApi } from '@/services/api/CommonApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import { EKYCSlice } from './eKYCSlice';
import { identityCheck, type Pictures } from './identityCheck';

const { updateServerFile, updateEkycInfo } = EKYCSlice.actions;
const { readCard, matchFace } = identityCheck({
  read: ({ eKYC }) => eKYC,
  updateServerFile,
  updateEkycInfo,
});

/** Pictures for another SIM card go where the activation keeps its own, those of the account to the account. */
const ESIM_EXCHANGE = 1;
const upload =
  ({ files, type }: Pictures) =>
  () =>
    type === ESIM_EXCHANGE
      ? CommonApi.uploadFiles(files, type, undefined, true)
      : AccountApi.uploadFiles(files, undefined, true);

export const ocrCard = createAppAsyncThunk('ekyc/ocrCard', (pictures: Pictures, store) =>
  readCard(store, upload(pictures), AccountApi.ocr),
);

export const verifyFace = createAppAsyncThunk('ekyc/verifyFace', (pictures: Pictures, store) =>
  matchFace(store, upload(pictures), (front, selfie) => AccountApi.verifyFace(selfie!, front)),
);

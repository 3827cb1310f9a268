import { AccountApi, type CardInfo } from '@/services/api/AccountApi';
import { CommonApi } from '@/services/api/CommonApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { monthFirst } from '@/utils/cardDates';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import { EKYCSlice } from './eKYCSlice';
import { pictureCheck, type Pictures } from './pictureCheck';

const { updateServerFile, updateEkycInfo } = EKYCSlice.actions;
const { readCard, matchFace } = pictureCheck({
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

/** Cards bring their dates as they are printed, the form holds them month first. */
function storedDates(reply: ApiResponse<{ cmtInfo?: CardInfo }>) {
  const card = reply.data?.cmtInfo;
  if (!card || typeof card !== 'object') return reply;
  const cmtInfo = { ...card, birthday: monthFirst(card.birthday), id_date: monthFirst(card.id_date) };
  return { ...reply, data: { ...reply.data, cmtInfo } };
}

export const ocrCard = createAppAsyncThunk('ekyc/ocrCard', (pictures: Pictures, store) =>
  readCard(store, upload(pictures), async (front, back) => storedDates(await AccountApi.ocr(front, back))),
);

export const verifyFace = createAppAsyncThunk('ekyc/verifyFace', (pictures: Pictures, store) =>
  matchFace(store, upload(pictures), (front, selfie) => AccountApi.verifyFace(selfie!, front)),
);

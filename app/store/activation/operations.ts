import { CommonApi } from '@/services/api/CommonApi';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { whileBusy } from '@/services/whileBusy';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import type { RootState } from '../RootState';
import { ActivationSubscriberSlice } from './ActivationSubscriberSlice';
import { pictureCheck, type Pictures } from './pictureCheck';

interface SimCheck {
  phone: string;
  serial: string;
  orderCode?: string | null;
}

/** Whether this SIM and its number belong together and wait for their owner. */
export const checkSubscriber = createAppAsyncThunk(
  'activation/checkSubscriber',
  ({ phone, serial, orderCode }: SimCheck) =>
    whileBusy(() => SubscriberApi.checkSubscriber(serial, phone, orderCode)),
);

const { updateServerFile, updateEkycInfo } = ActivationSubscriberSlice.actions;
const { readCard, matchFace } = pictureCheck({
  read: ({ activationSubscriber }) => activationSubscriber,
  updateServerFile,
  updateEkycInfo,
});

const upload =
  ({ files, type }: Pictures) =>
  () =>
    CommonApi.uploadFiles(files, type, undefined, true);

/** What the pictures are compared for, as it was when they were taken. */
const orderOf = ({ activationSubscriber: { subscriberInfo, phone } }: RootState) =>
  [subscriberInfo?.data?.orderCode ?? null, phone] as const;

export const ocrCard = createAppAsyncThunk('activation/ocrCard', (pictures: Pictures, store) => {
  const order = orderOf(store.getState());
  return readCard(store, upload(pictures), (front, back) => SubscriberApi.ocr(front, back, ...order));
});

export const verifyFace = createAppAsyncThunk('activation/verifyFace', (pictures: Pictures, store) => {
  const order = orderOf(store.getState());
  return matchFace(store, upload(pictures), (front, selfie) =>
    SubscriberApi.verifyFace(selfie!, front, ...order),
  );
});

/** The same for the winner of a gift, who is known by the account's own number. */
interface GiftPictures extends Pictures {
  /** The gift that is being claimed. */
  ekycTransactionId: string | number;
}
const winnerOf = ({ account }: RootState) => {
  const phone = account.userInfo.phone?.[0]?.phone ?? '';
  return [phone, phone] as const;
};

export const ocrCardGiftBox = createAppAsyncThunk(
  'activation/ocrCards',
  ({ ekycTransactionId, ...pictures }: GiftPictures, store) => {
    const winner = winnerOf(store.getState());
    return readCard(store, upload(pictures), (front, back) =>
      SubscriberApi.ocrGiftBox(front, back, ...winner, ekycTransactionId),
    );
  },
);

export const verifyFaceGiftBox = createAppAsyncThunk(
  'activation/verifyFace',
  ({ ekycTransactionId, ...pictures }: GiftPictures, store) => {
    const winner = winnerOf(store.getState());
    return matchFace(store, upload(pictures), (front, selfie) =>
      SubscriberApi.verifyFaceGiftBox(selfie!, front, ...winner, ekycTransactionId),
    );
  },
);

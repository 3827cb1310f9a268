import { t } from '@/i18n/i18n';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { GiftBoxApi } from '@/services/api/GiftBoxApi';
import { isSuccess } from '@/services/http/isSuccess';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

type Id = number | string;

/** A data voucher on offer. */
export interface TeleVoucher {
  code: string;
  /** Its price in Zorbit. */
  point: number;
  note?: string;
  status?: string | number;
  assets?: {
    /** Pictures: on its own page, in the hub, and once it is bought. */
    appBanner?: string;
    appImage?: string;
    giftImage?: string;
    /** Pairs of a label and its value. */
    contents?: [label: string, value: string][];
    /** Six digits behind a hash sign. */
    baseColor?: string;
    /** What it gives, in a few words. */
    exchangeDisplay?: string;
  };
}

/** The catalogue's categories, led by the one that holds them all. */
export const loadVoucherCategory = createAppAsyncThunk('loadVoucherCategory', async () => {
  const reply = await LoyaltyApi.getVoucherCategory();
  if (!isSuccess(reply) || !Array.isArray(reply.categories)) return reply;
  return { ...reply, categories: [{ catId: null, title: t('All') }, ...reply.categories] };
});

export const loadVoucherInCategory = createAppAsyncThunk(
  'loadVoucherInCategory',
  (asked: { catId: Id | null; page: number; limit: number }) => LoyaltyApi.getGifts(asked),
);

export const loadVoucherBrands = createAppAsyncThunk('loadVoucherBrands', () => LoyaltyApi.getVoucherBrand());
export const loadMyGifts = createAppAsyncThunk('loadMyGifts', () => LoyaltyApi.getMyGifts());

export const getLoyaltyTransactions = createAppAsyncThunk(
  'getLoyaltyTransactions',
  ({ from = '', to = '' }: { from?: string; to?: string }) => LoyaltyApi.getTransactions(from, to),
);

export const thunkUpdateUsageStatus = createAppAsyncThunk(
  'thunkUpdateUsageStatus',
  ({ transactionId, usageStatus }: { transactionId: Id; usageStatus?: Id }) =>
    LoyaltyApi.updateUsedStatus(transactionId, usageStatus),
);

export const thunkGetDanhSachQua = createAppAsyncThunk(
  'thunkGetDanhSachQua',
  (asked: { page: number; limit: number } | void) =>
    GiftBoxApi.appHistory(asked?.page ?? 0, asked?.limit ?? 100),
);

export const thunkGetTeleVoucher = createAppAsyncThunk('thunkGetTeleVoucher', () =>
  LoyaltyApi.getTeleVouchers(),
);

export const thunkExchangeTeleVoucher = createAppAsyncThunk(
  'thunkExchangeTeleVoucher',
  ({ code }: TeleVoucher) => LoyaltyApi.exchangeTeleVoucher(code),
);

export const thunkGetMyTeleVouchers = createAppAsyncThunk('thunkGetMyTeleVouchers', () =>
  LoyaltyApi.myTeleVouchers(),
);

export const thunkActivateTeleTran = createAppAsyncThunk(
  'thunkActivateTeleTran',
  ({ tranId, phone }: { tranId: Id; phone: string }) => LoyaltyApi.activateTeleTran(tranId, phone),
);

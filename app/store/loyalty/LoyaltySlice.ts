import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { loadProfile } from './loadProfile';
import * as operations from './operations';
import type { TeleVoucher } from './operations';
import { rowsOf } from '@/services/http/rowsOf';
import { replies } from '@/store/replies';
import { withPage } from '@/store/withPage';
import type { AddressSelection } from '@/services/places';
import type { Lifetimes } from '@/store/lifetimes';
import { wholeAmount } from '@/utils/wholeAmount';

export interface LoyaltyLevel {
  levelId: number;
  name: string;
  fromPoint: number;
  toPoint: number;
  description: string;
  richDescription: string | null;
}

/** Where a gift can be used. */
export interface GiftOffice {
  address?: string;
  address_en?: string;
  /** What a map service knows of it, as JSON text. */
  geo?: string;
  latitude?: number;
  longitude?: number;
}

/** A gift of the catalogue. */
export interface LoyaltyGift {
  giftId: number | string;
  catId?: number | string;
  brandId?: number | string;
  title?: string;
  /** Its value in đồng, and what one costs in Zorbit. */
  price?: number;
  point?: number;
  views?: number;
  /** How many are left; `stock` is set while the gift can be exchanged. */
  quantity?: number;
  stock?: number | boolean;
  category?: { title: string };
  expireDuration?: string;
  brand?: { title: string; image?: string; banner?: string };
  brandImage?: string;
  image?: string;
  images?: Record<string, string>;
  /** Description and conditions as HTML. */
  content?: string;
  note?: string;
  offices?: GiftOffice[];
  /** 9 is delivered to the user's address. */
  type?: number;
}

/** One voucher of an exchange. */
export interface ExchangedVoucherItem {
  cart_detail_id: number | string;
  code?: string;
  code_image?: string;
  code_display_type?: number | string;
  serial?: string;
  pin?: string;
  /** Day before which it is to be used, "DD/MM/YYYY". */
  expired?: string;
  type?: number;
  ttaddress?: string;
  estimateDelivery?: string;
  delivery_note?: string;
}

/** One exchange of Zorbit for a partner's vouchers. */
export interface PartnerVoucherTransaction {
  transactionId: number | string;
  cartId: number | string;
  /** What the user marked: 1 used, 0 not used. */
  usageStatus?: number | string;
  /** `{id, deliveryCode}` for each voucher; may be JSON text. */
  itemStates?: unknown;
  gift?: Partial<LoyaltyGift> & { brandName?: string };
  giftId?: number | string;
  gifts?: ExchangedVoucherItem[];
}

/** The event that a ticket is for. */
export interface TicketGift extends Omit<Partial<LoyaltyGift>, 'stock'> {
  /** How a ticket that is checked in is shown. */
  codeDisplay?: 'QRCODE' | 'ENCRYPTED_URL' | (string & {});
  /** Marks a ticket for the best places. */
  giftCode?: string;
  /** Tickets that are left. */
  stock?: number;
  /** `expire`: until when to check in, "HHmm - DD/MM/YYYY". */
  info?: { content?: string; date?: string; address?: string; expire?: string; note?: string };
}

/** A ticket for an event. */
export interface TicketTransaction {
  transactionId: number | string;
  /** 1 once checked in. */
  status: number;
  /** The ticket's code, or the encrypted address of its page. */
  code?: string;
  gift?: TicketGift;
}

/** A data voucher that the user holds. */
export interface TeleGift {
  teleVoucherTranId: number | string;
  code: string;
  status?: string;
  expireAt?: string;
  targetPhone?: string;
}

export interface VoucherPage {
  page: number;
  limit: number;
  total: number;
  gifts: LoyaltyGift[];
  loadingState: 'idle' | 'loading';
}

export interface LoyaltyState {
  /** `point` is the Zorbit balance, `lifetimePoint` all that was ever earned. */
  myLoyalty: { point: number; lifetimePoint?: number } | null;
  currentLevel: LoyaltyLevel | null;
  expiringPoint?: number;
  expiringDate?: string;
  loyaltyLevels: LoyaltyLevel[];
  loyaltyTransactions?: unknown[];
  /** Mood check-ins: "Happy", "Sad", "Angry" or "Duroz" with their times. */
  checkinStatuses?: { referenceId: string; time: string }[];
  voucherCategories?: { catId: number | null; title: string }[];
  voucherDicts: Record<string, VoucherPage>;
  voucherBrands?: unknown[];
  shippingInfo: { [K in keyof AddressSelection]: AddressSelection[K] | null };
  myGifts?: PartnerVoucherTransaction[];
  velkorTransactions?: TicketTransaction[];
  /** Gifts from gift boxes. */
  danhSachQua?: GiftBoxTransaction[];
  /** Data vouchers on offer, and those that the user holds. */
  teleVouchers?: TeleVoucher[];
  teleGifts?: TeleGift[];
}

const BIGGEST = 1_000_000_000;
const levels: [name: string, from: number][] = [
  ['Qoz Baby', 0],
  ['Qoz Toddler', 1000],
  ['Qoz Kidz', 2000],
  ['Qoz Teenager', 8000],
  ['Qoz Adult', 18000],
  ['Big Qoz', 50000],
];

/** Holds until the server's own list arrives, and whenever that can't be had. */
const builtInLevels = levels.map(([name, fromPoint], i): LoyaltyLevel => {
  const next = levels[i + 1]?.[1];
  const range = next ? `từ ${fromPoint} đến ${next - 1}` : `từ ${fromPoint}`;
  return {
    levelId: i + 1,
    name,
    fromPoint,
    toPoint: next ? next - 1 : BIGGEST,
    description: `Cấp độ dành cho cư dân có ${range} Zorbit.`,
    richDescription: next ? null : 'Cấp độ cao nhất',
  };
});

export const initialState: LoyaltyState = {
  myLoyalty: null,
  currentLevel: null,
  loyaltyLevels: builtInLevels,
  voucherDicts: {},
  shippingInfo: { district: null, province: null, ward: null, specificAddress: null },
};

const same = (a: unknown, b: unknown) => String(a) === String(b);

/** The catalogue's pages of one category; null stands for all categories. */
const pageOf = ({ voucherDicts }: LoyaltyState, catId: number | string | null) =>
  (voucherDicts[String(catId)] ??= { page: 0, limit: 0, total: 0, gifts: [], loadingState: 'idle' });

export const loyaltyLifetimes: Lifetimes<LoyaltyState> = {
  myLoyalty: 'untilLogout',
  currentLevel: 'untilLogout',
  expiringPoint: 'untilOtherUser, served number',
  expiringDate: 'untilOtherUser',
  loyaltyLevels: 'always',
  loyaltyTransactions: 'untilLogout, served list',
  checkinStatuses: 'untilLogout, served list',
  voucherCategories: 'always, served list',
  voucherDicts: 'always',
  voucherBrands: 'always, served list',
  shippingInfo: 'untilOtherUser',
  myGifts: 'untilLogout, served list',
  velkorTransactions: 'untilLogout, served list',
  danhSachQua: 'untilLogout, unstored, served list',
  teleVouchers: 'always, served list',
  teleGifts: 'untilLogout, served list',
};

export const LoyaltySlice = createSlice({
  name: 'slice/LoyaltySlice',
  initialState,
  reducers: {
    updateState: (state, { payload }: PayloadAction<Partial<LoyaltyState>>) =>
      void Object.assign(state, payload),
    updateGiftDetail(
      state,
      { payload }: PayloadAction<{ catId: number | string; giftId: number | string; data: object }>,
    ) {
      const gifts = state.voucherDicts[payload.catId]?.gifts ?? [];
      const gift = gifts.find(({ giftId }) => same(giftId, payload.giftId));
      if (gift) Object.assign(gift, payload.data);
    },
  },
  extraReducers: (builder) => {
    const on = replies(builder);

    on<typeof loadProfile>('loyalty/loadProfile', (state, reply) => {
      const { basicProfile, expiringPoint, expiringDate, curentLevel, checkinStatuses } = reply;
      Object.assign(state, {
        myLoyalty: basicProfile?.loyalty ?? null,
        expiringPoint,
        expiringDate,
        currentLevel: curentLevel ?? null,
        checkinStatuses: rowsOf(checkinStatuses),
      });
    });
    on<typeof operations.loadVoucherCategory>('loadVoucherCategory', (state, { categories }) => {
      if (categories) state.voucherCategories = rowsOf(categories, 'title');
    });
    on<typeof operations.loadVoucherInCategory>(
      'loadVoucherInCategory',
      (state, reply, { catId, page, limit }) => {
        const held = pageOf(state, catId);
        const gifts = rowsOf<LoyaltyGift>(reply.gifts, 'giftId');
        const now = withPage({ rows: held.gifts, page: held.page }, { rows: gifts, page }, 'giftId');
        Object.assign(held, { total: reply.total, limit, gifts: now.rows, page: now.page });
      },
      { loading: (state, { catId }) => pageOf(state, catId) },
    );
    on<typeof operations.loadVoucherBrands>('loadVoucherBrands', (state, { brands }) => {
      if (brands) state.voucherBrands = rowsOf(brands);
    });
    on<typeof operations.loadMyGifts>('loadMyGifts', (state, { transactions, velkorTransactions }) => {
      if (transactions)
        state.myGifts = rowsOf<PartnerVoucherTransaction>(transactions, 'transactionId', { gifts: [] });
      state.velkorTransactions = rowsOf<TicketTransaction>(velkorTransactions, 'transactionId');
    });
    on<typeof operations.getLoyaltyTransactions>('getLoyaltyTransactions', (state, { transactions }) => {
      if (transactions) state.loyaltyTransactions = rowsOf(transactions);
    });
    on<typeof operations.thunkUpdateUsageStatus>('thunkUpdateUsageStatus', (state, _, asked) => {
      const gift = state.myGifts?.find((one) => same(one.transactionId, asked.transactionId));
      if (gift) gift.usageStatus = asked.usageStatus;
    });
    on<typeof operations.thunkGetDanhSachQua>('thunkGetDanhSachQua', (state, { history }) => {
      state.danhSachQua = rowsOf(history);
    });
    on<typeof operations.thunkGetTeleVoucher>('thunkGetTeleVoucher', (state, { teleVouchers }) => {
      state.teleVouchers = rowsOf<TeleVoucher>(teleVouchers, 'code');
    });
    on<typeof operations.thunkExchangeTeleVoucher>(
      'thunkExchangeTeleVoucher',
      (state, { transaction }, { point }) => {
        if (transaction) state.teleGifts = [...(state.teleGifts ?? []), transaction];
        // Shown at once; the next profile brings the server's own balance.
        if (state.myLoyalty) state.myLoyalty.point -= wholeAmount(point) || 0;
      },
    );
    on<typeof operations.thunkGetMyTeleVouchers>('thunkGetMyTeleVouchers', (state, { transactions }) => {
      state.teleGifts = rowsOf<TeleGift>(transactions, 'teleVoucherTranId');
    });
    const activated = (state: LoyaltyState, tranId: unknown) =>
      state.teleGifts?.find(({ teleVoucherTranId }) => same(teleVoucherTranId, tranId));
    on<typeof operations.thunkActivateTeleTran>(
      'thunkActivateTeleTran',
      (state, _, { tranId }) => {
        const gift = activated(state, tranId);
        if (gift) gift.status = 'USED';
      },
      {
        after: (state, { tranId, phone }) => {
          const gift = activated(state, tranId);
          if (gift) gift.targetPhone = phone;
        },
      },
    );
  },
});

export const LoyaltyAction = { ...LoyaltySlice.actions, ...operations, loadProfile };

/*
 * Holds what the app knows of the user's loyalty programme: points, levels, gifts, vouchers and
 * the delivery address. The state starts with a built-in list of levels, computed once from a
 * short table of names and thresholds. Vouchers are kept in pages by category, and
 * `updateGiftDetail` finds a gift through its category to add details to it. Everything else is
 * written through `updateState`.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ServerValue } from '@/services/ApiResponse';
import type { Place } from './SubscriberSlice';

/**
 * Both ends belong to the level: the built-in second one runs from 1000 to 1999.
 */
export interface LoyaltyLevel {
  levelId: number;
  name: string;
  fromPoint: number;
  toPoint: number;
  description: string;
  richDescription: string | null;
}

export interface LoyaltyGift {
  giftId: number | string;
  [field: string]: ServerValue;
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
  myLoyalty: { point: number; lifetimePoint?: number; [field: string]: ServerValue } | null;
  currentLevel: LoyaltyLevel | null;
  expiringPoint?: number;
  expiringDate?: string;
  loyaltyLevels: LoyaltyLevel[];
  loyaltyTransactions: ServerValue[];
  /** Mood check-ins: "Happy", "Sad", "Angry" or "Duroz" with their times. */
  checkinStatuses: { referenceId: string; time: string }[];
  voucherCategories: { catId: number | null; title: string }[];
  /**
   * Keyed by category id, which as an object key is a string even when the id is a number.
   */
  voucherDicts: Record<string, VoucherPage>;
  voucherBrands: ServerValue[];
  shippingInfo: {
    district: Place | null;
    province: Place | null;
    ward: Place | null;
    specificAddress: string | null;
  };
  myGifts: ServerValue[];
  velkorTransactions?: ServerValue[];
  /** Gifts from gift boxes. */
  danhSachQua: ServerValue[];
  teleVouchers: ServerValue[];
  teleGifts: ServerValue[];
}

/**
 * Upper end of the highest level, which has no next one to end it.
 */
const BIGGEST = 1_000_000_000;
/**
 * Must stay in rising order, because each level ends one point below the start of the next.
 */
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
  // Undefined for the last level only. "Qoz Kidz" is at i = 2, so it gets level id 3 and, with
  // 8000 as the next start, runs from 2000 to 7999.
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
  loyaltyTransactions: [],
  checkinStatuses: [],
  voucherCategories: [],
  voucherDicts: {},
  voucherBrands: [],
  shippingInfo: { district: null, province: null, ward: null, specificAddress: null },
  myGifts: [],
  velkorTransactions: [],
  danhSachQua: [],
  teleVouchers: [],
  teleGifts: [],
};

export const LoyaltySlice = createSlice({
  name: 'slice/LoyaltySlice',
  initialState,
  reducers: {
    // Replaces whole fields and doesn't merge inside them: a given `voucherDicts` drops the
    // categories it doesn't contain.
    updateState: (state, { payload }: PayloadAction<Partial<LoyaltyState>>) =>
      void Object.assign(state, payload),
    updateGiftDetail(
      state,
      { payload }: PayloadAction<{ catId: number | string; giftId: number | string; data: object }>,
    ) {
      // A category that hasn't been loaded counts as empty, so the update then does nothing.
      const gifts = state.voucherDicts[payload.catId]?.gifts ?? [];
      // Compared as strings, so that 12 and "12" are the same gift.
      const gift = gifts.find(({ giftId }) => String(giftId) === String(payload.giftId));
      // Overwrites the given fields and keeps the others. An unknown gift is not added.
      if (gift) Object.assign(gift, payload.data);
    },
  },
});

export const LoyaltyAction = LoyaltySlice.actions;

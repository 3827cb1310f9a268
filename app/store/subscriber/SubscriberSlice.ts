import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { phoneList } from '@/constants/catalogues/phoneList';
import type { NumberPackage, ServiceRecord, SimOrder } from '@/services/api/SubscriberApi';
import { generateId } from '@/utils/generateId';
import type { Lifetimes } from '@/store/lifetimes';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { searchReducers } from './searchReducers';

/** A place of the address catalogue: province (TT), district (QH) or ward (PX). */
export interface Place {
  type: string;
  id?: string | number;
  name?: string;
  /** What it costs to send a SIM there, in đồng. */
  feeShip?: number | string;
}

export interface ShippingInfo {
  province: Place | null;
  district: Place | null;
  ward: Place | null;
  specificAddress: string | null;
  email: string | null;
  phone: string | null;
  receiverName: string | null;
}

/** A number on offer. */
export interface SubscriberNumber {
  msisdn: string;
  msisdnFee?: number | string;
  roamingFee?: number | string;
  /** Packages that go with it, in one list and by their kind. */
  listPackage?: PackageRecord[] | null;
  newListPackage?: PackageRecord[][] | null;
  /** Add-ons that go with it. */
  listService?: unknown[] | null;
  /** Set by the checkout: an eSIM instead of a card. */
  is_eSim?: boolean;
}

/** A shop where SIMs can be picked up. */
export interface StoreInfo {
  Id: string | number;
  name?: string;
  address?: string;
  phone?: string;
  /** Its opening hours. */
  activeTime?: string;
  latitude?: number | string;
  longitude?: number | string;
}

export interface CartItem {
  id: string;
  sim: SubscriberNumber;
  /** One at the most. */
  packages: NumberPackage[];
  services: ServiceRecord[];
  ssid?: string;
}

export interface SubscriberState {
  shippingInfo: ShippingInfo;
  cart: CartItem[];
  searchedSubscriber: SubscriberNumber[];
  pageNumber: number;
  total: number;
  loadingState: 'idle' | 'loading';
  query: string;
  listHobbies: string[];
  nickname: string | null;
  zodiac: string | null;
  birthyear: string | number | null;
  listFeatureSubscriber: SubscriberNumber[];
  /** Numbers that the server holds for this purchase. */
  lockSimState: Record<string, { eotTime: string; ssid: string }>;
  /** The order that is being paid, as far as it is known. */
  order?: Partial<SimOrder> | null;
  totalCheckoutAmountAfterVoucher?: number | null;
  /** Deadline of the purchase's first lock. */
  endOfTime?: string | null;
  isResetCart?: boolean;
  pickupStore: StoreInfo | null;
  /** The search that was started last. */
  searchRequest?: string;
}

export const noShipping = (): ShippingInfo => ({
  province: null,
  district: null,
  ward: null,
  specificAddress: null,
  email: null,
  phone: null,
  receiverName: null,
});

const initialState: SubscriberState = {
  shippingInfo: noShipping(),
  cart: [],
  searchedSubscriber: [],
  pageNumber: 0,
  total: 0,
  loadingState: 'idle',
  query: '',
  listHobbies: [],
  nickname: null,
  zodiac: null,
  birthyear: null,
  listFeatureSubscriber: phoneList,
  lockSimState: {},
  pickupStore: null,
};

const PLACE_FIELDS: Record<string, 'province' | 'district' | 'ward'> = {
  TT: 'province',
  QH: 'district',
  PX: 'ward',
};
const TEXT_FIELDS = ['receiverName', 'phone', 'specificAddress', 'email'] as const;

type NewShipping = Partial<Pick<ShippingInfo, (typeof TEXT_FIELDS)[number]>> & { places?: Place[] };

export const subscriberLifetimes: Lifetimes<SubscriberState> = {
  shippingInfo: 'untilLogout',
  cart: 'untilOtherUser, unstored',
  searchedSubscriber: 'always, unstored',
  pageNumber: 'always, unstored',
  total: 'always, unstored',
  loadingState: 'always, unstored',
  query: 'always, unstored',
  listHobbies: 'untilOtherUser, unstored',
  nickname: 'untilOtherUser, unstored',
  zodiac: 'untilOtherUser, unstored',
  birthyear: 'untilOtherUser, unstored',
  listFeatureSubscriber: 'always',
  lockSimState: 'untilOtherUser, unstored',
  order: 'untilOtherUser, unstored',
  totalCheckoutAmountAfterVoucher: 'untilOtherUser, unstored',
  endOfTime: 'untilOtherUser, unstored',
  isResetCart: 'untilOtherUser, unstored',
  pickupStore: 'untilOtherUser, unstored',
  searchRequest: 'always, unstored',
};

export const SubscriberSlice = createSlice({
  name: 'slice/SubscriberSlice',
  initialState,
  reducers: {
    /** An empty value never clears a stored one. */
    updateShippingInfo({ shippingInfo }, { payload }: PayloadAction<NewShipping>) {
      // An address is one piece: a ward of the former district is none of the new one.
      if (payload.places?.length) Object.assign(shippingInfo, { province: null, district: null, ward: null });
      for (const place of payload.places ?? []) {
        const field = PLACE_FIELDS[place.type];
        if (field) shippingInfo[field] = place;
      }
      for (const field of TEXT_FIELDS) if (payload[field]) shippingInfo[field] = payload[field];
    },
    /** Changes the item of that id, else adds one, unless its number is in the cart already. */
    upsertCartItem: {
      prepare: (item: Partial<CartItem>) => ({ payload: item, meta: { newId: generateId(8) } }),
      reducer({ cart }, { payload, meta }: PayloadAction<Partial<CartItem>, string, { newId: string }>) {
        const held = cart.find(({ id }) => payload.id !== undefined && id === String(payload.id));
        if (held) return void Object.assign(held, payload);
        if (!payload.sim || cart.some(({ sim }) => sim?.msisdn === payload.sim?.msisdn)) return;
        cart.push({
          ...payload,
          sim: payload.sim,
          id: payload.id ?? meta.newId,
          packages: Array.isArray(payload.packages) ? payload.packages : [],
          services: Array.isArray(payload.services) ? payload.services : [],
        });
      },
    },
    updatePersonalizes: (state, { payload }: PayloadAction<Partial<SubscriberState>>) =>
      void Object.assign(state, payload),
    removeCartItem(state, { payload }: PayloadAction<{ cartItemId: string }>) {
      const i = state.cart.findIndex(({ id }) => id === payload.cartItemId);
      if (i >= 0) state.cart.splice(i, 1);
      if (!state.cart.length) state.endOfTime = null;
    },
    resetCart(state) {
      Object.assign(state, {
        cart: [],
        query: '',
        listHobbies: [],
        nickname: null,
        zodiac: null,
        order: null,
        totalCheckoutAmountAfterVoucher: null,
        endOfTime: null,
        pickupStore: null,
        isResetCart: true,
      });
    },
    updateLockState(state, { payload }: PayloadAction<{ msisdn: string; eotTime: string; ssid: string }>) {
      const { msisdn, eotTime, ssid } = payload;
      state.lockSimState[msisdn] = { eotTime, ssid };
    },
    updateOrder(state, { payload }: PayloadAction<Partial<SimOrder> | null | undefined>) {
      state.order = payload ? { ...state.order, ...payload } : null;
    },
    updateTotalAmountAfterVoucer(state, { payload }: PayloadAction<number | null>) {
      state.totalCheckoutAmountAfterVoucher = payload;
    },
    /** The first lock's deadline holds for the whole purchase. */
    updateEndOfTime(state, { payload }: PayloadAction<string>) {
      state.endOfTime ||= payload;
    },
    updateIsResetCart(state, { payload }: PayloadAction<unknown>) {
      state.isResetCart = Boolean(payload);
    },
    updatePickupStore(state, { payload }: PayloadAction<StoreInfo | null>) {
      state.pickupStore = payload;
    },
  },
  extraReducers: searchReducers,
});

export const SubscriberActions = SubscriberSlice.actions;

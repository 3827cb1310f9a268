/*
 * Keeps the horoscope and feature contents, the day of the last rewarded card flip and the last
 * love number with the day it earned points. Reducers only store what they are handed; loading and
 * checking happen elsewhere. The lifetimes beside the state decide what a logout removes.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';

/** The last love-number result and what it was made of. */
export interface LoveResult {
  name: string;
  birthday: string;
  phone: string;
  point: number;
}

export interface LifestyleState {
  listHoroscope: unknown[];
  listFeatureArticles: unknown;
  listFeatures: unknown;
  fact: unknown;
  /** Day of the last rewarded card flip, "YYYY-MM-DD". */
  lastTimeLatbai: string | null;
  dataBTY: LoveResult | null;
  /** Day on which the love number last earned points; months count from 1. */
  dateGetPointBTY: { day: number; month: number; year: number } | null;
}

const initialState: LifestyleState = {
  listHoroscope: [],
  listFeatureArticles: null,
  listFeatures: null,
  fact: null,
  lastTimeLatbai: null,
  dataBTY: null,
  dateGetPointBTY: null,
};

/**
 * None is `unstored`, so all outlive a restart. The contents are the same for everybody and stay;
 * the last three belong to a user and go at logout.
 */
export const lifestyleLifetimes: Lifetimes<LifestyleState> = {
  listHoroscope: 'always',
  listFeatureArticles: 'always',
  listFeatures: 'always',
  fact: 'always',
  lastTimeLatbai: 'untilLogout',
  dataBTY: 'untilLogout',
  dateGetPointBTY: 'untilLogout',
};

export const LifestyleSlice = createSlice({
  name: 'slice/LifestyleSlice',
  initialState,
  reducers: {
    // Merges one level deep: fields left out keep their value, while a list or record that is
    // given replaces the old one whole.
    updateState: (state, { payload }: PayloadAction<Partial<LifestyleState>>) =>
      void Object.assign(state, payload),
    // 5 March 2024 is `{ day: 5, month: 3, year: 2024 }`, so a month from `Date.getMonth()` needs
    // 1 added. Null clears it.
    updateDateGetPointBTY(state, { payload }: PayloadAction<LifestyleState['dateGetPointBTY']>) {
      state.dateGetPointBTY = payload;
    },
    updateDataBTY(state, { payload }: PayloadAction<LoveResult | null>) {
      state.dataBTY = payload;
    },
  },
});

export const LifestyleAction = LifestyleSlice.actions;

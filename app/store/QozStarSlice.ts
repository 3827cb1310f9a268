/*
 * Describes the star balance with its transactions, rewards and expiry, starting with no stars and
 * no expiry date, and defines no actions of its own.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { ServerValue } from '@/services/ApiResponse';

export interface QozStarState {
  qozstar: ServerValue;
  qozstarTransactions: ServerValue[];
  rewards: ServerValue[];
  validDates: ServerValue[];
  expiringDate: string | null;
  expiringStars: number;
}

const initialState: QozStarState = {
  qozstar: {},
  qozstarTransactions: [],
  rewards: [],
  validDates: [],
  expiringDate: null,
  expiringStars: 0,
};

export const QozStarSlice = createSlice({ name: 'slice/QozStarSlice', initialState, reducers: {} });

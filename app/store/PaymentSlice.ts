/*
 * Describes the payment history with its loading state and page ids, starting idle and empty, and
 * defines no actions of its own.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { ServerValue } from '@/services/ApiResponse';

export interface PaymentState {
  paymentHistory: ServerValue[];
  loadingState: 'idle' | 'loading';
  pageId?: ServerValue;
  nextPageId?: ServerValue;
}

const initialState: PaymentState = { paymentHistory: [], loadingState: 'idle' };

export const PaymentSlice = createSlice({ name: 'slice/paymentSlice', initialState, reducers: {} });

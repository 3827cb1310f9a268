/*
 * Holds the monthly bills, the usage lists by kind and the phone's contacts. The bills start as
 * six empty months counted back from today, so there is a row for each month before real ones are
 * known.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { ServerValue } from '@/services/ApiResponse';

/** What one month cost, in đồng. `cvqt` is international calls, `vas` added services. */
export interface MonthlyBill {
  /**
   * For an empty month this is today's date moved back by whole months. Where the day doesn't
   * exist dayjs takes the month's last: one month before 31 March is the end of February.
   */
  billCycle: string;
  call: number;
  cvqt: number;
  data: number;
  package: number;
  subscription_fee: number;
  vas: number;
}

export interface TransactionState {
  monthlyHistories: MonthlyBill[];
  loadingState: 'idle' | 'loading';
  packageUsage: ServerValue[];
  dataUsage: ServerValue[];
  callUsage: ServerValue[];
  serviceUsage: ServerValue[];
  smsUsage: ServerValue[];
  tokenOtp?: string;
  allContacts?: ServerValue[];
  lastPromptContactPermission?: string;
}

/** The last six months with nothing on their bills yet, oldest first. */
const emptyMonths = (): MonthlyBill[] =>
  [5, 4, 3, 2, 1, 0].map((back) => ({
    billCycle: dayjs().subtract(back, 'month').format('YYYY-MM-DD'),
    call: 0,
    cvqt: 0,
    data: 0,
    package: 0,
    subscription_fee: 0,
    vas: 0,
  }));

/**
 * A function, so that the months count from the day of the call. It leaves out `tokenOtp`, the
 * contacts and the time of the contact prompt, so spreading it over a state keeps those.
 */
export const freshTransactions = (): TransactionState => ({
  monthlyHistories: emptyMonths(),
  loadingState: 'idle',
  packageUsage: [],
  dataUsage: [],
  callUsage: [],
  serviceUsage: [],
  smsUsage: [],
});

export const TransactionSlice = createSlice({
  name: 'slice/transactionSlice',
  // Built when the initial state is asked for, with an empty contact list on top of the fresh
  // fields.
  initialState: (): TransactionState => ({ ...freshTransactions(), allContacts: [] }),
  reducers: {
    // Replaces the whole list, so contacts that are no longer in it disappear.
    setAllContacts(state, { payload }: PayloadAction<ServerValue[]>) {
      state.allContacts = payload;
    },
    setLastPromptContactPermission(state, { payload }: PayloadAction<string>) {
      state.lastPromptContactPermission = payload;
    },
  },
});

export const TransactionActions = TransactionSlice.actions;

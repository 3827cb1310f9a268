import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import { Const } from '@/constants/Const';
import type { Contact } from '@/platform/contacts/types';
import { readDayFirst } from '@/utils/readDayFirst';
import { rowsOf } from '@/services/http/rowsOf';
import { replies } from '@/store/replies';
import type { thunkGetLastSixMonthsHistory, thunkGetUsageDetail, UsageQuestion } from './operations';
import type { Lifetimes } from '@/store/lifetimes';
import { serverNow } from '@/utils/serverTime';
import { today, vietnamNow, vietnamTime } from '@/utils/vietnamTime';

/** What one month cost, in đồng. `cvqt` is international calls, `vas` added services. */
export interface MonthlyBill {
  billCycle: string;
  call: number;
  cvqt: number;
  data: number;
  package: number;
  subscription_fee: number;
  vas: number;
}

/** One row of a month's usage: its time, its price in đồng, and what its bill type has to say. */
export interface UsageDetailRecord {
  time: string;
  charge?: number | string;
  /** Calls and messages. */
  receiver?: string;
  /** Calls, in seconds. */
  duration?: number | string;
  /** Data, in kilobytes. */
  volume?: number | string;
  /** Packages and services. */
  name?: string;
}

export interface TransactionState {
  monthlyHistories: MonthlyBill[];
  loadingState: 'idle' | 'loading';
  packageUsage?: UsageDetailRecord[];
  dataUsage?: UsageDetailRecord[];
  callUsage?: UsageDetailRecord[];
  serviceUsage?: UsageDetailRecord[];
  smsUsage?: UsageDetailRecord[];
  /** Second-factor token that the last successful usage request carried. */
  tokenOtp?: string;
  allContacts?: Contact[];
  lastPromptContactPermission?: string;
  /** The month that each bill type was asked about last: what comes for another one is too late. */
  usageMonths: Partial<Record<number, string>>;
}

const { Package, Data, Call, Service, SMS } = Const.billType;
const usageLists: Record<
  number,
  'packageUsage' | 'dataUsage' | 'callUsage' | 'serviceUsage' | 'smsUsage' | undefined
> = {
  [Package]: 'packageUsage',
  [Data]: 'dataUsage',
  [Call]: 'callUsage',
  [Service]: 'serviceUsage',
  [SMS]: 'smsUsage',
};

/** The last six months with nothing on their bills yet, oldest first. */
const emptyMonths = (): MonthlyBill[] =>
  [5, 4, 3, 2, 1, 0].map((back) => ({
    billCycle: dayjs(today()).subtract(back, 'month').format('YYYY-MM-DD'),
    call: 0,
    cvqt: 0,
    data: 0,
    package: 0,
    subscription_fee: 0,
    vas: 0,
  }));

export const freshTransactions = (): TransactionState => ({
  monthlyHistories: emptyMonths(),
  loadingState: 'idle',
  usageMonths: {},
});

const monthOf = ({ year, month }: Pick<UsageQuestion, 'month' | 'year'>) => `${year}-${month + 1}`;
const NONE: UsageDetailRecord[] = [];

/** The usage of one month: nothing while the list still holds another one's. */
export const selectUsage =
  (asked: UsageQuestion) =>
  ({ transaction }: { transaction: TransactionState }) => {
    const list = usageLists[asked.type];
    return (list && transaction.usageMonths[asked.type] === monthOf(asked) && transaction[list]) || NONE;
  };

/** The server said no; a lost connection says nothing about the token that went with the request. */
export const isRefusal = (reply?: { answered?: boolean }) => reply !== undefined && reply.answered !== false;

/** The server dates rows by their bill: they belong into the month that was asked for, and never into the future. */
function intoMonth(time: unknown, { year, month }: UsageQuestion) {
  const now = vietnamNow();
  const given = vietnamTime(readDayFirst(time) ?? serverNow());
  const first = dayjs(new Date(year, month, 1));
  const day = first.date(Math.min(Number(given.slice(8, 10)), first.daysInMonth())).format('YYYY-MM-DD');
  const moved = `${day}${given.slice(10)}`;
  return moved > now ? now : moved;
}

export const transactionLifetimes: Lifetimes<TransactionState> = {
  monthlyHistories: 'untilLogout, unstored',
  loadingState: 'untilLogout, unstored',
  packageUsage: 'untilLogout, unstored',
  dataUsage: 'untilLogout, unstored',
  callUsage: 'untilLogout, unstored',
  serviceUsage: 'untilLogout, unstored',
  smsUsage: 'untilLogout, unstored',
  tokenOtp: 'untilLogout, unstored',
  allContacts: 'untilLogout, unstored',
  lastPromptContactPermission: 'untilLogout, unstored',
  usageMonths: 'untilLogout, unstored',
};

export const TransactionSlice = createSlice({
  name: 'slice/transactionSlice',
  initialState: (): TransactionState => ({ ...freshTransactions(), allContacts: [] }),
  reducers: {
    setAllContacts(state, { payload }: PayloadAction<Contact[]>) {
      state.allContacts = payload;
    },
    setLastPromptContactPermission(state, { payload }: PayloadAction<string>) {
      state.lastPromptContactPermission = payload;
    },
  },
  extraReducers: (builder) => {
    const on = replies(builder);

    on<typeof thunkGetLastSixMonthsHistory>(
      'transaction/get-last-six-month-history',
      (state, { data }) => {
        if (!Array.isArray(data)) return;
        const bills = rowsOf<MonthlyBill>(data, 'billCycle');
        state.monthlyHistories = bills.sort((a, b) => a.billCycle.localeCompare(b.billCycle));
      },
      { loading: (state) => state },
    );
    on<typeof thunkGetUsageDetail>(
      'transaction/get-usage-detail',
      (state, { data }, asked) => {
        if (asked.tokenOtp) state.tokenOtp = asked.tokenOtp;
        const list = usageLists[asked.type];
        if (!list || !Array.isArray(data) || state.usageMonths[asked.type] !== monthOf(asked)) return;
        const dated = rowsOf<UsageDetailRecord>(data).map((row) => ({
          ...row,
          time: intoMonth(row.time, asked),
        }));
        state[list] = dated.sort((a, b) => (a.time < b.time ? 1 : a.time > b.time ? -1 : 0));
      },
      {
        loading: (state) => state,
        before: (state, asked) => {
          const list = usageLists[asked.type];
          if (list && state.usageMonths[asked.type] !== monthOf(asked)) state[list] = undefined;
          state.usageMonths[asked.type] = monthOf(asked);
        },
        failed: (state, reply, asked) => {
          if (asked.tokenOtp && isRefusal(reply)) state.tokenOtp = undefined;
        },
      },
    );
  },
});

export const TransactionActions = TransactionSlice.actions;

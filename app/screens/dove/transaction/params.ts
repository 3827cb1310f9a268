/** `month` counts from 0. */
export interface BillMonth {
  month: number;
  year: number;
}

export type TransactionParams = {
  DoveChargingHistoryScreen: undefined;
  DoveCallUsageScreen: BillMonth;
  DoveServiceUsageScreen: BillMonth;
  DoveDataUsageScreen: BillMonth;
  DovePackageUsageScreen: BillMonth;
  DoveTopUpHistoryScreen: undefined;
  DoveTransactionScreen: undefined;
  DoveCoinHistoryScreen: { tab?: 'Coin' | 'Zorbit' } | undefined;
};

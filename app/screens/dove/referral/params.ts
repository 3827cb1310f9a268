export type ReferralParams = {
  DoveS2SScreen: undefined;
  DoveS2SHistoryScreen: undefined;
  DoveS2SPendingHistoryScreen: undefined;
  /** "PTM", "PACKAGE" or "DOWNLOAD". */
  DoveS2SRewardScreen: { type: string };
  DoveS2SHandbookPtmScreen: undefined;
  DoveS2SHandbookPackageScreen: undefined;
  DoveS2SHandbookDownloadScreen: undefined;
  DoveS2SEditRefScreen: undefined;
  DoveS2SMyCardScreen: undefined;
  DoveS2SUpdateDownloadRefScreen: undefined;
};

export type LookupParams = {
  DoveLookupOrderScreen: object | undefined;
  DoveOrderHistoryScreen: { orderCode?: string } | undefined;
  /** `backToHome`: every way out leads home, unless it says false. */
  DoveOrderResultScreen: { orderCode?: string; backToHome?: boolean } | undefined;
};

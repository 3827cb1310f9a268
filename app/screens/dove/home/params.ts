/** The tabs of the home shell. */
export type HomeTabs = {
  DovePassportScreen: { scrollToPromotion?: boolean } | undefined;
  DoveClanScreen: undefined;
  ZuroVazScreen: undefined;
  /** `mission`: the step of the journey that is done on the home. */
  DoveHomeScreen: { scrollToTop?: boolean; mission?: object } | undefined;
  /** `defaultSelectedPackageIds`: the first of them chooses the group that shows. */
  DoveStoreScreen: { defaultSelectedPackageIds?: (string | number)[]; scrollToBottom?: boolean } | undefined;
  DoveMenuScreen: undefined;
};

export type HomeParams = {
  /** `screen`: the tab to open on. Without its own `params` it would get those of the last one. */
  DoveHomeNavigateScreen: { screen: keyof HomeTabs; params: object | undefined } | undefined;
};

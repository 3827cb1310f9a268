/** The tabs of the home shell. */
export type HomeTabs = {
  DovePassportScreen: undefined;
  DoveClanScreen: undefined;
  ZuroVazScreen: undefined;
  DoveHomeScreen: { scrollToTop?: boolean } | undefined;
  DoveStoreScreen: undefined;
  DoveMenuScreen: undefined;
};

export type HomeParams = {
  /** `screen`: the tab to open on. */
  DoveHomeNavigateScreen: { screen?: keyof HomeTabs; params?: object } | undefined;
};

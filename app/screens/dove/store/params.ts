export type StoreParams = {
  /** `choosable`: for picking a SIM up there. `backToHome`: nothing below it is left to go back to. */
  DoveStorePickerScreen: { choosable?: boolean; backToHome?: boolean } | undefined;
};

export type UtilityParams = {
  DoveUtilitiesScreen: undefined;
};

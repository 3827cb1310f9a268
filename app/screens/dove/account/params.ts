/** No screen of this feature takes params. */
export type AccountParams = {
  DoveAccountInfoScreen: undefined;
  DoveSettingScreen: undefined;
  DoveSetPasswordScreen: undefined;
  DoveChangePasswordScreen: undefined;
};

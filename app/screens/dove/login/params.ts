/** No screen of this feature takes params. */
export type LoginParams = {
  DoveHomeLoginScreen: undefined;
  DovePhoneLoginScreen: undefined;
  DovePasswordLoginScreen: undefined;
  DoveForgotPasswordScreen: undefined;
  DoveOnboardingScreen: undefined;
  DoveWelcomeUserScreen: undefined;
  DoveLinkPhoneGAFScreen: undefined;
};

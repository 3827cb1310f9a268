export const AppDimensions = {
  NavigationBar: { titleSize: 16, height: 44 },
  heightHeader: 60,
  /** Standard distance of a screen's content from its edges. */
  mainPadding: 20,
  veticalPadding: 24,
};

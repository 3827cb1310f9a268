import type { NavigationProp, ParamListBase } from '@react-navigation/native';

export type TestParams = {
  TestNavigatorScreen: undefined;
  DoveLogsScreen: undefined;
  /** The id of a record of the log. */
  DoveLogDetailScreen: { id: string };
};

/** Routes of the developer stack, which lies in `TestNavigatorScreen`. */
export type TestStackParams = {
  TestRootScreen: undefined;
  TestPageScreen: undefined;
  TestLogicScreen: undefined;
  TestComponentScreen: undefined;
  TestMultipleSvgScreen: undefined;
};

/**
 * A screen's own navigator, which opens routes of this stack and of the one around it without an event or a guard.
 * The developers' buttons also name routes that don't exist, so it takes any.
 */
export type OwnNavigator = NavigationProp<ParamListBase>;

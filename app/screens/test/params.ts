export type TestParams = {
  TestNavigatorScreen: undefined;
  DoveLogsScreen: undefined;
  /** The id of a record of the log. */
  DoveLogDetailScreen: { id: string };
};

/** Routes of the developer stack, which lies in `TestNavigatorScreen`. */
export type TestStackParams = {
  TestRootScreen: undefined;
  TestComponentScreen: undefined;
  TestFormScreen: undefined;
  TestListScreen: undefined;
};

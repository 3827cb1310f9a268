export type TestParams = { TestNavigatorScreen: undefined };

/** Routes of the developer stack, which lies in `TestNavigatorScreen`. */
export type TestStackParams = {
  TestRootScreen: undefined;
  TestComponentScreen: undefined;
  TestFormScreen: undefined;
  TestListScreen: undefined;
};

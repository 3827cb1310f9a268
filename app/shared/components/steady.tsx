import { memo, type ComponentType } from 'react';

/**
 * `memo` for components with effect events, be they of a hook: right within a memoised component React would leave these
 * as they were at first.
 */
export const steady = <Props extends object>(Component: ComponentType<Props>) =>
  memo(function Steady(props: Props) {
    return <Component {...props} />;
  });

import type { ComponentType } from 'react';

type Create = (type: unknown, props: Record<string, unknown>, ...rest: unknown[]) => unknown;

type Defaults = Record<string, unknown> | ((given: Record<string, unknown>) => Record<string, unknown>);

const defaults = new Map<unknown, Defaults>();

const withDefaults =
  (create: Create): Create =>
  (type, props, ...rest) => {
    const found = defaults.get(type);
    if (!found) return create(type, props, ...rest);
    return create(type, { ...(typeof found === 'function' ? found(props) : found), ...props }, ...rest);
  };

let ready = false;

/** React no longer reads `defaultProps` of function components, so the element functions lay them under. */
const prepare = () => {
  ready = true;
  const plain = require('react/jsx-runtime') as Record<string, Create>;
  plain.jsx = withDefaults(plain.jsx);
  plain.jsxs = withDefaults(plain.jsxs);
  if (!__DEV__) return;
  const dev = require('react/jsx-dev-runtime') as Record<string, Create>;
  dev.jsxDEV = withDefaults(dev.jsxDEV);
};

/** Gives a component props that every use of it in the app starts from; they may follow from those it is given. */
export function setDefaultProps<P extends object>(
  component: ComponentType<P>,
  props: Partial<P> | ((given: P) => Partial<P>),
) {
  if (!ready) prepare();
  defaults.set(component, props as Defaults);
}

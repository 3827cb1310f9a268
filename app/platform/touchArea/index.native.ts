import type { TouchArea } from './types';

/** Android's screen reader stops at whatever takes a click, also at a ground that is no part by itself. */
export const touchArea: TouchArea = ({ accessible }) => (accessible === false ? { focusable: false } : {});

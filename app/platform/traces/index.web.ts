import type { ForgetTraces } from './types';

/** A browser keeps pages of other origins to itself, and pictures go with the page. */
export const forgetTraces: ForgetTraces = () => {};

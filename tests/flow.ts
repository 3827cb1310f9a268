import type { Page } from 'playwright-core';
import type { Standin } from '../standins/server';

/** What a journey has at hand: a fresh browser profile, a fresh back end and the app's address. */
export interface Stage {
  page: Page;
  standin: Standin;
  /** Address of the app. */
  app: string;
  /** Tells that the journey proper begins: `enter` calls it. */
  entered?: () => void;
}

export interface Flow {
  name: string;
  run: (stage: Stage) => Promise<void>;
  /** Console errors that the journey provokes on purpose. */
  expectErrors?: RegExp;
  /** How far the back end's clock is ahead from the start (ms). */
  ahead?: () => number;
  /** How long it may take (ms), if that is more than usual. */
  limit?: number;
  /** It goes through many screens and begins first, so that none is left alone at the end. */
  isLong?: boolean;
  /** Found out by playing it: it begins with `enter`. */
  logsIn?: boolean;
}

export const flow = (name: string, run: Flow['run'], more: Omit<Flow, 'name' | 'run'> = {}): Flow => ({
  name,
  run,
  ...more,
});

import type { CrashReports } from './types';

/** The browser reports nowhere; its console tells what went wrong. */
export const crash: CrashReports = { setUser() {} };

import type { IdentityCheck } from './types';

/** The vendor serves phones only. */
export const identityCheck: IdentityCheck = { isPresent: false, start() {}, listen() {} };

import type { OpenAddress } from './types';

/** A link from a server must never run as a script of this page. */
const SAFE = /^(https?|tel|mailto|sms|geo):/i;

export const openAddress: OpenAddress = (address) => {
  if (SAFE.test(address)) window.open(address, '_blank', 'noopener');
};

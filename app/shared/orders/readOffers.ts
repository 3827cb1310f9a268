import { rowsOf } from '@/services/http/rowsOf';
import { parsed } from '@/utils/parsed';

/** Brought to the door, or fetched from a shop. */
export type ReceiveOption = 'SHIP' | 'OFFLINE';

/** On delivery: no page takes the money. */
export const CASH = 'COD';

export function readOffers(config: unknown) {
  const offers = rowsOf<{ type: string }>(parsed(config), 'type');
  const offered = (wanted: ReceiveOption) => offers.some(({ type }) => type === wanted);
  return { ship: offered('SHIP'), pickup: offered('OFFLINE') };
}

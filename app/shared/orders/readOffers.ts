import { rowsOf } from '@/services/http/rowsOf';
import { parsed } from '@/utils/parsed';

/** Brought to the door, or fetched from a shop. */
export type ReceiveOption = 'SHIP' | 'OFFLINE';

/** On delivery: no page takes the money. */
export const CASH = 'COD';

/**
 * The rows of such a setting, each with its `type` in capitals; null where it is no list. People type the last one that is
 * left without the brackets.
 */
export function rowsByType<Row extends { type: string }>(config: unknown): Row[] | null {
  const value = parsed(config);
  const rows = rowsOf<Row>([value].flat(), 'type');
  if (!rows.length && !Array.isArray(value)) return null;
  return rows
    .filter(({ type }) => typeof type === 'string')
    .map((row) => ({ ...row, type: row.type.toUpperCase() }));
}

/** Who has never said how cards reach their buyers (`isLeftOpen`) sells them all the same, and settles it with the buyer. */
export function readOffers(config: unknown) {
  const offers = rowsByType(config);
  const offered = (wanted: ReceiveOption) => Boolean(offers?.some(({ type }) => type === wanted));
  return { ship: offered('SHIP'), pickup: offered('OFFLINE'), isLeftOpen: !offers };
}

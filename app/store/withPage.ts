import { sameId } from '@/utils/sameId';

/**
 * The rows after another page: the first one (0) starts anew, the next one is added. Any other changes nothing: it is
 * held already, or the list has started anew while it was on its way. Rows that new ones have pushed onto the next page
 * stand only once.
 */
export function withPage<Row extends object>(
  held: { rows: Row[]; page: number },
  { rows, page }: { rows: Row[]; page: number },
  id: keyof Row & string,
): { rows: Row[]; page: number } {
  if (page > 0 && page !== held.page + 1) return held;
  const before = page > 0 ? held.rows : [];
  const idOf = (row: Row) => row[id] as string | number;
  const added = rows.filter((row) => !before.some((one) => sameId(idOf(one), idOf(row))));
  return { rows: [...before, ...added], page };
}

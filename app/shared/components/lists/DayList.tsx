import { useMemo } from 'react';
import ServerList, { type ServerListProps } from './ServerList';

interface Dated {
  /** Local, "YYYY-MM-DD HH:mm:ss". */
  time: string;
}

/** Without a readable time a row has no heading, and comes last. */
const dayOf = ({ time }: Partial<Dated>) => String(time ?? '').slice(0, 10);
const heading = (row: Dated) => dayOf(row).split('-').reverse().join('/');

/** Newest day first; the rows of a day stay in their order. */
export const byDay = <Row extends Dated>(rows: readonly Row[]): Row[] =>
  [...rows].sort((a, b) => (dayOf(a) < dayOf(b) ? 1 : dayOf(a) > dayOf(b) ? -1 : 0));

/** A history from the server, each day under its heading. Every row is `rowHeight` high. */
export default function DayList<Row extends Dated>({
  list,
  rowHeight = 60,
  ...more
}: Omit<ServerListProps<Row>, 'section' | 'columns' | 'heading' | 'fixed'>) {
  const rows = useMemo(() => byDay(list.rows), [list.rows]);
  return (
    <ServerList whole {...more} fixed rowHeight={rowHeight} list={{ ...list, rows }} section={heading} />
  );
}

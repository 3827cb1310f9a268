import { placeAt } from '@/store/chat/conversations';
import type { ChatMessage, Id } from '@/store/chat/records';
import { readDate } from '@/utils/readDate';

/** Something that stands among the messages and is none, such as an appointment. */
export interface DayEvent<Data = unknown> {
  type: 'event';
  time?: Id;
  metadata: Data;
  userId?: undefined;
}

export type DayRow = ChatMessage | DayEvent;

export interface DaySection {
  /** Time of the day's oldest row. */
  date: unknown;
  /** The day's rows, newest first. */
  data: DayRow[];
}

interface Moment {
  at: number;
  day: string;
}
/** Each date is read once, however often a long conversation is laid out. */
const moments = new WeakMap<DayRow, Moment>();
function momentOf(row: DayRow): Moment {
  let known = moments.get(row);
  if (!known) {
    const date = readDate(row.time);
    known = { at: date?.valueOf() ?? 0, day: date?.format('YYYY-MM-DD') ?? '' };
    moments.set(row, known);
  }
  return known;
}

export const isEvent = (row: DayRow): row is DayEvent => row.type === 'event';

/** Newest first. Of two that nothing tells apart the later stored one is newer. */
export const newestFirst = (chats: ChatMessage[]): ChatMessage[] =>
  chats
    .map((chat, i) => ({ chat, order: [...placeAt(momentOf(chat).at, chat), i] }))
    .sort(({ order: one }, { order: other }) => {
      const at = one.findIndex((value, i) => value !== other[i]);
      return at < 0 ? 0 : other[at] > one[at] ? 1 : -1;
    })
    .map(({ chat }) => chat);

/** Messages by calendar day, with the events among them. Events of a day without messages are left out. */
export function toSections(chats: ChatMessage[], events: DayEvent[] = []): DaySection[] {
  const days = new Map<string, DayRow[]>();
  for (const chat of chats) {
    const { day } = momentOf(chat);
    const rows = days.get(day);
    if (rows) rows.push(chat);
    else days.set(day, [chat]);
  }
  for (const event of events) {
    const { at: moment, day } = momentOf(event);
    const rows = days.get(day);
    if (!rows) continue;
    const at = rows.findIndex((row) => !isEvent(row) && momentOf(row).at < moment);
    rows.splice(at < 0 ? rows.length : at, 0, event);
  }
  return [...days.values()].map((data) => ({ date: data.at(-1)?.time, data }));
}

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
  /** See `placeAt`. */
  second: number;
  id: number;
}
/** Each date is read once, however often a long conversation is laid out. */
const moments = new WeakMap<DayRow, Moment>();
function momentOf(row: DayRow): Moment {
  let known = moments.get(row);
  if (!known) {
    const date = readDate(row.time);
    const at = date?.valueOf() ?? 0;
    const [second, id] = placeAt(at, isEvent(row) ? {} : row);
    known = { at, day: date?.format('YYYY-MM-DD') ?? '', second, id };
    moments.set(row, known);
  }
  return known;
}

/** A friend's message may call itself one. */
export const isEvent = (row: DayRow): row is DayEvent =>
  row.type === 'event' && !('chatId' in row || 'bubbleId' in row);

/** For `sort`: the newer one first. */
function byAge(one: ChatMessage, other: ChatMessage) {
  const [{ second, id }, { second: otherSecond, id: otherId }] = [momentOf(one), momentOf(other)];
  if (second !== otherSecond) return otherSecond - second;
  return id === otherId ? 0 : otherId > id ? 1 : -1;
}

/** By the message that was said last, and only by that one: the next one is only laid on top. */
const ordered = new WeakMap<ChatMessage, { chats: ChatMessage[]; rows: ChatMessage[] }>();

/** Whether `now` has one row more than `before`: at its end, or before the others, which then stand `shift` further on. */
export function hasOneMore<Row>(now: Row[], before: Row[], shift = 0) {
  let same = 0;
  while (same < before.length && before[same] === now[same + shift]) same++;
  return now.length === same + 1 && before.length === same;
}

/** Newest first. Of two that nothing tells apart the later stored one is newer. */
export function newestFirst(chats: ChatMessage[]): ChatMessage[] {
  const said = chats.at(-1);
  const known = said && ordered.get(said);
  if (known?.chats === chats) return known.rows;
  const former = chats.at(-2);
  const before = former && ordered.get(former);
  const isNewest = before && hasOneMore(chats, before.chats) && byAge(said!, before.rows[0]) <= 0;
  const rows = isNewest ? [said!, ...before.rows] : [...chats].reverse().sort(byAge);
  // A list holds all its messages: kept under each of them, they would hold each other for as long as the app runs.
  if (isNewest) ordered.delete(former!);
  if (said) ordered.set(said, { chats, rows });
  return rows;
}

export const isSameDay = (one: DayRow, other: DayRow) => momentOf(one).day === momentOf(other).day;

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

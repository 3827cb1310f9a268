import { elapsed } from './elapsed';

/** The last moment that a server named, and what the phone's clock and its measured time said then. */
let heard: { time: number; clock: number; measured: number } | undefined;

/**
 * The servers' time in milliseconds. They begin and end things and count days by their own clock, and phones' are
 * often wrong. Until a server has named its time, the phone's has to do.
 */
export const serverNow = (): number => {
  if (!heard) return Date.now();
  // At least what was measured has passed, even if the clock is set back; more if the phone has slept.
  return Math.round(heard.time + Math.max(Date.now() - heard.clock, elapsed() - heard.measured));
};

/**
 * Whether that was less than so long ago. What lies ahead was marked by a phone's clock that was wrong, before a server
 * had named its time: for hours nothing would be asked anew.
 */
export const isRecent = (time: number, span: number) => Math.abs(serverNow() - time) < span;

/** Whether a server has named its time. What can't be undone, such as a lapsed prize, isn't decided without it. */
export const isServerTimeKnown = () => heard !== undefined;

const SECOND = 1000;

/**
 * Takes the time that a fresh reply bears: whole seconds, written some time after the question left, at `askedAt` of
 * the measured time. The time known so far moves no further than the reply demands, so that no countdown trembles.
 */
export function hearServerTime(date: string | undefined, askedAt: number) {
  const from = Date.parse(date ?? '');
  if (!Number.isFinite(from)) return;
  const until = from + SECOND - 1 + Math.max(0, Math.round(elapsed() - askedAt));
  const time = Math.min(until, Math.max(from, serverNow()));
  heard = { time, clock: Date.now(), measured: elapsed() };
}

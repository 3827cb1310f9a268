import { AppState } from 'react-native';
import { elapsed } from './elapsed';

/** What the phone's clock is ahead of its measured time: more after a sleep, and after somebody has set the clock. */
const ahead = () => Date.now() - elapsed();

/** How long the phone has slept, as far as its clock tells. */
let slept = 0;
/** How far ahead the clock was when the app left the screen, or when a push or a call had started it behind others. */
let leftAt = AppState.currentState === 'background' ? ahead() : undefined;
const asleep = () => (leftAt === undefined ? 0 : Math.max(0, ahead() - leftAt));

// No phone sleeps with the app in front: a clock that leaps there has been set.
AppState.addEventListener('change', (state) => {
  if (state !== 'active') leftAt ??= ahead();
  else {
    slept += asleep();
    leftAt = undefined;
  }
});

/** Milliseconds that go on while the phone sleeps, however its clock is set in front of the user. */
const passed = () => elapsed() + slept + asleep();

/** The last moment that a server named, and when that was. */
let heard: { time: number; at: number } | undefined;

/**
 * The servers' time in milliseconds. They begin and end things and count days by their own clock, and phones' are
 * often wrong. Until a server has named its time, the phone's has to do.
 */
export const serverNow = (): number => (heard ? Math.round(heard.time + passed() - heard.at) : Date.now());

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
  heard = { time, at: passed() };
}

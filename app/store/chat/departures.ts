import { elapsed } from '@/utils/elapsed';
import type { ChatMessage } from './records';

/** No line that works again keeps back for longer what was said on it (ms). */
const BACKLOG = 60_000;
/** What two lines have lost is the user's to decide. */
const TRIES = 2;

/** When each own message left last, and on which line. */
const left = new Map<string, { at: number; line: number }>();
let line = 0;
/** When the question left that the server has answered last with what it has. */
let asked = -Infinity;

const of = (bubbleId: string) => {
  // It left before the app was closed: that may have been a moment ago.
  const known = left.get(bubbleId) ?? { at: elapsed(), line: -1 };
  left.set(bubbleId, known);
  return known;
};

/**
 * Own messages between this phone and the server. A line that seems dead may still deliver late what was said on it, and
 * sending that again would double it. So a message that has left once waits until the server, asked a minute later,
 * doesn't have it.
 */
export const departures = {
  /** Each login begins a line. */
  newLine() {
    line++;
  },
  /** The server has said what it had, asked at that time. */
  answered: (at: number) => void (asked = Math.max(asked, at)),
  note: (bubbleId: string) => void left.set(bubbleId, { at: elapsed(), line }),

  isUnderWay: (bubbleId: string) => left.get(bubbleId)?.line === line,
  stateOf({ bubbleId = '', tries = 0 }: ChatMessage): 'ready' | 'under way' | 'in doubt' | 'lost' {
    if (!tries) return 'ready';
    const { at, line: its } = of(bubbleId);
    if (its === line) return 'under way';
    if (asked - at < BACKLOG) return 'in doubt';
    return tries < TRIES ? 'ready' : 'lost';
  },
  /** How long until the server's word on it counts (ms). */
  doubtOf: ({ bubbleId = '' }: ChatMessage) => Math.max(0, of(bubbleId).at + BACKLOG - elapsed()),
};

import { readConfig } from '@/store/app/readConfig';
import type { Outcome } from '@/services/http/sendForSure';
import { codeList } from './switchRules';

/** A registration that is tried again and again, also when its screen was left. */
interface Insisting {
  code: string;
  isOver: boolean;
  /** Ends it, once the try under way has its answer. */
  end: () => void;
  /** Resolves when it has been told to end. */
  told: Promise<void>;
  outcome: Promise<Outcome<unknown>['is']>;
}

const running = new Set<Insisting>();

export function insistOn(code: string, outcome: Insisting['outcome']): Insisting {
  let tell = () => {};
  const told = new Promise<void>((done) => (tell = done));
  const mine: Insisting = {
    code,
    told,
    outcome,
    isOver: false,
    end() {
      mine.isOver = true;
      tell();
    },
  };
  running.add(mine);
  void outcome.finally(() => running.delete(mine));
  return mine;
}

/** Of these a subscriber has one at a time. */
export const isExclusive = (code: string) =>
  codeList(readConfig().packagePhoneDetailChonsoClient).includes(code);

/**
 * Another package of those that a subscriber has one at a time is wished now: what was tried for an earlier one ends.
 * Names that one if it has come meanwhile, or nobody can say: then no second one may be paid for unasked.
 */
export async function endOthers(code: string): Promise<{ code: string; hasCome: boolean } | null> {
  if (!isExclusive(code)) return null;
  // Only those that were there: two that wait for each other would never end.
  const others = [...running].filter((one) => one.code !== code && isExclusive(one.code));
  for (const other of others) {
    other.end();
    const is = await other.outcome;
    if (is === 'done' || is === 'lost') return { code: other.code, hasCome: is === 'done' };
  }
  return null;
}

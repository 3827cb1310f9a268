import { storage } from '@/platform/storage';
import { rowsOf } from '@/services/http/rowsOf';
import type { UnderWay } from '@/store/payment/PaymentSlice';
import type { RootState } from '@/store/RootState';
import type { Changes } from './changes';
import { isRecord, isStored, partFor, ruleOf, withoutEnded, type Fields } from './fields';
import { headsOf, isUnsent, WAITING, withWaiting } from './messages';
import { readMoney, withMoney } from './money';
import type { StoredState } from './rehydrate';
import { storedSlices } from './restore';
import { seal, unseal } from './seal';
import { ownerOfSecrets } from './secrets';
import { sliceLifetimes } from './sliceLifetimes';
import { whenUnlocked } from './whenUnlocked';

/** Each field of a slice has an entry of its own: "state/dove/pako". */
const FIELDS = 'state/';
/** One entry held the whole state in earlier builds. */
const EARLIER = 'root';

async function readEarlier(): Promise<StoredState | undefined> {
  const text = await whenUnlocked(() => storage.getItem(EARLIER));
  try {
    const stored: unknown = JSON.parse(text ?? 'null');
    return isRecord(stored) ? stored : undefined;
  } catch {
    return undefined;
  }
}
export const removeEarlier = () => void storage.removeItem(EARLIER).catch(() => {});

export interface Found {
  stored?: StoredState;
  /** It has the form of an earlier build. */
  isEarlier?: boolean;
  /** It holds what nobody may find there: another user's, or what this build doesn't store. */
  isMixed?: boolean;
  /** What money is under way, as its entries tell. */
  money: UnderWay[];
  /** Entries of messages that somebody else has left unsent. */
  strange?: string[];
}

function placesOf(entries: [key: string, text: string][]) {
  return entries.flatMap(([key, text]) => {
    const [, name, field] = key.split('/');
    const entry = unseal(text);
    return entry && name in sliceLifetimes ? [{ name: name as keyof RootState, field, ...entry }] : [];
  });
}

const withTalk = (stored: Partial<Record<keyof RootState, Fields>>, waiting: unknown[]) => {
  const chat = stored.chat as Partial<RootState['chat']> | undefined;
  const { threads = [], groups = [] } = chat ?? {};
  const all = [...rowsOf(chat?.unsent), ...waiting].filter(isUnsent);
  // While their writer is away, messages belong to no conversation.
  const isHere = Boolean((stored.account?.userInfo as Fields | undefined)?.userId);
  const talk = withWaiting({ threads, groups }, isHere ? all : []);
  return { ...stored, chat: { ...chat, ...talk, unsent: isHere ? [] : all } } as StoredState;
};

const USER = `${FIELDS}account/userInfo`;

/**
 * Who was logged in. Where only that entry doesn't say it, the safe names them, if all others are theirs: servers bring
 * the rest again.
 */
async function userIn(
  fields: [key: string, text: string][],
  inSafe: Promise<string | null>,
): Promise<Fields> {
  const entry = fields.find(([key]) => key === USER);
  const value = entry && unseal(entry[1])?.value;
  const user = isRecord(value) ? value : {};
  if (user.userId) return user;
  const userId = ownerOfSecrets(await inSafe);
  const others = placesOf(fields.filter((one) => one !== entry));
  return userId && others.every(({ owner }) => owner === String(userId)) ? { ...user, userId } : user;
}

/**
 * What the last run has left, without the messages of the conversations. Damaged entries count as none; it fails where
 * nothing can be read.
 */
export async function readStored(inSafe: Promise<string | null>): Promise<Found> {
  const read = (beginning: string) => whenUnlocked(() => storage.getAll(beginning));
  const [fields, waiting, money] = await Promise.all([read(FIELDS), read(WAITING), readMoney()]);
  if (!fields.length) {
    const earlier = await readEarlier();
    if (!earlier && !money.length) return { money };
    return { stored: withMoney(withTalk((earlier ?? {}) as never, []), money), isEarlier: true, money };
  }

  const entries = placesOf(fields);
  const userInfo = await userIn(fields, inSafe);
  const owner = String(userInfo.userId || '');

  const stored: Partial<Record<keyof RootState, Fields>> = {};
  let isMixed = false;
  for (const { name, field, value, owner: whose } of entries) {
    const rules = sliceLifetimes[name];
    const isTheirs = whose === owner;
    if (!isTheirs || !isStored({ [field]: ruleOf(rules, field) })) isMixed = true;
    const given = { [field]: value };
    // Earlier builds' tabs may have left somebody else's: only what belongs to everybody counts.
    const own = isTheirs ? given : withoutEnded(given, {}, rules, ['untilLogout', 'untilOtherUser']);
    Object.assign((stored[name] ??= {}), own);
  }
  stored.account = { ...stored.account, userInfo };
  const writer = owner || String(stored.account.lastUserId ?? '');
  const unsent: unknown[] = [];
  const strange: string[] = [];
  for (const [key, text] of waiting) {
    const entry = unseal(text);
    if (entry?.owner === writer) unsent.push(entry.value);
    else strange.push(key);
  }
  return { stored: withMoney(withTalk(stored, unsent), money), isMixed, money, strange };
}

export const removeAllFields = (changes: Changes) => changes.removeAll(FIELDS);

/** Gathers the fields that say something else than `before`. */
export function collectFields(before: StoredState, now: RootState, changes: Changes) {
  const owner = now.account.userInfo.userId;
  for (const name of storedSlices) {
    const is = now[name] as unknown as Fields;
    const was = (before[name] ?? {}) as Fields;
    if (is === was) continue;
    for (const field of new Set([...Object.keys(was), ...Object.keys(is)])) {
      const rules = { [field]: ruleOf(sliceLifetimes[name], field) };
      if (is[field] === was[field] || !isStored(rules)) continue;
      const isTalk = name === 'chat' && (field === 'threads' || field === 'groups');
      const value = isTalk ? headsOf(now.chat[field]) : is[field];
      const part = partFor('stored', { [field]: value }, rules)?.[field];
      const key = `${FIELDS}${name}/${field}`;
      if (part === undefined) changes.remove(key);
      else changes.put(key, seal(owner, part));
    }
  }
}

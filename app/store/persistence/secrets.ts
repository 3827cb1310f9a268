import { secretStorage } from '@/platform/secretStorage';
import type { Id } from '@/store/chat/records';
import type { RootState } from '@/store/RootState';
import { isRecord, layOver, partFor, type Fields } from './fields';
import type { StoredState } from './rehydrate';
import { sliceLifetimes } from './sliceLifetimes';
import { whenUnlocked } from './whenUnlocked';

const KEY = 'session';

/** The login's secrets as one text, with the id of whom they belong to; null while nobody is logged in. */
function secretsOf({ account }: RootState): string | null {
  const { userId, apiSecret } = account.userInfo ?? {};
  const secrets = apiSecret && partFor('safe', account as unknown as Fields, sliceLifetimes.account);
  return secrets ? JSON.stringify({ userId, secrets }) : null;
}

export const readSecrets = () => whenUnlocked(() => secretStorage.getItem(KEY));

function opened(text: string | null): { userId?: Id; secrets?: unknown } {
  try {
    return JSON.parse(text ?? '{}') as object;
  } catch {
    return {};
  }
}

export const ownerOfSecrets = (text: string | null) => opened(text).userId;

/** What the safe holds for this user. It may be another's: a phone's safe outlives the installation. */
function secretsFor(user: unknown, text: string | null): Fields | null {
  const { userId, secrets } = opened(text);
  return isRecord(secrets) && String(userId) === String(user) ? secrets : null;
}

/** Gives the stored user the secrets back. */
export function withSecrets(stored: StoredState, text: string | null): StoredState {
  const { account } = stored;
  const secrets = secretsFor(account?.userInfo?.userId, text);
  return secrets
    ? { ...stored, account: layOver(account as Fields, secrets, sliceLifetimes.account) }
    : stored;
}

/** Keeps the safe in step with the login. At once, since sealing may take longer than a closing page lives. */
export function keepSecrets(inSafe: string | null) {
  let written: string | null | undefined = inSafe;
  let account: RootState['account'] | undefined;
  let keeping = Promise.resolve();

  /** Resolves once that is done. */
  return (state: RootState): Promise<void> => {
    if (state.account === account) return keeping;
    account = state.account;
    const secrets = secretsOf(state);
    if (secrets === written) return keeping;
    written = secrets;
    // One after the other: the last change has the last word, however long the one before it takes.
    keeping = keeping
      .then(() => (secrets ? secretStorage.setItem(KEY, secrets) : secretStorage.removeItem(KEY)))
      .catch(() => {
        written = undefined;
        account = undefined;
      });
    return keeping;
  };
}

import type { RootState } from '@/store/RootState';
import { withoutEnded, type Ending, type Fields } from './fields';
import { unsentIn, withWaiting } from './messages';
import { sliceLifetimes } from './sliceLifetimes';

/** Every slice without what has ended; see the lifetimes in the slices' files. */
export function after(ends: readonly Ending[], state: RootState, initial: RootState): RootState {
  const left = { ...state } as unknown as Record<keyof RootState, Fields>;
  const first = initial as unknown as Record<keyof RootState, Fields>;
  for (const name of Object.keys(sliceLifetimes) as (keyof RootState)[]) {
    left[name] = withoutEnded(left[name], first[name], sliceLifetimes[name], ends);
  }
  return left as unknown as RootState;
}

/** The state after a logout. Without a loyalty profile nobody was known: the lists then belong to the phone. */
export function withoutUser(state: RootState, initial: RootState, isEnded: boolean): RootState {
  const left = after(['untilLogout'], state, initial);
  if (isEnded) {
    const { unsent, groupChanges, drafts } = state.chat;
    left.chat = { ...left.chat, unsent: [...unsent, ...unsentIn(state.chat)], groupChanges, drafts };
  }
  return state.loyalty.myLoyalty ? left : { ...left, loyalty: state.loyalty };
}

/** Whoever is back finds what they had written. */
function withUnsent(state: RootState): RootState {
  const { chat } = state;
  if (!chat.unsent.length) return state;
  return { ...state, chat: { ...chat, ...withWaiting(chat, chat.unsent), unsent: [] } };
}

/** Remembers who used this phone last, and lets a login by anybody else start from a state without their traces. */
export function keepUsersApart(
  state: RootState,
  next: RootState,
  initial: () => RootState,
  again: (state: RootState) => RootState,
): RootState {
  if (next.account === state.account) return next;
  const last = state.account.userInfo?.userId ?? state.account.lastUserId;
  const now = next.account.userInfo?.userId;
  if (last === undefined || last === null) return next;
  if (String(now) === String(last)) return withUnsent(next);
  if (now === undefined || now === null) return { ...next, account: { ...next.account, lastUserId: last } };
  return again(after(['untilLogout', 'untilOtherUser'], state, initial()));
}

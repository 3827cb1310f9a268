import { storage } from '@/platform/storage';
import { rowsOf } from '@/services/http/rowsOf';
import { isPending, plainMetadata } from '@/store/chat/conversations';
import type {
  ChatGroup,
  ChatMessage,
  ChatThread,
  GroupChange,
  GroupMember,
  Unsent,
} from '@/store/chat/records';
import type { UnderWay } from '@/store/payment/PaymentSlice';
import { serverNow } from '@/utils/serverTime';
import { outline, plain } from './fields';
import { isUnsent } from './messages';
import type { StoredState } from './rehydrate';

const KEY = 'broken';

/** Something of the app broke while it drew. Whatever it was may be stored, so the next start doesn't trust it. */
export const markBroken = () =>
  void storage.setItem(KEY, new Date(serverNow()).toISOString()).catch(() => {});

/** Whether the last run left the mark. A run that merely ended early left none. */
export const hasBroken = () => storage.getItem(KEY).then(Boolean, () => false);
export const removeMark = () => void storage.removeItem(KEY).catch(() => {});

const ownWords = (chat: ChatMessage) => ({ ...plain(chat), metadata: plainMetadata(chat) });

const headOf = (row: Unsent['head']) => ({
  ...outline(row as ChatThread, 'user1', 'user2'),
  inStorage: undefined,
  ...('users' in row && { users: [] }),
});

/** The conversations in which something waits to be sent, and nothing else of them. */
function waitingIn<Row extends ChatThread | ChatGroup>(rows: Row[] | undefined, id: keyof Row & string) {
  return rowsOf<Row>(rows, id).flatMap((row) => {
    const chats = rowsOf<ChatMessage>(row.chats).filter(isPending).map(ownWords);
    return chats.length ? [{ ...headOf(row), chats }] : [];
  });
}

/** What a start keeps after a broken one: the login and all plain values. The servers bring most of the rest again. */
export function withoutRisks(stored: StoredState): StoredState {
  const kept = Object.fromEntries(Object.entries(stored).map(([name, slice]) => [name, plain(slice)]));
  const { userInfo } = stored.account ?? {};
  const phone = rowsOf<{ phone: string }>(userInfo?.phone, 'phone').map(plain);
  return {
    ...kept,
    // What money is under way nobody could bring again: payments that the server hasn't heard of, purchases that the
    // break has cut off, and orders whose buyer doesn't know of them.
    payment: {
      ...kept.payment,
      underWay: rowsOf<UnderWay>(stored.payment?.underWay, 'key').map((one) => outline(one, 'what')),
    },
    // Nor what the user has written, or the wish that somebody doesn't read it.
    chat: {
      ...kept.chat,
      threads: waitingIn(stored.chat?.threads, 'threadId'),
      groups: waitingIn(stored.chat?.groups, 'groupId'),
      unsent: rowsOf<Unsent>(stored.chat?.unsent)
        .filter(isUnsent)
        .map(({ chat, head }) => ({ chat: ownWords(chat), head: headOf(head) })),
      groupChanges: rowsOf<GroupChange>(stored.chat?.groupChanges, 'groupId').map((change) => ({
        ...plain(change),
        members: rowsOf<GroupMember>(change.members).map((one) => outline(one, 'basicProfile')),
      })),
    },
    account: {
      ...kept.account,
      userInfo: { ...plain(userInfo), phone, gafProfile: plain(userInfo?.gafProfile) },
    },
  } as unknown as StoredState;
}

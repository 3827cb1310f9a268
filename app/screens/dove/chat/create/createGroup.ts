import { ChatApi } from '@/services/api/ChatApi';
import { sendForSure } from '@/services/http/sendForSure';
import { conversationLists, thunkGetGroups } from '@/store/chat/operations';
import type { ChatGroup, Id } from '@/store/chat/records';
import { whenKnown } from '@/store/known/whenKnown';
import { store } from '@/store/store';

const NAME = 'Nhóm mới';

const hasExactly = ({ users }: ChatGroup, wanted: Set<string>) => {
  const ids = new Set((users ?? []).map(({ userId, basicProfile }) => String(basicProfile?.id ?? userId)));
  return ids.size === wanted.size && [...ids].every((id) => wanted.has(id));
};

/**
 * Makes a group of the user and these people. When the reply gets lost, the groups say whether there is a new one with
 * exactly these members, so that no second one is made. Null when there is none.
 */
export async function createGroup(users: Id[], again: () => void): Promise<ChatGroup | null> {
  // Without the groups that were there before, an old one of the same people would pass for the new one.
  if (!(await whenKnown(thunkGetGroups))) return null;
  const { chat, account } = store.getState();
  const wanted = new Set([...users, account.userInfo.userId ?? ''].map(String));
  const before = new Set(chat.groups.map(({ groupId }) => String(groupId)));
  const outcome = await sendForSure({
    key: 'new group',
    wish: [...wanted].sort(),
    spends: false,
    send: () => conversationLists.changing(ChatApi.createNewGroup({ name: NAME, users, image: '' })),
    ask: () => store.dispatch(thunkGetGroups()).unwrap(),
    isDone: ({ groups }) =>
      Array.isArray(groups) &&
      groups.some((one) => !before.has(String(one.groupId)) && hasExactly(one, wanted)),
    again,
    what: 'tạo nhóm',
  });
  if (outcome.is !== 'done') return null;
  if (outcome.reply) return outcome.reply.group ?? null;
  const [newest] = store
    .getState()
    .chat.groups.filter((one) => hasExactly(one, wanted))
    .sort((a, b) => Number(b.groupId) - Number(a.groupId));
  return newest ?? null;
}

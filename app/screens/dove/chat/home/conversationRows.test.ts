import type { ChatGroup, ChatThread } from '@/store/chat/records';
import { keyOf, lastWords, newestConversations } from './conversationRows';

it('puts the newest first and what is empty last, and leaves out whoever talks to themselves', () => {
  const groups = [{ groupId: 1, lastTime: '2026-12-20 10:00:00' }, { groupId: 2 }] as ChatGroup[];
  const threads = [
    { threadId: 1, userId1: 7, userId2: 8, lastTime: '2026-12-21 10:00:00' },
    { threadId: 2, userId1: 7, userId2: '7', lastTime: '2026-12-22 10:00:00' },
    { threadId: 3, userId1: 7, userId2: 9 },
  ] as ChatThread[];
  expect(newestConversations(groups, threads).map(keyOf)).toEqual([
    'thread 1',
    'group 1',
    'group 2',
    'thread 3',
  ]);
});

it.each([
  ['text', 'Chào', 'Chào'],
  ['image', 'a/b.png', '[Ảnh]'],
  ['file', 'api://files/de-cuong.txt', 'de-cuong.txt'],
  ['file', undefined, '[File]'],
  ['call', 'FAILED', 'Cuộc gọi nhỡ'],
  ['call', '', 'Cuộc gọi'],
  [undefined, 'x', ''],
])('says of a last %s "%s": %s', (lastType, lastContent, words) =>
  expect(lastWords({ chats: [], lastType, lastContent })).toBe(words),
);

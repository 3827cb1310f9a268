import type { ChatGroup, ChatThread, Conversation } from '@/store/chat/records';
import { endsUnsent, keyOf, lastWords, newestConversations } from './conversationRows';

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

describe('a photo that has failed', () => {
  const said = (userId: number, minute: number) => ({ userId, time: `2026-12-20 10:0${minute}:00` });
  const photo = { ...said(7, 2), sendStatus: 'failed' as const };
  const last = ({ userId, time }: ReturnType<typeof said>) => ({ lastUserId: userId, lastTime: time });
  it.each<[string, Conversation, boolean]>([
    ['stands below what was said before', { chats: [said(8, 1), photo] }, true],
    ['stands below own words that came after it', { chats: [photo, said(7, 3)], ...last(said(7, 3)) }, true],
    [
      'is news to who has been answered while it was on its way',
      { chats: [{ ...photo, failedAt: said(7, 4).time }, said(8, 3)] },
      true,
    ],
    [
      'is news when an earlier one fails once more',
      { chats: [{ ...photo, failedAt: said(7, 5).time }, photo, said(8, 4)] },
      true,
    ],
    [
      'hides no news of somebody else',
      { chats: [{ ...photo, failedAt: said(7, 4).time }], isUnread: true, ...last(said(8, 3)) },
      false,
    ],
    ['is news below unread words', { chats: [photo], isUnread: true, ...last(said(7, 2)) }, true],
    ['is past once somebody else has spoken', { chats: [photo, said(8, 3), said(7, 4)] }, false],
    // The server's messages come first, whenever they were said.
    ['is past after their words have been loaded', { chats: [said(8, 3), photo] }, false],
    ['is past before their words have been loaded', { chats: [photo], ...last(said(8, 3)) }, false],
    ['says nothing once it is sent again', { chats: [{ ...photo, sendStatus: 'sending' }] }, false],
  ])('%s', (_, conversation, isUnsent) => expect(endsUnsent(conversation, '7')).toBe(isUnsent));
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

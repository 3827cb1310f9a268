import { secretStorage } from '@/platform/secretStorage';
import { storage } from '@/platform/storage';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { ChatSlice } from '@/store/chat/ChatSlice';
import { metadataOf } from '@/store/chat/conversations';
import type { ChatMessage } from '@/store/chat/records';
import { markBroken } from './broken';
import { rehydrate } from './rehydrate';
import { allEntries, emptyStorage, start } from '../../../tests/appRun';

const { appendChat, createTempThread, keepDraft, removeThread } = ChatSlice.actions;
const me = { userId: 7, apiSecret: 'personal', phone: [{ phone: '0912345678' }] };

/** Low ids are said last. */
const said = (chatId: number, threadId: number, more: Partial<ChatMessage> = {}): ChatMessage => ({
  chatId,
  threadId,
  userId: 8,
  type: 'text',
  content: `words ${chatId}`,
  time: `2026-01-01 0${chatId < 10_000 ? 9 : 8}:00:00`,
  ...more,
});
const conversation = (threadId: number, count: number) => ({
  threadId,
  userId1: 7,
  userId2: 8 + threadId,
  chats: Array.from({ length: count }, (_, i) => said(threadId * 10_000 + i, threadId)),
});
const arrive = (chat: ChatMessage) =>
  appendChat({ command: 'onChat', from: { userId: 8 }, myUserId: 7, chat });
const write = (threadId: string | number, bubbleId: string) =>
  appendChat({
    command: 'chat',
    myUserId: 7,
    chat: { threadId, bubbleId, content: bubbleId, type: 'text', sendStatus: 'sending' },
  });

/** In whatever order they came. */
const sorted = (words: (string | undefined)[] | undefined) =>
  words!.map(String).sort((a, b) => a.localeCompare(b));

type Run = Awaited<ReturnType<typeof start>>;
const thread = ({ state }: Run, id: number | string = 1) =>
  state().chat.threads.find(({ threadId }) => threadId === id);
const contents = (run: Run, id: number | string = 1) => thread(run, id)?.chats.map(({ content }) => content);
const read = async (run: Run, id = 1) => {
  await run.persistor.readMessages({ threadId: id });
  return contents(run, id);
};

/** A phone whose owner has talked for a while. */
async function filled(...threads: ReturnType<typeof conversation>[]) {
  const run = await start();
  run.store.dispatch(AccountActions.enter(me));
  run.store.dispatch(rehydrate({ chat: { threads } }));
  await run.persistor.flush();
  return run;
}
/** What the next write changes. */
function watchWrites() {
  const change = jest.spyOn(storage, 'change');
  return () => change.mock.calls.flatMap(([{ set }]) => Object.entries(set));
}

beforeEach(async () => {
  await emptyStorage();
  await secretStorage.removeItem('session');
});
afterEach(() => jest.restoreAllMocks());

it('starts without the messages and brings each conversation back whole when it is asked for', async () => {
  await filled(conversation(1, 120), conversation(2, 3));
  const run = await start();
  expect(thread(run)).toMatchObject({ inStorage: true, chats: [] });
  const words = await read(run);
  expect(words).toHaveLength(120);
  expect([words![0], words![119]]).toEqual(['words 10000', 'words 10119']);
  expect(thread(run)!.inStorage).toBeUndefined();
  expect(contents(run, 2)).toEqual([]);
  expect(await read(run, 2)).toHaveLength(3);
});

it('opens with a conversation of its own whose messages are no list', async () => {
  await storage.setItem(
    'state/chat/threads',
    ` ${JSON.stringify([{ threadId: 'new', isTemp: true, chats: {} }])}`,
  );
  expect(contents(await start(), 'new')).toEqual([]);
});

it('takes over what an earlier build has stored in one entry, and removes that', async () => {
  const earlier = { account: { userInfo: me }, chat: { threads: [conversation(1, 60)] } };
  await storage.setItem('root', JSON.stringify(earlier));
  const first = await start();
  expect(contents(first)).toHaveLength(60);
  first.store.dispatch(AppActions.updateLanguage('en'));
  await first.persistor.flush();
  expect(await storage.getItem('root')).toBeNull();
  expect(await read(await start())).toHaveLength(60);
});

it.each([10, 5000])('writes as much for one message whether %i are stored', async (count) => {
  await filled(conversation(1, count), conversation(2, count));
  const run = await start();
  await read(run);
  await run.persistor.flush();
  const written = watchWrites();
  run.store.dispatch(arrive(said(1, 1)));
  await run.persistor.flush();
  const text = written().join('');
  expect(text).toContain('words 1"');
  expect(text.length).toBeLessThan(20_000);
});

it('neither loses nor doubles what comes before its conversation has been read', async () => {
  await filled(conversation(1, 3));
  const second = await start();
  second.store.dispatch(arrive(said(1, 1)));
  await second.persistor.flush();

  const third = await start();
  third.store.dispatch(arrive(said(2, 1)));
  // The line has dropped, and what it had brought comes once more.
  third.store.dispatch(arrive(said(1, 1)));
  const all = ['words 10000', 'words 10001', 'words 10002', 'words 2', 'words 1'];
  expect(sorted(await read(third))).toEqual(sorted(all));
  await third.persistor.flush();
  expect(sorted(await read(await start()))).toEqual(sorted(all));
});

it('lets a row go on saying the latest words when older ones come late', async () => {
  await filled({ ...conversation(1, 3), lastTime: '2026-01-02 08:00:00', lastContent: 'later' } as never);
  const run = await start();
  run.store.dispatch(arrive(said(1, 1)));
  expect(thread(run)!.lastContent).toBe('later');
  run.store.dispatch(arrive(said(2, 1, { time: '2026-01-02 08:00:01' })));
  expect(thread(run)!.lastContent).toBe('words 2');
});

it('keeps what the server has brought while the storage was being read', async () => {
  await filled(conversation(1, 3));
  const run = await start();
  const reading = run.persistor.readMessages({ threadId: 1 });
  run.store.dispatch({
    type: 'chat/get-thread-detail/fulfilled',
    payload: { result: 'success', thread: {}, chats: [said(5, 1), said(6, 1)], asked: [] },
    meta: { arg: 1, requestId: '1' },
  });
  await reading;
  expect(contents(run)).toEqual(['words 5', 'words 6']);
  await run.persistor.flush();
  expect(await read(await start())).toEqual(['words 5', 'words 6']);
});

it('writes with the next change what could not be written', async () => {
  await filled(conversation(1, 1));
  const run = await start();
  await read(run);
  jest.spyOn(storage, 'change').mockRejectedValueOnce(new Error('full'));
  run.store.dispatch(arrive(said(1, 1)));
  await run.persistor.flush();
  run.store.dispatch(arrive(said(2, 1)));
  await run.persistor.flush();
  expect(await read(await start())).toEqual(['words 10000', 'words 1', 'words 2']);
});

it('keeps what waits to be sent, and for whom it is not, after a run in which something broke', async () => {
  await filled({ ...conversation(1, 2), user2: { fullname: 'Lan' } } as never);
  const run = await start();
  run.store.dispatch(rehydrate({ chat: { groups: [{ groupId: 5, name: 'Lớp', users: [{}], chats: [] }] } }));
  run.store.dispatch(createTempThread({ id: 30, userId1: 7, threadId: 'new', fullname: 'Huy' }));
  for (const id of [1, 'new']) run.store.dispatch(write(id, `to ${id}`));
  const metadata = {
    tempChatId: '1234',
    gif: { id: 'g' },
    replyFrom: { chatId: 1, basicProfile: { fullname: {} } },
  };
  const words = { groupId: 5, bubbleId: 'b', content: 'Đừng nói', sendStatus: 'sending' as const, metadata };
  run.store.dispatch(
    appendChat({ command: 'groupChat', myUserId: 7, group: { groupId: 5 }, chat: words } as never),
  );
  const change = { groupId: 5, kind: 'remove', members: [{ basicProfile: { id: 9 } }] } as const;
  run.store.dispatch(ChatSlice.actions.beginGroupChange({ ...change, members: [...change.members] }));
  await run.persistor.flush();
  markBroken();

  for (const _ of ['mended', 'after that']) {
    const next = await start();
    expect([contents(next), contents(next, 'new')]).toEqual([['to 1'], ['to new']]);
    expect(thread(next, 'new')).toMatchObject({ isTemp: true, user2: { fullname: 'Huy' } });
    const { groups, groupChanges } = next.state().chat;
    expect(groupChanges).toEqual([change]);
    expect(groups).toMatchObject([{ groupId: 5, users: [], chats: [{ content: 'Đừng nói' }] }]);
    const { replyFrom, ...rest } = metadataOf(groups[0].chats[0]);
    expect([replyFrom, rest]).toEqual([{ chatId: 1 }, { tempChatId: '1234', gif: { id: 'g' } }]);
    await next.persistor.flush();
  }
});

it('sends nothing twice: what has arrived no longer waits after a restart', async () => {
  await filled(conversation(1, 1));
  const run = await start();
  run.store.dispatch(write(1, 'hello'));
  await run.persistor.flush();
  run.store.dispatch(
    ChatSlice.actions.changeOwn({ bubbleId: 'hello', change: { sendStatus: 'sent', chatId: 3 } }),
  );
  await run.persistor.flush();
  const next = await start();
  expect(contents(next)).toEqual([]);
  expect(await read(next)).toEqual(['words 10000', 'hello']);
});

it.each([
  ['a logout', AccountActions.logout()],
  ['the end of the conversation', removeThread(1)],
])('leaves no message behind after %s', async (_, end) => {
  await filled(conversation(1, 70));
  const run = await start();
  run.store.dispatch(write(1, 'words that wait'));
  await run.persistor.flush();
  expect(await allEntries()).toContain('words that wait');
  run.store.dispatch(end);
  await run.persistor.flush();
  expect(await allEntries()).not.toContain('words ');
});

it.each([
  ['the same person', me, ['to 1'], false],
  ['the same person, after a broken screen,', me, ['to 1'], true],
  ['somebody else', { ...me, userId: 9 }, undefined, false],
])(
  'keeps what waited when the session ended for its writer alone: %s logs in',
  async (_, who, words, broke) => {
    await filled(conversation(1, 2));
    const run = await start();
    run.store.dispatch(write(1, 'to 1'));
    run.store.dispatch(AccountActions.logout('ended'));
    // Whoever reads the refusal late ends the session once more.
    run.store.dispatch(AccountActions.logout('ended'));
    expect(run.state().chat.threads).toEqual([]);
    await run.persistor.flush();
    if (broke) markBroken();
    const next = await start();
    expect(next.state().chat.threads).toEqual([]);
    next.store.dispatch(AccountActions.enter(who));
    expect(contents(next)).toEqual(words);
    await next.persistor.flush();
    expect(contents(await start())).toEqual(words);
    expect((await allEntries()).split('to 1').length > 1).toBe(Boolean(words));
  },
);

it.each([
  ['its writer', me, 'Mai mấy g'],
  ['somebody else', { ...me, userId: 9 }, undefined],
])('has half a message ready after an ended session and a new start for %s', async (_, who, words) => {
  const run = await filled(conversation(1, 2));
  run.store.dispatch(keepDraft({ key: 'user 9', draft: { text: 'Mai mấy g' } }));
  run.store.dispatch(AccountActions.logout('ended'));
  await run.persistor.flush();
  const next = await start();
  next.store.dispatch(AccountActions.enter(who));
  expect(next.state().chat.drafts['user 9']?.text).toBe(words);
  await next.persistor.flush();
  expect((await allEntries()).includes('Mai mấy g')).toBe(Boolean(words));
});

it.each([
  ['its writer', me, ['to 1'], false],
  ['its writer, whose session had ended,', me, ['to 1'], true],
  ['somebody else', { ...me, userId: 9 }, undefined, false],
])(
  'keeps what waits over a start that can’t read it, for %s who logs in then',
  async (_, who, words, ended) => {
    await filled(conversation(1, 2));
    const run = await start();
    run.store.dispatch(write(1, 'to 1'));
    if (ended) run.store.dispatch(AccountActions.logout('ended'));
    await run.persistor.flush();
    const shut = jest.spyOn(storage, 'getAll').mockRejectedValue(new Error('full'));
    const apart = await start();
    shut.mockRestore();
    apart.store.dispatch(AccountActions.enter(who));
    await apart.persistor.flush();
    const next = await start();
    expect(contents(next)).toEqual(words);
    next.store.dispatch(AppActions.updateLanguage('en'));
    await next.persistor.flush();
    const entries = await allEntries();
    expect([entries.includes('to 1'), entries.includes('words 1')]).toEqual([Boolean(words), false]);
  },
);

it('lays the pages of many short runs together', async () => {
  await filled(conversation(1, 2));
  for (let i = 0; i < 12; i++) {
    const run = await start();
    run.store.dispatch(arrive(said(i, 1)));
    await run.persistor.flush();
  }
  const run = await start();
  await read(run);
  await run.persistor.flush();
  expect(await storage.getAll('messages/')).toHaveLength(1);
  expect(await read(await start())).toHaveLength(14);
});

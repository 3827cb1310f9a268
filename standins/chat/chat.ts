import fs from 'node:fs';
import path from 'node:path';
import { profileOfPerson } from '../data/people';
import { RawReply, success, textOf, type Routes, type StandinRequest } from '../http';
import type { UploadedFile } from '../parseBody';
import { forUsers } from '../sessions';
import type { World } from '../world';
import { chatsOf, lastOf, signed, type Message, type Thread } from './conversations';

declare module '../world' {
  interface World {
    chatFiles?: UploadedFile[];
  }
}

/** Letters without their accents, as people type them in a search. */
export const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/đ/gi, 'd')
    .toLowerCase();

export const holds = (text: string, wanted: unknown) => plain(text).includes(plain(textOf(wanted).trim()));

const takesPart = (thread: Thread, userId: string) => [thread.userId1, thread.userId2].includes(userId);

/** What a user still sees of a conversation that they deleted once. */
const seenBy = (thread: Thread, userId: string): Message[] =>
  thread.chats.filter(({ chatId }) => chatId > (thread.deleted[userId] ?? 0));

const describe = (world: World, thread: Thread, userId: string) => {
  const { threadId, userId1, userId2 } = thread;
  return {
    threadId,
    userId1,
    userId2,
    user1: profileOfPerson(world, userId1),
    user2: profileOfPerson(world, userId2),
    ...lastOf({ chats: seenBy(thread, userId) }),
  };
};

/** Keeps the files of an upload and gives their paths on this host. */
const keep = ({ body }: StandinRequest, world: World) => {
  const kept = (world.chatFiles ??= []);
  return Object.values((body?.files ?? {}) as Record<string, UploadedFile>).map((file) => ({
    path: `media/${kept.push(file) - 1}/${encodeURIComponent(file.name)}`,
  }));
};

/** Conversations of two people. */
export const routes: Routes = {
  'GET /api/v1/chat/threads': forUsers((userId, _, world) =>
    success({
      threads: chatsOf(world)
        .threads.filter((one) => takesPart(one, userId) && seenBy(one, userId).length > 0)
        .map((one) => describe(world, one, userId)),
    }),
  ),
  'GET /api/v1/chat/thread/:id': forUsers((userId, { params }, world) => {
    const thread = chatsOf(world).threads.find(({ threadId }) => String(threadId) === params.id);
    if (!thread || !takesPart(thread, userId))
      return { result: 'failed', reason: 'Không tìm thấy hội thoại' };
    return success({
      thread: describe(world, thread, userId),
      chats: seenBy(thread, userId).map(signed(world)),
    });
  }),
  'POST /api/v1/chat/delete': forUsers((userId, { body }, world) => {
    const ids = [body?.threadIds ?? []].flat().map(String);
    for (const thread of chatsOf(world).threads) {
      if (ids.includes(String(thread.threadId))) thread.deleted[userId] = thread.chats.at(-1)?.chatId ?? 0;
    }
    return success();
  }),
  'GET /api/v1/chat/search': forUsers((userId, { query }, world) =>
    success({
      chats: chatsOf(world)
        .threads.filter((one) => takesPart(one, userId))
        .flatMap((thread) =>
          seenBy(thread, userId)
            .filter(({ type, content }) => type === 'text' && holds(content, query.get('q')))
            .map((chat) => ({ ...signed(world)(chat), thread: describe(world, thread, userId) })),
        ),
    }),
  ),

  'POST /api/v1/chat/upload': forUsers((_, request, world) => success({ media: keep(request, world) })),
  // On no other host: what anybody has sent isn't the brand's own page.
  'GET /media/:index/:name': ({ host, params }, world) => {
    const file = host === 'chat' && world.chatFiles?.[Number(params.index)];
    return file ? new RawReply(200, file.content, { 'content-type': file.type }) : new RawReply(404, '');
  },
  'GET /files/binh-minh.mp4': () =>
    new RawReply(200, fs.readFileSync(path.join(__dirname, '../data/sunrise.mp4')), {
      'content-type': 'video/mp4',
    }),
  'GET /files/de-cuong-xac-suat.txt': () =>
    'Đề cương Xác suất thống kê\n1. Biến cố và xác suất\n2. Biến ngẫu nhiên\n3. Ước lượng\n4. Kiểm định giả thuyết\n',
};

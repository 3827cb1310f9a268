import { credit } from '../contest/contestants';
import { profileOfPerson } from '../data/people';
import { textOf } from '../http';
import { chatDay } from '../game/pets';
import { subscriberOf } from '../world';
import { answerAsFriend } from './answerAsFriend';
import { chatsOf, threadBetween, write, type Group, type Message, type Thread } from './conversations';
import type { Frame, FrameHandler, Line } from './line';

type Words = Omit<Message, 'chatId' | 'time'>;

const wordsOf = ({ chat }: Frame, userId: string): Words => ({
  userId,
  type: chat?.type ?? 'text',
  content: textOf(chat?.content),
  metadata: chat?.metadata,
});

const sender = ({ world }: Line, userId: string) => ({
  userId,
  fullname: profileOfPerson(world, userId)?.fullname,
});

/** Writes to one person and lets the other one know. */
export function writeTo(line: Line, thread: Thread, words: Words) {
  const chat = write(line.world, thread, words);
  const other = thread.userId1 === words.userId ? thread.userId2 : thread.userId1;
  // The first words of a day feed the pet of the two.
  const pet = chatDay(line.world, words.userId, other) ? { pet: 1 } : {};
  line.tell(other, { command: 'onChat', chat, from: sender(line, words.userId), ...pet });
  return { chat, other, ...pet };
}

/** Writes to a group. Everybody in it hears of it, the sender's phone too. */
export function writeToGroup(line: Line, group: Group, words: Words) {
  const chat = write(line.world, group, words);
  const { groupId, name } = group;
  const frame = { command: 'onGroupChat', chat, group: { groupId, name }, from: sender(line, words.userId) };
  for (const { userId } of group.members) line.tell(userId, frame);
  return chat;
}

/** People whom nobody can log in as answer by themselves. */
const isPlayed = ({ world }: Line, userId: string) =>
  !subscriberOf(world, userId) && Boolean(profileOfPerson(world, userId));

const chat: FrameHandler = (frame, userId, line) => {
  const toId = textOf(frame.toId);
  if (!profileOfPerson(line.world, toId))
    return { command: 'chat', result: 'failed', chat: frame.chat, reason: 'Người dùng không tồn tại' };
  credit(line.world, userId, frame.missionCommunityId);
  const thread = threadBetween(line.world, userId, toId);
  const { other, ...written } = writeTo(line, thread, wordsOf(frame, userId));
  if (isPlayed(line, other))
    answerAsFriend(line.world, other, written.chat, (words) => writeTo(line, thread, words));
  return { command: 'chat', result: 'success', ...written };
};

const groupChat: FrameHandler = (frame, userId, line) => {
  const group = chatsOf(line.world).groups.find((one) => String(one.groupId) === textOf(frame.groupId));
  if (!group?.members.some((one) => one.userId === userId))
    return { command: 'groupChat', result: 'failed', chat: frame.chat, reason: 'Bạn không ở trong nhóm này' };
  credit(line.world, userId, frame.missionCommunityId);
  const written = writeToGroup(line, group, wordsOf(frame, userId));
  const friend = group.members.find((one) => isPlayed(line, one.userId));
  if (friend) answerAsFriend(line.world, friend.userId, written, (words) => writeToGroup(line, group, words));
  return { command: 'groupChat', result: 'success', chat: written };
};

export const chatFrames: Record<string, FrameHandler> = { chat, groupChat };

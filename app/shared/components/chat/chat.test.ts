import type { ChatMessage } from '@/store/chat/records';
import { actsOf } from './actsOf';
import { captionOf } from './Quote';
import { isEvent, newestFirst, toSections, type DayRow } from './daySections';
import { folded } from './MessageText';
import { findRanges } from './TextHighlighter';

const at = (time: string, more: object = {}) => ({ time: `2026-12-2${time}`, ...more });
const names = (rows: DayRow[]) =>
  rows.map((row) => ('content' in row ? row.content : (row.metadata as { name: string }).name));

const film = { type: 'image', metadata: { type: 'video/mp4' } };

it.each<[string, ChatMessage, string]>([
  ['words', { type: 'text' }, 'hold answer'],
  ['words on their way', { type: 'text', sendStatus: 'sending' }, 'hold'],
  ['words that have failed', { type: 'text', sendStatus: 'failed' }, 'decide hold'],
  ['words that only the list of conversations has told', { type: 'text', chatId: 'tempLastChat1' }, 'hold'],
  ['a film', film, 'hold answer share'],
  ['a film that has yet to leave', { ...film, sendStatus: 'sending' }, 'decide'],
  ['a film that has left', { ...film, sendStatus: 'sending', tries: 1 }, ''],
  ['a film that has failed', { ...film, sendStatus: 'failed', tries: 1 }, 'decide'],
  ['a call', { type: 'call' }, ''],
])('knows what can be done with %s', (_, chat, acts) => {
  const can = Object.entries(actsOf(chat)).filter(([, may]) => may);
  expect(can.map(([act]) => act).join(' ')).toBe(acts);
});

it('orders what was said within one second as the server has it, however exact each time is', () => {
  const at = (chatId: number | undefined, time: string) => ({ chatId, time });
  const chats = [
    at(1, '2026-12-24T03:00:05.200Z'),
    at(3, '2026-12-24 10:00:05'),
    at(undefined, '2026-12-24 10:00:05'),
    at(2, '2026-12-24T03:00:05.900Z'),
  ];
  expect(newestFirst(chats).map(({ chatId }) => chatId)).toEqual([undefined, 3, 2, 1]);
});

it('puts appointments where they were made, and leaves out those of silent days', () => {
  const chats = newestFirst([
    at('2 10:00:00', { content: 'ten' }),
    at('2 12:00:00', { content: 'noon' }),
    at('2 11:00:00', { content: 'eleven' }),
    at('1 23:00:00', { content: 'night' }),
  ]);
  const event = (time: string, name: string) => ({ type: 'event' as const, ...at(time), metadata: { name } });
  const events = [event('2 11:30:00', 'picnic'), event('2 09:00:00', 'early'), event('0 09:00:00', 'silent')];
  const sections = toSections(chats, events);
  expect(sections.map(({ data }) => names(data))).toEqual([
    ['noon', 'picnic', 'eleven', 'ten', 'early'],
    ['night'],
  ]);
  expect(sections[0].date).toBe('2026-12-22 09:00:00');
});

it('takes no friend’s message for an appointment, whatever it calls itself', () => {
  for (const id of [{ chatId: 1 }, { bubbleId: 'passed on' }])
    expect(isEvent({ type: 'event', metadata: {}, ...id })).toBe(false);
});

it('takes the later stored of two messages of one second for the newer one', () => {
  const chats = newestFirst([
    at('2 10:00:00', { content: 'first' }),
    at('2 10:00:00', { content: 'second' }),
  ]);
  expect(chats.map(({ content }) => content)).toEqual(['second', 'first']);
});

it('lays what is said next on top, and what came late into its place', () => {
  const said = [at('2 10:00:00', { content: 'ten' }), at('2 12:00:00', { content: 'noon' })];
  const after = (more: object) => newestFirst([...said, more]).map(({ content }) => content);
  newestFirst(said);
  expect(after(at('2 13:00:00', { content: 'one' }))).toEqual(['one', 'noon', 'ten']);
  expect(after(at('2 11:00:00', { content: 'eleven' }))).toEqual(['noon', 'eleven', 'ten']);
});

it.each([
  [
    'Việt và VIET',
    ['viet'],
    [
      [0, 4],
      [8, 12],
    ],
  ],
  [
    'a (b) (c',
    ['('],
    [
      [2, 3],
      [6, 7],
    ],
  ],
  ['Đường dài', ['duong d', 'dai'], [[0, 9]]],
  ['không có gì', ['x', ''], []],
])('marks in "%s" what %j finds', (text, words, ranges) => {
  expect(findRanges(text, words, folded)).toEqual(ranges);
});

it.each([
  [1, 1, 'Bạn đã trả lời chính mình'],
  [1, 2, 'Bạn đã trả lời Lan'],
  [2, 2, 'Lan đã trả lời chính mình'],
  [2, 1, 'Lan đã trả lời bạn'],
  [3, 2, 'Kiệt đã trả lời Lan'],
  [4, 1, 'Ngọc Ú đã trả lời bạn'],
])('says who answers whom: %d to %d', (userId, quoted, caption) => {
  const partners = [
    { userId: 2, nickname: 'Lan' },
    { userId: 3, nickname: 'Kiệt' },
    { userId: 4, basicProfile: { fullname: 'Hoàng Bảo Ngọc', nickname: 'Ngọc Ú' } },
  ];
  expect(captionOf({ userId, replyFrom: { userId: quoted } }, partners, '1')).toBe(caption);
});

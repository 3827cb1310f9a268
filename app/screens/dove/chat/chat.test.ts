import type { ChatState } from '@/store/chat/ChatSlice';
import { eventMoment } from '@/shared/clan/eventDate';
import { forwardTargets, matchesTarget } from './forwardTargets';
import { durationText, filesByMonth, sizeText } from './sharedMedia';

const friend = (id: number, installedApp = 1) =>
  ({
    userId: id,
    friendId: id,
    confirmed: 1,
    installedApp,
    basicProfile: { id, fullname: `F${id}` },
  }) as never;

it('offers groups, partners and friends with the app, each person once', () => {
  const threads = [
    { threadId: 1, userId1: 7, userId2: 8, user2: { id: 8, fullname: 'Lan', phone: '795111204' } },
    { threadId: 2, userId1: 9, userId2: 7, user2: { id: 7 } },
    { threadId: 'id1a', userId1: 7, userId2: 10, user2: { id: 10 }, isTemp: true },
  ];
  const groups = [{ groupId: 41, name: 'Trà', users: [{ basicProfile: { fullname: 'Huy' } }] }];
  const state = { groups, threads, friends: [friend(8), friend(9), friend(11, 0)] } as unknown as ChatState;
  const targets = forwardTargets(state, '7');
  expect(targets.map(({ type, infos }) => `${type} ${infos.id}`)).toEqual([
    'Group 41',
    'Friend 8',
    'Friend 9',
  ]);
  const find = (words: string) =>
    targets.filter((one) => matchesTarget(one, words)).map(({ infos }) => infos.id);
  expect([find('Huy'), find('0795111204'), find('lan')]).toEqual([[41], [8], []]);
});

it.each([
  [5, '00 : 05'],
  [59.9, '00 : 59'],
  ['3600', '01 : 00 : 00'],
  [undefined, '00 : 00'],
])('reads a length of %s seconds as %s', (seconds, text) => expect(durationText(seconds)).toBe(text));

it.each([
  [500, '500 Bytes'],
  ['1536', '1.5 KB'],
  [1024 * 1024, '1 MB'],
  ['x', '0 Bytes'],
])('reads a size of %s as %s', (size, text) => expect(sizeText(size)).toBe(text));

it('puts files under the months in which they were sent, the newest first', () => {
  const files = ['2024-03-01', '2024-02-01', '2024-03-09', '2024-03-10'].map((day) => ({
    time: `${day} 10:00:00`,
  }));
  const lines = filesByMonth(files).map((line) =>
    'month' in line ? line.month : line.file.time?.slice(5, 10),
  );
  expect(lines).toEqual(['Tháng 3/2024', '03-10', '03-09', 'Tháng 2/2024', '02-01', 'Tháng 3/2024', '03-01']);
});

it('says when an appointment takes place', () => {
  expect(eventMoment('2026-12-27 17:30:00')).toBe('Chủ Nhật, ngày 27 tháng 12 lúc 17:30');
});

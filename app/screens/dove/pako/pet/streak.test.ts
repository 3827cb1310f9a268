import type { SharedPet } from '@/store/dove/socialRecords';
import { cardsOf, challengeOf, clock, fillsOf, lostAt, nodeOf } from './streak';

const stones = [
  { streak: 7, name: 'Thân thiết' },
  { streak: 30, name: 'Chăm chỉ' },
];

test.each([
  [0, [0, 0], ['ahead', 'ahead'], 'Thân thiết đầu tiên nhé!'],
  [7, [0.5, 0], ['reached', 'ahead'], 'Chăm chỉ  nhé!'],
  [10, [0.63, 0], ['reached', 'ahead'], 'Chăm chỉ  nhé!'],
  [25, [1, 0.28], ['reached', 'ahead'], 'Chăm chỉ  nhé!'],
  [30, [1, 0.5], ['past', 'reached'], 'Chăm chỉ  nhé!'],
  [31, [1, 1], ['past', 'past'], 'Chăm chỉ  nhé!'],
])('%s days fill the bar to %j', (streak, expected, signs, challenge) => {
  const fills = fillsOf(stones, streak);
  expect(fills.map((fill) => Math.round(fill * 100) / 100)).toEqual(expected);
  expect(fills.map((_, i) => nodeOf(fills, i))).toEqual(signs);
  expect(challengeOf(stones, streak)).toBe(`Cùng duy trì streak để chinh phục thử thách ${challenge}`);
});

test('without milestones there is no challenge', () => expect(challengeOf([], 5)).toBeNull());

test('a pet that got tired is lost two days after that morning, and hours run past a day', () => {
  const tired = new Date(2026, 4, 3, 10);
  expect(lostAt({ lastTiredTime: tired.toISOString() })).toBe(new Date(2026, 4, 5).getTime());
  expect(clock((new Date(2026, 4, 5).getTime() - tired.getTime()) / 1000)).toBe('38:00:00');
  expect(lostAt({ lastTiredTime: null })).toBeNull();
});

test('cards tell which pets are unlocked, their names, and what the others take', () => {
  const pet = {
    petUserId: 61,
    pets: '1, 2,4',
    petIdCurrent: '2',
    name: 'Mít',
    petUnlocks: [
      { petId: 1, name: '' },
      { petId: 2, name: 'Cũ' },
    ],
  } as SharedPet;
  const catalogue = [1, 2, 3, 4].map((petId) => ({ petId, name: `Pet ${petId}` }));
  const milestones = [{ petRewardId: 1, streak: 30, PetInfo: { petId: '3' } }];
  expect(
    cardsOf(pet, catalogue, milestones).map(({ unlock, currentPet, myName, streakDays }) => [
      unlock,
      currentPet,
      myName,
      streakDays,
    ]),
  ).toEqual([
    [true, false, 'Pet 1', -1],
    [true, true, 'Mít', -1],
    [false, false, '', 30],
    [true, false, '', -1],
  ]);
  expect(cardsOf({ ...pet, pets: 3 }, catalogue, [])[2].unlock).toBe(true);
});

import type { ClosetItem } from '@/store/dove/DoveSlice';
import { actFor, saleOf, sectionsOf } from './costumes';
import { forStreak } from './forStreak';

const item = (more: Partial<ClosetItem>): ClosetItem => ({
  itemId: 'COSTUME_1',
  itemType: 'COSTUME',
  name: 'Múa lân',
  priceByCoin: 80,
  ...more,
});

test.each([
  [75, 100, 25],
  [80, 100, 20],
  [2, 3, 33],
  [100, 100, 0],
  [120, 100, 0],
  [50, undefined, 0],
])('a costume for %s instead of %s coins is %s %% cheaper', (priceByCoin, before, percent) => {
  expect(saleOf(item({ priceByCoin, beforeDiscountPriceByCoin: before }))).toBe(percent);
});

test('costumes stand under their category, both in the order of the server', () => {
  const sections = sectionsOf([
    item({ itemId: 'a', categoryId: 9 }),
    item({ itemId: 'p', itemType: 'PET', categoryId: 9 }),
    item({ itemId: 'b', categoryId: 2 }),
    item({ itemId: 'c', categoryId: '9' }),
  ]);
  expect(sections.map(({ costumes }) => costumes.map(({ itemId }) => itemId))).toEqual([['a', 'c'], ['b']]);
});

const mine = { owned: new Set(['COSTUME_1']), worn: new Set<string>() };
const others = { owned: new Set<string>(), worn: new Set<string>() };
test.each([
  ['not owned', {}, others, 'buy'],
  ['owned', {}, mine, 'wear'],
  ['worn', {}, { ...mine, worn: mine.owned }, null],
  ['for an older mascot', { requireLevelCode: 'LEVEL_10' }, others, 'above'],
  ['a gift for an older mascot', { requireLevelCode: 'LEVEL_10' }, mine, 'wear'],
  ['for a younger mascot, owned or not', { maxLevelCode: 'LEVEL_2' }, mine, 'outgrown'],
  ['with a level that has no number', { requireLevelCode: 'LEVEL_', maxLevelCode: 'BABY' }, others, 'buy'],
])('a costume %s', (_, more, wardrobe, act) => {
  expect(actFor(item(more), { ...wardrobe, level: 'LEVEL_5' })).toBe(act);
});

test.each([
  [{ bg_streak_10: 'young', bg_streak11_: 'old' }, 12, 'old'],
  [{ bg_streak_10: 'young', bg_streak11_: 'old' }, 10, 'young'],
  [{ bg_streak5_9: 'a', bg_streak7_20: 'b' }, 8, 'a'],
  [{ bg_streakx_y: 'odd', tiredImage: 'z' }, 3, undefined],
])('of %j a streak of %s takes %s', (assets, streak, found) => {
  expect(forStreak(assets as Record<string, string>, 'bg_streak', streak)).toBe(found);
});

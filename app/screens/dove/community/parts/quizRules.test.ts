import { contestRules, orderOfPicks } from './quizRules';

test('whole numbers come first by size, the rest as it was picked', () => {
  expect(orderOfPicks(['b', '10', 'A', '2', '02'])).toEqual(['2', '10', 'b', 'A', '02']);
});

test.each([
  [true, { time: 5, point: 10, repeatPoint: 5 }, 5],
  [true, { time: 5, point: 10 }, 10],
  [false, { time: 5, point: 10, repeatPoint: 5 }, 10],
])('played again: %s, a band %j is worth %i', (isRepeat, band, worth) => {
  expect(contestRules(isRepeat).worth!(band)).toBe(worth);
});

import { figureSize } from './figureSize';

test.each([
  ['2.450', 66, 14, 14],
  ['987.654.321', 66, 14, 9.6],
  ['987.654.321 đ', 129, 20, 16.4],
  ['', 66, 14, 14],
])('%s in %d points', (amount, room, size, expected) => {
  expect(figureSize(amount, room, size)).toBeCloseTo(expected, 0);
});

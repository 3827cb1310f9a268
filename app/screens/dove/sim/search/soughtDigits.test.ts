import { soughtDigits } from './soughtDigits';

it.each([
  [
    '0795123485',
    '["5#4","8#9"]',
    [
      [3, 4],
      [8, 9],
    ],
  ],
  ['0795123485', '["9#4"]', []],
  ['0795122005', '2005|05', [[6, 10]]],
  ['0795123405', '2005|05', [[8, 10]]],
  ['0795200512', '2005|05', []],
  ['0795123484', '["3","4"]', [[9, 10]]],
  ['0795123485', '', []],
  ['0795123485', undefined, []],
])('marks in %s what %s asks for', (number, query, marked) => {
  expect(soughtDigits(number, query)).toEqual(marked);
});

import { dayFirst, monthFirst } from './cardDates';

it.each([
  ['05/06/1990', '06/05/1990', '05/06/1990'],
  ['5-6-1990', '06/05/1990', '05/06/1990'],
  ['1990-06-05', '06/05/1990', '05/06/1990'],
  ['31/12/2004', '12/31/2004', '31/12/2004'],
  // What no calendar has reaches the user as it was printed
  ['31/02/2000', '02/31/2000', '31/02/2000'],
  ['không thời hạn', 'không thời hạn', 'không thời hạn'],
  [null, '', ''],
])('%s is held as %s and shown as %s', (printed, held, shown) => {
  expect(monthFirst(printed)).toBe(held);
  expect(dayFirst(held)).toBe(shown);
});

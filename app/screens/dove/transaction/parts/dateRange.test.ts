import dayjs from 'dayjs';
import 'dayjs/locale/vi';
import { lastTwoMonths, monthsOf, rangeOptions } from './dateRange';

beforeAll(() => void dayjs.locale('vi'));

it('offers this week, and four months from the one in which it ends', () => {
  const [week, ...months] = rangeOptions(dayjs('2024-05-30'));
  expect(week).toMatchObject({ from: '2024-05-27', to: '2024-06-02', title: 'Tuần này' });
  expect(months.map(({ title }) => title)).toEqual([
    'tháng 6/2024',
    'tháng 5/2024',
    'tháng 4/2024',
    'tháng 3/2024',
  ]);
  expect(months[3]).toMatchObject({ from: '2024-03-01', to: '2024-03-31', key: '03/2024' });
  expect(lastTwoMonths(dayjs('2024-04-30'))).toEqual({ from: '2024-02-29', to: '2024-04-30' });
});

it.each([
  ['a range that ends earlier in its month than it began', '2024-03-15', '2024-05-10', ['05', '04', '03']],
  ['a week across two months', '2024-05-27', '2024-06-02', ['06', '05']],
  ['a year', '2023-12-31', '2024-02-01', ['02', '01', '12']],
  ['days in the wrong order within weeks', '2024-05-20', '2024-05-10', ['05']],
  ['days in the wrong order', '2024-05-10', '2024-04-05', []],
  ['a missing day', '', '2024-04-05', []],
])('asks for every month of %s', (_, from, to, expected) => {
  const months = monthsOf({ from, to });
  expect(months.map((month) => month.from.slice(5, 7))).toEqual(expected);
  for (const month of months) expect(dayjs(month.from).endOf('month').format('YYYY-MM-DD')).toBe(month.to);
});

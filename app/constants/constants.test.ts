import { routes } from '@/navigation/routes';
import { additionalPackageList, packageList } from './catalogues/packageList';
import { Const } from './Const';
import { ScreenNames } from './ScreenNames';

test('every registered route can be named', () => {
  const names = new Set<string>(Object.values(ScreenNames));
  expect(names.size).toBe(307);
  expect(Object.keys(routes).filter((route) => !names.has(route))).toEqual([]);
});

test('the packages of a first start say what they cost and for how long', () => {
  const rows = [...packageList, ...additionalPackageList]
    .flat()
    .map((one) => [one.id, one.code, one.size, one.price, one.efficiency_text].join(' '));
  expect(rows).toEqual([
    '1 VK60 60K 60000 30 ngày',
    '4 VK90 90K 90000 30 ngày',
    '7 VK120 120K 120000 30 ngày',
    '2 3VK60 180K 180000 3 tháng',
    '5 3VK90 270K 270000 3 tháng',
    '8 3VK120 360K 360000 3 tháng',
    '3 6VK60 360K 360000 6 tháng',
    '6 6VK90 540K 540000 6 tháng',
    '9 6VK120 720K 720000 6 tháng',
    '10 12VK60 720K 720000 12 tháng',
    '11 12VK90 1080K 1080000 12 tháng',
    '12 12VK120 1440K 1440000 12 tháng',
    '161 VKD5 5K 5000 24 giờ',
  ]);
});

test('each day of the year belongs to one zodiac sign', () => {
  const dayOf = (date: string) => {
    const [day, month] = date.split('/').map(Number);
    return Date.UTC(2023, month - 1, day) / 86_400_000;
  };
  const next = (i: number) => Const.zodiacSign[(i + 1) % 12];
  const gaps = Const.zodiacSign.map(({ toDate }, i) => (dayOf(next(i).fromDate) - dayOf(toDate) + 365) % 365);
  expect(gaps).toEqual(Array(12).fill(1));
});

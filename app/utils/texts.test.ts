import { i18nConfig } from '@/i18n/i18n';
import { formatCurrency } from './formatCurrency';
import { formatCurrencyK } from './formatCurrencyK';
import { formatDateDDMMYYY_2_MMDDYYY } from './formatDateDDMMYYY_2_MMDDYYY';
import { formatPhoneNumber } from './formatPhoneNumber';
import { formatSimNumber } from './formatSimNumber';
import { formatTime } from './formatTime';
import { humanizeTimeAgo } from './humanizeTimeAgo';
import { isMatchSearch } from './isMatchSearch';
import { isValidNumber } from './isValidNumber';
import { isValidPhone } from './isValidPhone';
import { nonAccentVietnamese } from './nonAccentVietnamese';
import { padStartPhoneNumber } from './padStartPhoneNumber';
import { amountText, priceText } from './priceText';
import { readDate } from './readDate';
import { trimPhoneNumber } from './trimPhoneNumber';
import { urlify } from './urlify';

test('numbers are told from what only looks like one', () => {
  const numeric = [0, -1.5, ' ', '0x10', '1e3', ' 42 '];
  const others = ['', '12abc', Infinity, 'Infinity', NaN, true, null, undefined];
  expect(numeric.filter((one) => !isValidNumber(one))).toEqual([]);
  expect(others.filter(isValidNumber)).toEqual([]);
});

test.each([
  [2500000, '2.500.000 đ'],
  [-20000, '20.000 đ'],
  ['1500.5', '1.501 đ'],
  [0, '0 đ'],
  ['abc', 0],
])('%s is %s in money', (value, text) => expect(formatCurrency(value)).toBe(text));

test.each([
  [[999], 999],
  [[1000], '1K'],
  [[1001], '1.0K'],
  [[1050], '1.1K'],
  [[1150], '1.2K'],
  [[999999], '1000.0K'],
  [[1e9], '1000M'],
  [[1e10], '10G'],
  [[1999, false, true], '1K'],
  [[100, false, true], '0.1K'],
  [[150, false, true], '150'],
  [[500, true, true], '500'],
  [[-1200, false, true], '-1.2K'],
] as [[number, boolean?, boolean?], unknown][])('the short amount of %j is %s', (given, text) =>
  expect(formatCurrencyK(...given)).toBe(text),
);

test.each([
  [[150_000], '150K'],
  [[1_200_000], '1.2M'],
  [[1_440_000], '1.440.000 đ'],
  [['1239000'], '1.239.000 đ'],
  [[1_440_000, true], '1440K'],
  [[59_900, true], '59.900 đ'],
  [[125_500], '125.5K'],
  [[0], '0'],
  [[undefined], '0'],
  [['90.000'], '90K'],
  [[' 1.440.000 '], '1.440.000 đ'],
  [['5000.000'], '5K'],
  [['0.500'], '1 đ'],
] as [[unknown, boolean?], string][])('the price %j is told exactly: %s', (given, text) =>
  expect(priceText(...given)).toBe(text),
);

test('the amounts of a sum are read as prices are', () => {
  expect(['12.500', '90.000', '5000.000', 12500].map(amountText)).toEqual([
    '12.500 đ',
    '90K',
    '5K',
    '12.500 đ',
  ]);
});

test.each([
  // As typed, without its prefix, the way people write it.
  ['+84987654321', '987654321', '0987654321'],
  ['84987654321', '987654321', '0987654321'],
  ['0987654321', '987654321', '0987654321'],
  ['987654321', '987654321', '0987654321'],
  ['849876543', '849876543', '0849876543'],
  ['0123', '0123', '0123'],
])('the number %s goes both ways', (typed, short, national) => {
  expect([trimPhoneNumber(typed), padStartPhoneNumber(typed)]).toEqual([short, national]);
});

test('what is no mobile number is refused', () => {
  const wrong = ['|12345678', '090912345678', '0987 654 321', '0187654321', '098765432', '', null];
  expect(wrong.filter(isValidPhone)).toEqual([]);
});

test('numbers are grouped for reading', () => {
  expect(['987654321', '0987654321', '84987654321', '987654'].map(formatPhoneNumber)).toEqual([
    '987 654 321',
    '0987 654 321',
    '8498 765 4321',
    '9876 54 ',
  ]);
  expect([formatSimNumber('0987654321'), formatSimNumber('')]).toEqual(['0987-654-321', undefined]);
});

test('a search finds names however they are typed', () => {
  expect(nonAccentVietnamese('Đường Nguyễn Huệ')).toBe('Duong Nguyen Hue');
  expect(isMatchSearch('Hồ Chí Minh', 'ho chi')).toBe(true);
  expect(isMatchSearch('Hồ\u00A0Chí', 'hochi')).toBe(false);
  expect(isMatchSearch(42, '4')).toBe(false);
});

test('only whole web addresses are taken out of a message', () => {
  expect(urlify('xem HTTPS://a.vn/x?y=1 và http://b.vn nha, xhttp://c.vn')).toEqual([
    'HTTPS://a.vn/x?y=1',
    'http://b.vn',
  ]);
  expect(urlify('a.vn')).toBeNull();
});

test('a date that does not exist is left as it was typed', () => {
  expect(
    ['31/12/2026', '31122026', '31/02/2026', 'mai'].map((one) => formatDateDDMMYYY_2_MMDDYYY(one)),
  ).toEqual(['12/31/2026', '12/31/2026', '31/02/2026', 'mai']);
});

test.each([
  ['2026-03-05', '2026-03-05T00:00:00.000'],
  ['2026-03-05 07:08:09', '2026-03-05T07:08:09.000'],
  ['2026-03-05 07:08:09.5', '2026-03-05T07:08:09.500'],
])('%s is a local time', (text, local) => {
  expect(readDate(text)?.toDate()).toEqual(new Date(Date.parse(local)));
  expect(readDate(text)?.format('YYYY-MM-DDTHH:mm:ss.SSS')).toBe(local);
});

test('a time of another zone is turned into ours, and no date is made up', () => {
  const same = ['2026-03-05T07:08:09Z', '2026-03-05 14:08:09 +0700', '2026-03-05T03:38:09-03:30'];
  expect(same.map((text) => readDate(text)?.valueOf())).toEqual(
    same.map(() => Date.UTC(2026, 2, 5, 7, 8, 9)),
  );
  const none = ['2026-02-30', '2026-13-01', '05/03/2026', '', 'mai', NaN, null, true, {}];
  expect(none.map(readDate)).toEqual(none.map(() => null));
  expect(formatTime('05/03/2026')).toBe('05/03/2026');
  expect(formatTime(undefined)).toBe('');
});

describe('times near now', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date('2026-06-15T12:00:00') }));
  afterEach(() => {
    jest.useRealTimers();
    i18nConfig.changeLanguage('vi');
  });

  test.each([
    [-30, 'vài giây trước', 'a few seconds ago'],
    [3, 'vài giây trước', 'a few seconds ago'],
    [-5 * 60, '5 phút trước', '5 minutes ago'],
    [-45 * 60, '1 giờ trước', 'an hour ago'],
    [-90 * 60, '2 giờ trước', '2 hours ago'],
    [-21.5 * 3600, '1 ngày trước', 'a day ago'],
    [-36 * 3600, '2 ngày trước', '2 days ago'],
    [5 * 60, '5 phút nữa', 'in 5 minutes'],
    [-49 * 3600, '13/06 11:00', '13/06 11:00'],
    [-200 * 24 * 3600, '27/11/2025 12:00', '27/11/2025 12:00'],
  ])('%d seconds away reads "%s" and "%s"', (seconds, vi, en) => {
    const time = Date.now() + seconds * 1000;
    const inLanguage = (code: string) => {
      i18nConfig.changeLanguage(code);
      return humanizeTimeAgo(time);
    };
    expect([inLanguage('vi'), inLanguage('en')]).toEqual([vi, en]);
  });
});

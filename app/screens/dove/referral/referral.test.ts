import { settings } from '@/constants/settings';
import { refererOf, type S2SHistoryRow } from '@/store/dove/socialRecords';
import { byDay } from './byDay';
import { boxesIn, codeLetters, labelOf, offerLink, personalLink, prizesOf, splitCode } from './referral';
import { timeRanges } from './timeRanges';

it.each([
  [undefined, null],
  ['', null],
  ['GIFT_BOX,1;LUCKY_BOX,2', 3],
  ['GIFT_BOX', 0],
  ['GIFT_BOX,2;', 2],
])('counts the boxes of %p', (promotions, count) => {
  expect(boxesIn(promotions)).toBe(count);
});

it('names only prizes that were earned, boxes also when nobody says how many', () => {
  expect(prizesOf({ airTime: 0, promotions: 'GIFT_BOX', zorbit: 50 })).toEqual([
    { icon: 'icDoveBox', amount: 0 },
    { icon: 'icZorbit', amount: 50 },
  ]);
});

it.each([null, '', [], {}, { nickname: null, avatar: null }])('takes %j for nobody', (referer) => {
  expect(refererOf({ referer } as never)).toBeUndefined();
});

it('builds each link for the site of its environment', () => {
  Object.assign(settings, { secure: true });
  const { web, webDev, appLink } = Object.assign(settings.sites, {
    web: 'www.test',
    webDev: 'dev.test',
    appLink: 'app.test',
  });
  const scheme = personalLink('', 'PROD').split('://')[0];
  expect(personalLink('S2S.ANH', 'PROD')).toBe(`${scheme}://${web}?ref=S2S.ANH`);
  expect(offerLink('PACKAGE', 'VK90', 'S2S.ANH', 'DEV')).toBe(
    `${scheme}://${webDev}/san-pham/VK90?ref=S2S.ANH`,
  );
  expect(offerLink('PTM', '', '', 'PROD')).toBe(`${scheme}://${web}/sim-data?packageCode=&ref=`);
  expect(offerLink('DOWNLOAD', 'VK90', 'S2S.ANH', 'DEV')).toBe(`${scheme}://${appLink}/app?ref=S2S.ANH`);
  expect(offerLink('OTHER', 'VK90', 'S2S.ANH', 'PROD')).toBe('');
});

it('takes one beginning off a code, and a letter away together with its accent', () => {
  expect(splitCode('S2S.S2S.AN')).toEqual(['S2S.', 'S2S.AN']);
  expect(splitCode('ANH')).toEqual(['', 'ANH']);
  expect(codeLetters('Anh-2 .k\u0065\u0301o')).toBe('Anh2ko');
});

it('tells what a friend did', () => {
  const rows: [Partial<S2SHistoryRow>, string][] = [
    [{ type: 'DOWNLOAD' }, 'Mời tải app'],
    [{ type: 'PACKAGE', packageCodes: 'VK90' }, 'Mời đăng ký gói VK90'],
    [{ type: 'PTM', packageCodes: '' }, 'Mời mua SIM'],
    [{ type: 'PTM', packageCodes: 'VK90' }, 'Mời mua SIM kèm gói VK90'],
  ];
  for (const [row, label] of rows) expect(labelOf(row as S2SHistoryRow)).toBe(label);
});

describe('at the end of May', () => {
  beforeAll(() => void jest.useFakeTimers({ now: new Date(2026, 4, 31, 15) }));
  afterAll(() => void jest.useRealTimers());

  it('goes back by whole days and calendar months', () => {
    const to = '2026-05-31 23:59:59';
    expect(timeRanges().map(({ from }) => from)).toEqual([
      undefined,
      '2026-05-24 00:00:00',
      '2026-04-30 00:00:00',
      '2026-02-28 00:00:00',
      '2025-11-30 00:00:00',
    ]);
    expect(timeRanges()[2]).toMatchObject({ to });
  });
});

it('keeps a day together, whatever page its rows came with', () => {
  const row = (createdAt: string) => ({ type: 'DOWNLOAD', createdAt }) as S2SHistoryRow;
  const days = byDay(
    [row('2026-12-21T12:00:00'), row('2026-12-20T12:00:00'), row('2026-12-21 08:00:00')],
    'vi',
  );
  expect(days.map(({ title, rows }) => [title, rows.length])).toEqual([
    ['21/12/2026 - Thứ hai', 2],
    ['20/12/2026 - Chủ nhật', 1],
  ]);
});

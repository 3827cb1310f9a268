import dayjs from 'dayjs';
import { firstBank } from './banks';
import { needsCaptcha, readCardCode } from './scratchCard';

test.each([
  [3, 1, false],
  [4, 59, true],
  [4, 61, false],
])('%i wrong cards, the last %i minutes ago: a captcha %p', (topUpFailedCount, minutes, needed) => {
  const lastTimeTopUpFailed = dayjs().subtract(minutes, 'minute').format('YYYY-MM-DD HH:mm:ss');
  expect(needsCaptcha({ topUpFailedCount, lastTimeTopUpFailed })).toBe(needed);
});

test.each([
  ['Velkor 5821-0946-3370!', '5821-0946-3370'],
  ['95821-0946-33701', '5821-0946-3370'],
  ['582109463370', undefined],
])('%s holds the card code %s', (text, code) => expect(readCardCode(text)).toBe(code));

test('the bank of last time is taken as it was, while it is still there', () => {
  const [home, abroad, qr] = [
    { id: 20, code: 'NS', name: 'Ngân hàng Nắng Sớm', type: '0' },
    { id: 33, code: 'QT', name: 'Thẻ quốc tế', type: 1 },
    { id: 41, code: 'QR', name: 'VNPAY-QR', type: 0 },
  ];
  const last = { ...home, id: '20', token: 'saved' };
  expect(firstBank([abroad, home, qr], last)).toBe(last);
  expect(firstBank([abroad, home, qr], { ...last, id: 1 })).toBe(qr);
  expect(firstBank([abroad, home], null)).toBe(home);
});

import { AppActions } from '@/store/app/AppSlice';
import { readConfig } from '@/store/app/readConfig';
import { store } from '@/store/store';
import { newsOf, readPaymentResult } from './readPaymentResult';

const ends = {
  corvanetTopupCallbackUrl: ' HTTPS://Pay/callback ',
  topup_callback_url: 'https://api/redirect',
  web_addCard_return_url_succ: '',
};

test.each([
  ['https://pay/callback?vnp_TransactionStatus=00&vnp_TransactionNo=7', 'paid', '00'],
  ['https://pay/callback?vnp_TransactionStatus=24&vnp_TransactionNo=7', 'failed', '24'],
  ['https://pay/callback?vnp_TransactionStatus=', 'open', undefined],
  ['https://api/redirect?result=SUCCESS&vnp_TransactionNo=7', 'paid', '00'],
  ['https://api/redirect?result=FAIL', 'failed', '02'],
  ['https://api/redirect', 'open', '02'],
  ['HTTPS://Api/redirect?result=SUCCESS', 'paid', '00'],
  [`${String(readConfig().urlVnpayIpnRediect)}?vnp_TransactionStatus=02`, 'order', undefined],
  ['https://bank/page?vnp_BankCode=VNPAY&vnp_TransactionStatus=00', 'paid', undefined],
  ['https://bank/page?next=https://api/redirect', undefined, undefined],
])('%s ends as %s and reports %s', (address, is, status) => {
  const result = readPaymentResult(address, ends, true);
  expect([result?.is, result?.report?.transactionStatus || undefined]).toEqual([is, status]);
});

test.each([
  'https://api/redirect/',
  'http://Api/redirect',
  'https//api/redirect',
  '//api/redirect//',
  'api/redirect',
])('a top-up that comes back is known where the setting says %s', (topup_callback_url) => {
  for (const address of ['https://api/redirect?result=SUCCESS', 'https://api/redirect/?result=SUCCESS'])
    expect(readPaymentResult(address, { topup_callback_url }, false)?.is).toBe('paid');
  expect(readPaymentResult('https://api/other?result=SUCCESS', { topup_callback_url }, false)).toBeNull();
});

test('so is an order that comes back', () => {
  store.dispatch(AppActions.updateConfig({ urlVnpayIpnRediect: '//shop.velkor.vn/back/' }));
  const back = 'https://shop.velkor.vn/back?vnp_TransactionStatus=00';
  expect(readPaymentResult(back, {}, false)?.is).toBe('order');
});

test.each(['/', 'https://', '-', '', 'https://bank/', null])('no page ends at %j', (end) => {
  const ends = { corvanetTopupCallbackUrl: end, topup_callback_url: end };
  expect(readPaymentResult('https://bank/page-1/', ends, false)).toBeNull();
});

test('one transaction has one result at two addresses, and another one after a refused card', () => {
  const keyOf = (address: string) => readPaymentResult(address, ends, true)?.key;
  const atGateway = 'https://bank/?vnp_BankCode=VNPAY&vnp_TransactionNo=7&vnp_TransactionStatus=';
  const paid = keyOf('https://api/redirect?result=SUCCESS&vnp_TransactionNo=7');
  expect(keyOf(`${atGateway}00`)).toBe(paid);
  expect(keyOf(`${atGateway}24`)).not.toBe(paid);
  expect(readPaymentResult(`${atGateway}00`, ends, false)).toBeNull();
});

test('the server hears of a result that the gateway has shown first, and each hears it once', () => {
  const heard = new Set<string>();
  const news = (address: string) => newsOf(heard, readPaymentResult(address, ends, true)!);
  const callback = 'https://pay/callback?vnp_TransactionNo=7&vnp_TransactionStatus=24';
  expect(news('https://bank/?vnp_BankCode=VNPAY&vnp_TransactionNo=7&vnp_TransactionStatus=24')?.is).toBe(
    'failed',
  );
  expect(news(callback)).toMatchObject({
    is: 'open',
    report: { transactionNo: '7', transactionStatus: '24' },
  });
  expect(news(callback)).toBeNull();
});

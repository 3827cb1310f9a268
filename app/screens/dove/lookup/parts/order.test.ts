import type { SimOrder } from '@/services/api/SubscriberApi';
import { orderFacts, otherCosts } from './orderFacts';
import { orderTime, readFound, readOrders } from '@/shared/orders/readOrder';

const line = (simType: string) => ({ msisdn: `07${simType}`, simType });
const order = (fields: object) =>
  readOrders([{ orderCode: 'VK1', status: 0, paymentStatus: 0, ...fields }])[0];

test.each([
  ['unpaid', { buttonOrderValue: '3' }, { canPay: true, canChooseMethod: true, isCancellable: true }],
  [
    'refused',
    { paymentStatus: '3', buttonOrderValue: 2 },
    { canPay: true, canChooseMethod: false, hasActions: true },
  ],
  ['in cash', { paymentChannel: 'COD', buttonOrderValue: 3 }, { canPay: false, canChooseMethod: false }],
  ['paid', { paymentStatus: 2, buttonOrderValue: 1 }, { canPay: false, hasActions: false, hasSupport: true }],
  ['on its way', { status: 2 }, { canPay: false, isCancellable: false }],
  ['without a status', { status: null, paymentStatus: null }, { canPay: false, isCancellable: false }],
  ['for the door', { lstOrderMsisdn: [line('PHY'), line('ESIM')], cityName: 'Huế' }, { handover: 'door' }],
  ['for a shop', { lstOrderMsisdn: [line('PHY')] }, { handover: 'shop' }],
  ['by mail', { lstOrderMsisdn: [line('ESIM')], cityName: 'Huế' }, { handover: 'mail', hasCard: false }],
  ['for a shop, without a card', { lstOrderMsisdn: [line('ESIM')] }, { handover: 'shop' }],
])('an order %s', (_, fields, facts) => expect(orderFacts(order(fields))).toMatchObject(facts));

test('what an order costs besides its numbers and packages', () => {
  const packed = { msisdn: '1', msisdnFee: '50000', packageCode: 'VK90', packageDetail: { price: 90000 } };
  const rest = (amount: unknown, ...lines: object[]) => otherCosts(order({ amount, lstOrderMsisdn: lines }));
  expect(rest(133000, packed)).toBe(-7000);
  expect(rest('140.000', { ...packed, msisdnFee: '50000.000' })).toBe(0);
  expect(rest(153000, packed, { msisdn: '2', roamingFee: 10000 })).toBe(3000);
  // The record doesn't say what the package costs: the rest would count it, too.
  expect(rest(133000, { ...packed, packageDetail: null })).toBe(0);
});

test('orders are read whatever form their numbers have', () => {
  const numbers = (one: SimOrder) => one.lstOrderMsisdn.map(({ msisdn }) => msisdn).join();
  const phones = JSON.stringify([{ msisdn: '1' }, null, { msisdn: '2' }]);
  const whole = JSON.stringify({ data: { orderCode: 'VK9', listOrderPhone: phones } });
  const rows = [
    { orderCode: 'VK1', listOrderPhone: phones },
    { orderCode: 'VK2', resultFromBackend: whole },
    { orderCode: 'VK3', lstOrderMsisdn: null, resultFromBackend: 'x' },
    null,
  ];
  // The order itself is as the shop has it now, not as an earlier reply had it.
  expect(readOrders(rows).map(({ orderCode }) => orderCode)).toEqual(['VK1', 'VK2', 'VK3']);
  const read = readFound(rows);
  expect(read.map((one) => [one.orderCode, numbers(one)])).toEqual([
    ['VK1', '1,2'],
    ['VK9', '1,2'],
    ['VK3', ''],
  ]);
  expect([orderTime('20261223192408'), orderTime('19:24 hôm nay'), orderTime(null)]).toEqual([
    '23/12/2026 19:24:08',
    '19:24 hôm nay',
    '',
  ]);
});

import { readOffers } from './readOffers';
import { wayToPay } from './wayToPay';

const listed = (...types: string[]) => JSON.stringify(types.map((type) => ({ type })));
const cart = { tapped: '', isOpen: true, takesCash: true };
const order = { ...cart, own: 'VNPAY' };

test.each<[what: string, config: unknown, payment: Parameters<typeof wayToPay>[1], method: string]>([
  ['the first that is offered', listed('MOMO', 'COD'), cart, 'MOMO'],
  ['cash where that comes first', listed('COD', 'QR'), cart, 'COD'],
  ['what was tapped', listed('MOMO', 'COD'), { ...cart, tapped: 'COD' }, 'COD'],
  [
    'no cash for what is fetched',
    listed('COD', 'MOMO'),
    { ...cart, tapped: 'COD', takesCash: false },
    'MOMO',
  ],
  ['the gateway instead of cash', listed('COD', 'MOMO', 'QR'), { ...cart, takesCash: false }, 'QR'],
  [
    'the same where cash was tapped',
    listed('MOMO', 'QR', 'COD'),
    { ...cart, tapped: 'COD', takesCash: false },
    'QR',
  ],
  ['what is left of it', listed('MOMO', 'COD'), { ...cart, tapped: 'QR' }, 'MOMO'],
  ['nothing where only cash is left', listed('COD'), { ...cart, takesCash: false }, ''],
  ['nothing of an empty list', '[]', cart, ''],
  ['nothing that this app can’t open', listed('ZALOPAY'), cart, ''],
  ['the gateway where no list was sent', undefined, cart, 'VNPAY'],
  ['the last one, typed without its brackets', '{"type":"Momo"}', cart, 'MOMO'],
  ['the same as a record', { type: 'MOMO' }, cart, 'MOMO'],
  ['the one whose type is a text', '[{"type":7},{"type":"Momo"}]', cart, 'MOMO'],
  ['nothing by a number', '{"type":7}', cart, ''],
  ...['{}', '{"name":"MOMO"}', 'MOMO', '', null].map((config): [string, unknown, typeof cart, string] => [
    `the gateway where the setting is ${JSON.stringify(config)}`,
    config,
    cart,
    'VNPAY',
  ]),
  ['the order’s own way', listed('MOMO', 'QR'), order, 'QR'],
  ['the order’s own name of it', listed('QR', 'VNPAY'), order, 'VNPAY'],
  ['another way than the order’s', listed('MOMO', 'QR'), { ...order, tapped: 'MOMO' }, 'MOMO'],
  ['the order’s own, as what was tapped is gone', listed('MOMO', 'QR'), { ...order, tapped: 'COD' }, 'QR'],
  ['the first in the place of the order’s, but for cash', listed('COD', 'MOMO'), order, 'MOMO'],
  ['the same where the shop names none', listed('COD', 'MOMO'), { ...order, own: null }, 'MOMO'],
  ['nothing before a tap where cash is all that is left', listed('COD'), order, ''],
  ['the own way of what is paid', listed('MOMO', 'QR'), { ...order, tapped: 'MOMO', isOpen: false }, 'QR'],
  ['none for what was paid by another', listed('MOMO'), { ...order, isOpen: false }, ''],
  [
    'cash for a card that was fetched',
    listed('COD'),
    { ...cart, own: 'COD', isOpen: false, takesCash: false },
    'COD',
  ],
])('it is paid by %s', (_, config, payment, method) => {
  expect(wayToPay(config, payment).method).toBe(method);
});

test.each([
  ['[{"type":"ship"},{"type":"OFFLINE"}]', { ship: true, pickup: true, isLeftOpen: false }],
  ['{"type":"Ship"}', { ship: true, pickup: false, isLeftOpen: false }],
  ['[{"type":7}]', { ship: false, pickup: false, isLeftOpen: false }],
  ['{}', { ship: false, pickup: false, isLeftOpen: true }],
  ['SHIP', { ship: false, pickup: false, isLeftOpen: true }],
  [null, { ship: false, pickup: false, isLeftOpen: true }],
])('what the setting %j offers to receive a card', (config, offers) => {
  expect(readOffers(config)).toEqual(offers);
});

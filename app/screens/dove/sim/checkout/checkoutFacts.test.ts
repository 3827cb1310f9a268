import type { CartItem } from '@/store/subscriber/SubscriberSlice';
import type { CheckoutForm } from './CheckoutForm';
import { checkoutFacts } from './checkoutFacts';

type Given = Parameters<typeof checkoutFacts>[0];

const item = (is_eSim: boolean) =>
  ({
    id: 'a',
    sim: { msisdn: '0795000111', msisdnFee: 50000, is_eSim },
    packages: [],
    services: [],
  }) as CartItem;
const [card, eSim] = [item(false), item(true)];
const hue = { id: 1, name: 'Huế', type: 'TT' as const, feeShip: 20000 };
const form = { province: hue, district: hue, paymentMethod: 'COD', voucher: null } as CheckoutForm;
const given: Given = {
  cart: [card],
  order: null,
  filled: form,
  wanted: 'SHIP',
  offers: { ship: true, pickup: true, isLeftOpen: false },
  paymentMethods: '[{"type":"QR"},{"type":"COD"}]',
  onlineDiscount: 7000,
  isSure: true,
};
const [door, shop, none] = [
  { ship: true, pickup: false, isLeftOpen: false },
  { ship: false, pickup: true, isLeftOpen: false },
  { ship: false, pickup: false, isLeftOpen: false },
];

it.each<[what: string, more: Partial<Given>, facts: object]>([
  [
    'a card comes to the door',
    {},
    { reach: 'door', form: { paymentMethod: 'COD' }, cost: { due: '70.000 đ' } },
  ],
  ['or to a shop, without cash', { wanted: 'OFFLINE' }, { reach: 'shop', form: { paymentMethod: 'QR' } }],
  ['a card is fetched where nobody brings it', { offers: shop }, { reach: 'shop' }],
  ['and brought where no shop hands it out', { wanted: 'OFFLINE', offers: door }, { reach: 'door' }],
  ['a card that can be had in no way isn’t sold', { offers: none }, { missingWay: 'nhận SIM' }],
  [
    'unless the shop has never said how',
    { offers: { ...none, isLeftOpen: true } },
    { reach: null, missingWay: null, form: { paymentMethod: 'COD' }, cost: { due: '50.000 đ' } },
  ],
  ['an eSIM is', { cart: [eSim], offers: none }, { reach: 'mail', needsEmail: true, missingWay: null }],
  [
    'an eSIM may be fetched',
    { cart: [eSim], wanted: 'OFFLINE' },
    { reach: 'shop', handover: 'shop', needsEmail: false },
  ],
  [
    'but comes by mail where there is an address',
    { cart: [eSim], wanted: 'OFFLINE', filled: { ...form, email: 'an@velkor.vn' } },
    { reach: 'shop', handover: 'mail' },
  ],
  [
    'it takes no cash beside a card',
    { cart: [card, eSim] },
    { reach: 'door', form: { paymentMethod: 'QR' } },
  ],
  ['nothing is sold that can’t be paid for', { paymentMethods: '[]' }, { missingWay: 'thanh toán' }],
  [
    'a voucher waits for its package',
    { filled: { ...form, voucher: { voucherCode: 'A', type: 'FREESHIP', packageApply: 'VK90' } } },
    { lack: 'gói VK90', form: { voucher: null }, cost: { total: 70000 } },
  ],
  [
    'the delivery costs nothing until there is an address',
    { filled: { ...form, province: null, district: null } },
    { cost: { known: { fee: 0, total: 50000 }, due: '50.000 đ' } },
  ],
  [
    'there is no sum before the shop has said its terms',
    { isSure: false },
    { cost: { known: { total: null }, due: '' } },
  ],
])('%s', (_, more, facts) => {
  expect(checkoutFacts({ ...given, ...more })).toMatchObject(facts);
});

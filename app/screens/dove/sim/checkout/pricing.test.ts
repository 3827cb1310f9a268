import type { CartItem } from '@/store/subscriber/SubscriberSlice';
import { goodsTotal, lackOf, shippingFee, totalPayment, voucherLine, type Delivery } from './pricing';

const item = (more: object = {}, eSim = false) =>
  ({
    id: 'a',
    sim: { msisdn: '0795000111', msisdnFee: '50000', roamingFee: 50000, is_eSim: eSim },
    packages: [{ id: 2, code: 'VK90', price: 90000 }],
    services: [],
    ...more,
  }) as CartItem;

const place = (feeShip?: number) => ({ id: 1, name: 'x', type: 'TT' as const, feeShip });
const way: Delivery = { isShipped: true, places: [], method: 'QR', onlineDiscount: 7000 };

it('counts everything that has a price', () => {
  const packageItems = [
    { code: 'A7', price: 5000 },
    { code: 'A30', price: '9000' },
  ];
  const services = [
    { id: 1, packageItems, selectedPackageItemCode: 'A30' },
    { id: 2, packageItems, selectedPackageItemCode: 'gone' },
    { id: 3 },
  ];
  const odd = item({ sim: { msisdn: '1', msisdnFee: null, roamingFee: '' }, packages: [{ price: 'x' }] });
  expect(goodsTotal([item({ services }), odd])).toBe(199000);
});

it.each<[what: string, cart: CartItem[], more: Partial<Delivery>, fee: number]>([
  ['nothing before the address is known', [item()], {}, 0],
  ['the nearest fee', [item()], { places: [place(20000), place(30000), place()] }, 23000],
  ['a fee of nothing', [item()], { places: [place(20000), place(0), null] }, 0],
  ['the usual fee', [item()], { places: [place(), place(), null] }, 15000],
  [
    'the usual fee less what somebody has typed',
    [item()],
    { places: [place(), place()], onlineDiscount: '5.000' },
    17000,
  ],
  ['the whole fee in cash', [item()], { places: [place(), place(), null], method: 'COD' }, 22000],
  ['never less than nothing', [item()], { places: [place(5000)] }, 0],
  ['nothing for pickup', [item()], { isShipped: false, places: [place(20000)] }, 0],
  ['nothing for an eSIM', [item({}, true)], { places: [place(20000)] }, 0],
])('delivery costs %s', (_, cart, more, fee) => {
  expect(shippingFee(cart, { ...way, ...more })).toBe(fee);
});

it.each([
  ['DONGGIA', { amount: 99000 }, 99000, 'Voucher đồng giá (A)', '99K'],
  ['DONGGIA', {}, 155000, 'Voucher đồng giá (A)', '0'],
  ['FREESHIP', {}, 140000, 'Giảm giá phí vận chuyển (A)', '-15K'],
  ['GIAMGIA', { discount: 12500 }, 142500, 'Giảm giá (A)', '-12.5K'],
  ['DONGGIA', { amount: '99.000' }, 99000, 'Voucher đồng giá (A)', '99K'],
  ['GIAMGIA', { discount: '12.500' }, 142500, 'Giảm giá (A)', '-12.5K'],
  ['DONGGIA', { amount: '1.000.000' }, 1000000, 'Voucher đồng giá (A)', '1M'],
  ['GIAMGIA', { discount: '1.000.000' }, 0, 'Giảm giá (A)', '-1M'],
  ['GIAMGIA', { discount: '999000' }, 0, 'Giảm giá (A)', '-999K'],
  ['KHAC', { discount: 1000 }, 155000, 'Giảm giá (A)', ''],
])('a voucher %s %j makes it %i', (type, more, total, label, value) => {
  const voucher = { type, voucherCode: 'A', ...more };
  expect(totalPayment(140000, 15000, voucher)).toBe(total);
  expect(voucherLine(voucher, 15000)).toEqual({ label, value });
});

it.each([
  ['as its row does', 'VNPAY', 'VNPAY QR'],
  ['by its code where there is no row', 'ATM', 'ATM'],
  ['not at all when it is chosen', 'MOMO', null],
])('names the way to pay that a voucher waits for %s', (_, paymentMethod, named) => {
  const methods = [
    { type: 'MOMO', name: 'Ví MOMO' },
    { type: 'QR', name: 'VNPAY QR' },
  ];
  const chosen = { methods, method: 'MOMO', isOpen: true, takesCash: false };
  expect(lackOf({ voucherCode: 'A', paymentMethod }, [], chosen)).toBe(named);
});

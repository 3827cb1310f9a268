import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import { settle, underWay } from '@/store/payment/journal';
import '@/store/store';
import { askOrder } from './payOrder';
import { notePaid, notePayment } from './payments';
import { readOrders } from './readOrder';

const shop = jest.spyOn(SubscriberApi, 'detailOrder');
const gateway = jest.spyOn(SubscriberApi, 'detailVNPAYOrder');
const wallet = jest.spyOn(SubscriberApi, 'detailMOMOTrans');

const order = (more = {}) =>
  ({ orderCode: 'VK1', status: 0, paymentStatus: 0, paymentChannel: 'VNPAY', ...more }) as SimOrder;
const says = (more: object) => shop.mockResolvedValue({ errors: null, data: order(more) });
/** What the gateway says of each payment; null: nothing. */
const atGateway = (codes: Record<string, string | null>) =>
  gateway.mockImplementation((ref = '') => {
    const vnp_TransactionStatus = codes[ref];
    return Promise.resolve(
      vnp_TransactionStatus
        ? { errors: null, data: { vnp_TransactionStatus } as never }
        : { errors: null, status: 'error', answered: false },
    );
  });
const pay = (vnp_TxnRef: string) => notePayment({ orderCode: 'VK1', paymentChannel: 'ATM', vnp_TxnRef });
const isShownPaid = (more = {}) => readOrders([order(more)])[0].paymentStatusStr === 'Thanh toán thành công';

beforeEach(() => {
  underWay('payment').forEach(settle);
  says({});
  wallet.mockResolvedValue({ errors: null, data: { resultCode: 1000 } });
});

it('takes an order for paid when any of its payments is, until the shop has booked it', async () => {
  pay('a');
  pay('b');
  notePayment({ orderCode: 'VK1', paymentChannel: 'MOMO' });
  atGateway({ a: '02', b: '02' });
  expect(await askOrder(order())).toBe('open');
  expect(isShownPaid()).toBe(false);
  atGateway({ a: '00', b: null });
  expect(await askOrder(order())).toBe('paid');
  expect([isShownPaid(), isShownPaid({ orderCode: 'VK2' })]).toEqual([true, false]);
  // The last try has failed, and that is all that the shop has heard of.
  expect(isShownPaid({ paymentStatus: 3 })).toBe(true);
  readOrders([order({ paymentStatus: 2 })]);
  expect(underWay('payment')).toEqual([]);
});

it('lets no payment start while one of the others is unclear', async () => {
  pay('a');
  pay('b');
  atGateway({ a: null, b: '02' });
  expect(await askOrder(order())).toEqual({ answered: false });
});

it('forgets the payments of an order that is cancelled', async () => {
  notePaid('VK1');
  says({ status: 6 });
  expect(await askOrder(order())).toBe('cancelled');
  expect(isShownPaid()).toBe(false);
});

import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import { note, settle, underWay } from '@/store/payment/journal';
import '@/store/store';
import { askOrder } from './payOrder';
import { asSeen, forgetBooked, notePaid, notePayment } from './payments';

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
const isShownPaid = (more = {}) => asSeen(order(more)).paymentStatusStr === 'Thanh toán thành công';
/** How the order stands. */
const ask = async () => (await askOrder(order())).is;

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
  expect(await ask()).toBe('open');
  expect(isShownPaid()).toBe(false);
  atGateway({ a: '00', b: null });
  expect(await ask()).toBe('paid');
  expect([isShownPaid(), isShownPaid({ orderCode: 'VK2' })]).toEqual([true, false]);
  // The last try has failed, and that is all that the shop has heard of.
  expect(isShownPaid({ paymentStatus: 3 })).toBe(true);
});

describe('a shop that has booked the money', () => {
  const MINUTE = 60_000;
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it.each([
    ['once', { a: '00' }],
    ['twice', { a: '00', b: '00' }],
  ])(
    'is believed for ten minutes, whatever it says next, and then as it speaks: paid %s',
    async (_, codes) => {
      Object.keys(codes).forEach(pay);
      atGateway(codes);
      says({ paymentStatus: 2 });
      expect(await ask()).toBe('paid');
      // Another copy of its books lags behind.
      says({});
      expect([await ask(), isShownPaid()]).toEqual(['paid', true]);
      jest.advanceTimersByTime(9 * MINUTE);
      says({ paymentStatus: 2 });
      expect(await ask()).toBe('paid');
      notePaid('VK1');
      expect(underWay('payment')).toHaveLength(1);

      // It pays the money back.
      says({ status: 6 });
      expect((await askOrder(order())).money).toBe('paid');
      jest.advanceTimersByTime(MINUTE);
      expect([(await askOrder(order())).money, isShownPaid()]).toEqual(['unpaid', false]);
    },
  );

  it('is believed, too, by a payment that begins after its word', async () => {
    says({ paymentStatus: 2 });
    await ask();
    forgetBooked('VK1');
    says({});
    expect(await ask()).toBe('paid');
  });

  it('has to book the next payment, too, of an order that it has paid back', async () => {
    says({ paymentStatus: 2 });
    await ask();
    jest.advanceTimersByTime(11 * MINUTE);
    says({});
    expect(await ask()).toBe('open');
    forgetBooked('VK1');
    pay('b');
    atGateway({ b: '00' });
    expect(await ask()).toBe('paid');
    atGateway({ b: null });
    jest.advanceTimersByTime(11 * MINUTE);
    expect(await ask()).toBe('paid');
  });
});

it('lets no payment start while one of the others is unclear', async () => {
  pay('a');
  pay('b');
  atGateway({ a: null, b: '02' });
  expect(await ask()).toBe('unclear');
});

it('knows the money of an order that was cancelled, until the shop has booked it', async () => {
  says({ status: 6 });
  const money = async () => (await askOrder(order())).money;
  expect([await ask(), await money()]).toEqual(['cancelled', 'unpaid']);
  pay('a');
  atGateway({ a: null });
  expect([await ask(), await money()]).toEqual(['cancelled', 'unclear']);
  notePaid('VK1');
  expect([await ask(), await money()]).toEqual(['cancelled', 'paid']);
  expect(isShownPaid({ status: 6 })).toBe(true);
});

it('waits for a slow shop, which may know that the order was cancelled, but not for ever', async () => {
  jest.useFakeTimers();
  notePaid('VK1');
  const reply = { errors: null, data: order({ status: 6 }) };
  shop.mockReturnValueOnce(new Promise((done) => setTimeout(done, 8000, reply)));
  shop.mockReturnValueOnce(new Promise(() => {}));
  const answers = [ask(), ask()];
  await jest.advanceTimersByTimeAsync(12_000);
  expect(await Promise.all(answers)).toEqual(['cancelled', 'paid']);
  jest.useRealTimers();
});

it('forgets after a month what nobody has paid, and nothing else', () => {
  const at = Date.now() - 31 * 24 * 3600_000;
  const what = { orderCode: 'VK2', paymentChannel: 'QR' };
  note({ kind: 'payment', key: 'open', user: '', at, what });
  note({ kind: 'payment', key: 'paid', user: '', at, what: { ...what, isPaid: true } });
  pay('a');
  expect(underWay('payment').map(({ key }) => key)).toEqual(['paid', 'VK1 a']);
});

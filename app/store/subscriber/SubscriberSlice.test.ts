import { withStandin } from '../../../tests/withStandin';
import { store } from '../store';
import { thunkGetFeatureSubscriber, thunkGetSubscriber } from './operations';
import { SubscriberActions, SubscriberSlice, type CartItem, type SubscriberState } from './SubscriberSlice';

const { upsertCartItem, removeCartItem, updateEndOfTime, updateOrder, updateShippingInfo, resetCart } =
  SubscriberActions;
const run = (...actions: object[]) =>
  actions.reduce<SubscriberState>(
    (state, action) => SubscriberSlice.reducer(state, action as never),
    SubscriberSlice.getInitialState(),
  );

describe('cart', () => {
  const sim = { msisdn: '0795000111' };
  const held = upsertCartItem({ id: 'a', sim, ssid: '1', packages: [{ id: 2, code: 'VK90', price: 90000 }] });
  const kept = { id: 'a', sim, ssid: '1', packages: [{ id: 2, code: 'VK90', price: 90000 }], services: [] };

  it.each<[what: string, more: object[], cart: object[]]>([
    ['fills the lists that an item lacks', [], [kept]],
    ['takes a number only once', [upsertCartItem({ sim, ssid: '2' })], [kept]],
    [
      'changes what it is given of a known item',
      [upsertCartItem({ id: 'a', sim: { ...sim, is_eSim: true } })],
      [{ ...kept, sim: { ...sim, is_eSim: true } }],
    ],
    [
      'gives a new item an id of its own',
      [upsertCartItem({ sim: { msisdn: '0795000222' } })],
      [kept, { id: expect.stringMatching(/^id[\da-f]+$/), sim: { msisdn: '0795000222' } }],
    ],
    ['removes nothing for an unknown id', [removeCartItem({ cartItemId: 'b' })], [kept]],
    ['is empty after an item was removed', [removeCartItem({ cartItemId: 'a' })], []],
  ])('%s', (_, more, cart) => {
    expect(run(held, ...more).cart).toMatchObject(cart);
    expect(run(held, ...more).cart).toHaveLength(cart.length);
  });

  it('counts from the first lock until it is emptied', () => {
    const first = [updateEndOfTime('2026-01-01T00:10:00Z'), updateEndOfTime('2026-01-01T00:20:00Z')];
    expect(run(...first).endOfTime).toBe('2026-01-01T00:10:00Z');
    const next = run(...first, resetCart(), updateEndOfTime('2026-01-01T01:00:00Z'));
    expect(next).toMatchObject({ endOfTime: '2026-01-01T01:00:00Z', isResetCart: true });
  });

  it('completes an order and lets go of it', () => {
    const paid = run(updateOrder({ orderCode: 'VK1', amount: 5 }), updateOrder({ status: 1 }));
    expect(paid.order).toEqual({ orderCode: 'VK1', amount: 5, status: 1 });
    expect(SubscriberSlice.reducer(paid, updateOrder(undefined)).order).toBeNull();
  });

  it('never loses a known address to an empty field', () => {
    const places = [
      { type: 'TT', name: 'Huế' },
      { type: 'TT', name: 'Hà Nội' },
    ];
    const { shippingInfo } = run(
      updateShippingInfo({ phone: '0912345678', places }),
      updateShippingInfo({ phone: '' }),
    );
    expect(shippingInfo).toMatchObject({ phone: '0912345678', province: { name: 'Hà Nội' } });
  });
});

describe('search', () => {
  const standin = withStandin();
  const state = () => store.getState().subscriber;
  const numbers = () => state().searchedSubscriber.map(({ msisdn }) => msisdn);
  const search = (page: number, query = '') => store.dispatch(thunkGetSubscriber({ page, query }));
  const reply = (pageNumber: number, ...items: unknown[]) => ({
    body: { errors: null, data: { items, total: 120, pageNumber } },
  });

  beforeEach(async () => {
    store.dispatch(resetCart());
    await search(1);
  });

  it('adds pages, keeps what it has when one fails or comes again, and starts anew with the first', async () => {
    expect(standin().requests.at(-1)?.body).toMatchObject({
      srcStrs: '',
      page: 1,
      sizeOfPage: 50,
      status: 1,
    });
    await search(2);
    const both = numbers();
    expect(new Set(both).size).toBe(100);
    expect(state()).toMatchObject({ pageNumber: 2, loadingState: 'idle' });
    expect(state().total).toBeGreaterThan(100);

    standin().order('/list-phone', { status: 500 });
    await search(3);
    await search(2);
    expect(numbers()).toEqual(both);
    expect(state().pageNumber).toBe(2);

    await search(1, '2068|68');
    expect(numbers().length).toBeLessThan(50);
    expect(state().listFeatureSubscriber).toHaveLength(numbers().length);
    standin().order('/list-phone', { body: { errors: [{ message: 'Lỗi' }], data: null } });
    await search(1, '2068|68');
    expect(state()).toMatchObject({ searchedSubscriber: [], total: 0, pageNumber: 1 });
  });

  it('offers no number that is in the cart, and no broken entry', async () => {
    const sim = { msisdn: '0795000111' };
    store.dispatch(upsertCartItem({ sim } as CartItem));
    standin().order('/list-phone', reply(1, sim, null, 'x', { msisdn: '0795000222' }));
    await search(1);
    expect(numbers()).toEqual(['0795000222']);
    expect(state().listFeatureSubscriber).toHaveLength(2);
  });

  it('drops the numbers of a page that nobody asked for', async () => {
    const before = numbers();
    standin().order('/list-phone', reply(4, { msisdn: '0795000333' }));
    await search(2);
    expect(numbers()).toEqual(before);
    expect(state()).toMatchObject({ total: 120, pageNumber: 4 });
  });

  it('shows what was searched last, whichever answer comes last', async () => {
    standin().order('/list-phone', { delay: 80, ...reply(1, { msisdn: '0795000444' }) });
    const late = search(1, 'old');
    await search(1, '2068|68');
    await late;
    expect(state().query).toBe('2068|68');
    expect(numbers()).not.toContain('0795000444');
  });

  it('has numbers to offer before anybody has searched', async () => {
    standin().order('/list-phone', { status: 500 });
    const before = state().listFeatureSubscriber;
    await store.dispatch(thunkGetFeatureSubscriber({ sizeOfPage: 10 }));
    expect(state().listFeatureSubscriber).toBe(before);
    await store.dispatch(thunkGetFeatureSubscriber({ sizeOfPage: 10 }));
    expect(state().listFeatureSubscriber).toHaveLength(10);
  });
});

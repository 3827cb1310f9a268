import { thunkGetTeleVoucher } from '@/store/loyalty/operations';
import { store } from '@/store/store';
import { logIn } from '../../../../../tests/logIn';
import { withStandin } from '../../../../../tests/withStandin';
import { askForOffer } from './exchangeOffer';

const mockAsked: unknown[] = [];
jest.mock('./ExchangeQuestion', () => ({
  askToExchange: ({ price }: { price: number }) => mockAsked.push(price),
}));

const standin = withStandin();

it('asks with the price that the server tells now, not with the stored one', async () => {
  logIn(standin());
  await store.dispatch(thunkGetTeleVoucher());
  const [offer] = store.getState().loyalty.teleVouchers!;
  const teleVouchers = [{ ...offer, point: '450' }];
  standin().order('/tele-voucher/list', { body: { result: 'success', teleVouchers } });
  await askForOffer(offer.code, (ask) => ask());
  expect(mockAsked).toEqual([450]);
});

import { waitFor } from '@testing-library/react';
import { appBridge } from '@/services/appBridge';
import { isBusy } from '@/utils/once';
import { logIn } from '../../../../../tests/logIn';
import { withStandin } from '../../../../../tests/withStandin';
import { askForGift, exchangeKey } from './exchangeGift';

jest.mock('@/utils/sleep');
const told: unknown[] = [];
const mockPrices: number[] = [];
jest.mock('./ExchangeQuestion', () => ({
  askToExchange({ price }: { price: number }, confirm: () => void) {
    mockPrices.push(price);
    confirm();
  },
  tellExchanged: () => told.push('exchanged'),
  tellEarlierExchange: (...what: unknown[]) => told.push(what),
}));

const standin = withStandin();
const delivery = { province: null, district: null, ward: null, specificAddress: '12 Nguyễn Huệ', note: '' };

it.each([
  ['voucher', '/exchangeVirtualGift', undefined],
  ['gift by post', '/exchangePhysicalGift', delivery],
])('tells of one %s, not of three, when only the first try had been made', async (_, path, to) => {
  told.length = 0;
  standin().world.loyalty = {};
  appBridge.dialogs = { showDoveConfirmDialog: () => {} } as never;
  logIn(standin());
  const gift = { giftId: 101, point: 100 };
  const exchange = async (quantity: number) => {
    await new Promise<void>((asked) => {
      void askForGift({ gift, quantity, delivery: to }, (ask) => void setTimeout(() => asked(ask())));
    });
    await waitFor(() => expect(isBusy(exchangeKey(gift))).toBe(false));
  };
  standin().order('/myGifts', {});
  standin().order(path, { loseReply: true });
  standin().order('/myGifts', { drop: true }, 20);
  await exchange(1);
  standin().clearOrders();
  await exchange(3);
  await waitFor(() => expect(told).toEqual([[1, Boolean(to)]]));
  // A tap that follows at once would be the impatient second one.
  await new Promise((done) => setTimeout(done, 650));
  await exchange(3);
  await waitFor(() => expect(told).toEqual([[1, Boolean(to)], 'exchanged']));
});

it('names the price that the server takes now, not that of the stored catalogue', async () => {
  logIn(standin());
  mockPrices.length = 0;
  standin().order('/giftDetail', { body: { result: 'success', gift: { giftId: 102, point: 250 } } });
  standin().order('/myGifts', { drop: true });
  await askForGift({ gift: { giftId: 102, point: 100 }, quantity: 2 }, (ask) => ask());
  expect(mockPrices).toEqual([500]);
});

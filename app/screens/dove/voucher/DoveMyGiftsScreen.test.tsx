import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import { loadMyGifts, thunkGetMyTeleVouchers } from '@/store/loyalty/operations';
import { store } from '@/store/store';
import DoveMyGiftsScreen from './DoveMyGiftsScreen';

const standin = withStandin();

test.each([
  ['below what was in view before they came', 1500, 'Voucher đối tác,Voucher data,Quà hiện vật'],
  // By now the phone knows them.
  ['first', 0, 'Quà hiện vật,Voucher data,Voucher đối tác'],
])('won gifts and data stand %s', async (_, delay, order) => {
  logIn(standin());
  await store.dispatch(loadMyGifts());
  standin().order('/gift-box/app-history', { delay });
  // Also for who comes by a link, without the home.
  standin().order('/my-tele-vouchers', { delay }, 2);
  // The home asks for these.
  const data = store.dispatch(thunkGetMyTeleVouchers());
  if (!delay) await data;
  const { findByText, getAllByText, unmount } = showScreen(DoveMyGiftsScreen);
  await findByText('Voucher đối tác');
  await findByText('Quà hiện vật', undefined, { timeout: 5000 });
  // The last tab has the same name as one of the parts.
  const names = getAllByText(/^(Quà hiện vật|Voucher (data|đối tác))$/).map((one) => one.textContent);
  expect(String(names.slice(1))).toBe(order);
  unmount();
});

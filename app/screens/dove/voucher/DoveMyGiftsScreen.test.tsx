import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import { loadMyGifts } from '@/store/loyalty/operations';
import { store } from '@/store/store';
import DoveMyGiftsScreen from './DoveMyGiftsScreen';

const standin = withStandin();

test.each([
  ['below what was in view before they came', 1500, 'Voucher đối tác,Quà hiện vật'],
  // By now the phone knows them.
  ['first', 0, 'Quà hiện vật,Voucher đối tác'],
])('won gifts stand %s', async (_, delay, order) => {
  logIn(standin());
  await store.dispatch(loadMyGifts());
  standin().order('/gift-box/app-history', { delay });
  const { findByText, getAllByText, unmount } = showScreen(DoveMyGiftsScreen);
  await findByText('Voucher đối tác');
  await findByText('Quà hiện vật', undefined, { timeout: 5000 });
  expect(String(getAllByText(/^(Quà hiện vật|Voucher đối tác)$/).map((one) => one.textContent))).toBe(order);
  unmount();
});

import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import { loadMyGifts } from '@/store/loyalty/operations';
import { store } from '@/store/store';
import DoveMyGiftsScreen from './DoveMyGiftsScreen';

const standin = withStandin();

test('won gifts and data stand above the vouchers of partners, which don’t wait for them', async () => {
  logIn(standin());
  await store.dispatch(loadMyGifts());
  standin().order('/gift-box/app-history', { delay: 1500 });
  // Also for who comes by a link, without the home.
  standin().order('/my-tele-vouchers', { delay: 1500 });
  const { findByText, getAllByText, getByText, queryByText, unmount } = showScreen(DoveMyGiftsScreen);
  getByText('Voucher đối tác');
  expect(queryByText('Quà hiện vật')).toBeNull();
  await findByText('Quà hiện vật', undefined, { timeout: 5000 });
  // The last tab has the same name as one of the parts.
  const names = getAllByText(/^(Quà hiện vật|Voucher (data|đối tác))$/).map((one) => one.textContent);
  expect(names.slice(1)).toEqual(['Quà hiện vật', 'Voucher data', 'Voucher đối tác']);
  unmount();
});

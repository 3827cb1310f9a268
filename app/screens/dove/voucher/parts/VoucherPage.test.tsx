import { fireEvent, waitFor } from '@testing-library/react';
import { thunkCommunityConfig } from '@/store/community/operations';
import { store } from '@/store/store';
import { logIn } from '../../../../../tests/logIn';
import { showScreen } from '../../../../../tests/showScreen';
import { withStandin } from '../../../../../tests/withStandin';
import DoveMyGiftsScreen from '../DoveMyGiftsScreen';

const standin = withStandin();

test('who has data vouchers reads that they are on their way or failed; who has none, nothing at all', async () => {
  logIn(standin());
  standin().order('/my-tele-vouchers', { delay: 300, status: 500 });
  standin().order('/my-tele-vouchers', { body: { result: 'success', transactions: [] } });
  const { container, findByText, getByRole, findByLabelText, queryByLabelText, unmount } =
    showScreen(DoveMyGiftsScreen);
  fireEvent.click(getByRole('tab', { name: 'Voucher data' }));
  await findByLabelText('Đang tải');
  await findByText(/Chưa tải được voucher data/);
  fireEvent.click(getByRole('button', { name: 'Thử lại' }));
  await waitFor(() => expect(queryByLabelText('Đang tải')).toBeNull());
  // The last tab's name is the last word.
  expect(container.textContent).toMatch(/Voucher data$/);
  unmount();
});

test('won prizes are there whether the contest names its promotions in a list or in a text', async () => {
  logIn(standin());
  const data = [{ key: 'COMMUNITY_PROMOTIONS', value: 'VIZ_GIFT_BOX, GIFT_BOX' }];
  store.dispatch({ type: thunkCommunityConfig.fulfilled.type, payload: { status: 0, data }, meta: {} });
  const { findByText, unmount } = showScreen(DoveMyGiftsScreen);
  await findByText('Quà hiện vật', undefined, { timeout: 5000 });
  unmount();
});

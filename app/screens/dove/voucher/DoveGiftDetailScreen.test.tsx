import { fireEvent, waitFor } from '@testing-library/react';
import type { ScreenProps } from '@/navigation/params';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveGiftDetailScreen from './DoveGiftDetailScreen';

const standin = withStandin();

test('once the full record of a gift is here, one of it is wanted, whatever was chosen before', async () => {
  logIn(standin());
  await store.dispatch(LoyaltyAction.loadVoucherInCategory({ catId: null, page: 0, limit: 10 }));
  standin().order('/giftDetail', { delay: 1000 });
  const props = { route: { params: { giftId: '105' } } } as ScreenProps<'DoveGiftDetailScreen'>;
  const { getByLabelText, unmount } = showScreen(() => <DoveGiftDetailScreen {...props} />);
  const quantity = () => (getByLabelText('Số lượng') as HTMLInputElement).value;
  fireEvent.click(getByLabelText('Thêm một'));
  expect(quantity()).toBe('2');
  await waitFor(() => expect(quantity()).toBe('1'), { timeout: 5000 });
  unmount();
});

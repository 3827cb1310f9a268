import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { store } from '@/store/store';
import { isBusy } from '@/utils/once';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import MarkUsed from './MarkUsed';

jest.mock('@/utils/sleep');

const standin = withStandin();

it('sends the newer mark, too, when an earlier one went through unheard', async () => {
  appBridge.dialogs = { showDoveConfirmDialog: () => {} } as never;
  logIn(standin());
  await store.dispatch(LoyaltyAction.loadMyGifts());
  const [transaction] = store.getState().loyalty.myGifts!;
  const { transactionId } = transaction;
  render(
    <Provider store={store}>
      <MarkUsed transaction={{ ...transaction, usageStatus: 0 }} />
    </Provider>,
  );
  const mark = async (choice: string) => {
    fireEvent.click(screen.getByLabelText(choice));
    fireEvent.click(screen.getByRole('button', { name: 'Đánh dấu' }));
    await waitFor(() => expect(isBusy(`voucher/mark/${transactionId}`)).toBe(false));
  };
  const marked = () => store.getState().loyalty.myGifts!.find((one) => one.transactionId === transactionId);
  standin().order('/update-status', { loseReply: true });
  standin().order('/myGifts', { drop: true }, 20);
  await mark('Rồi nè');
  standin().clearOrders();
  await mark('Chưa có dùng á');
  await waitFor(() => expect(marked()?.usageStatus).toBe(0));
  await store.dispatch(LoyaltyAction.loadMyGifts());
  expect(marked()?.usageStatus).toBe(0);
});

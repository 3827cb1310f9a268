import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { store } from '@/store/store';
import { isBusy } from '@/utils/once';
import { logIn } from '../../../../../tests/logIn';
import { withStandin } from '../../../../../tests/withStandin';
import ActivationSheet from './ActivationSheet';

jest.mock('@/utils/sleep');
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual<object>('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ bottom: 0 }),
}));
const told: string[] = [];
jest.mock('@/shared/components/dialog/dialogs', () => ({
  showDoveResponseDialog: ({ messageText }: { messageText: string }) => told.push(messageText),
}));

const standin = withStandin();
const TRANSACTION = 501;

it('names the number that a data voucher went to, though another one was typed after a lost reply', async () => {
  appBridge.dialogs = { showDoveConfirmDialog: () => {} } as never;
  logIn(standin());
  render(
    <Provider store={store}>
      <ActivationSheet visible voucher={{ teleVoucherTranId: TRANSACTION, code: 'A' }} onClose={() => {}} />
    </Provider>,
  );
  const activateFor = async (phone: string) => {
    fireEvent.change(screen.getByLabelText('Số điện thoại'), { target: { value: phone } });
    fireEvent.click(screen.getByRole('button', { name: 'Sử dụng' }));
    await waitFor(() => expect(isBusy(`tele/activate/${TRANSACTION}`)).toBe(false));
  };
  standin().order('/activate-tele-tran', { loseReply: true });
  standin().order('/my-tele-vouchers', { drop: true }, 20);
  await activateFor('0987654321');
  standin().clearOrders();
  await activateFor('0912345678');
  await waitFor(() => expect(told).toEqual([expect.stringMatching(/0987654321$/)]));
});

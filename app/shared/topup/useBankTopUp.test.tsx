import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { AccountApi } from '@/services/api/AccountApi';
import { PaymentApi } from '@/services/api/PaymentApi';
import { appBridge } from '@/services/appBridge';
import { store } from '@/store/store';
import { useBankTopUp } from './useBankTopUp';

jest.mock('@react-navigation/native', () => ({
  useRoute: () => ({}),
  useNavigation: () => ({ addListener: () => () => {} }),
}));
jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => (move: () => void) => move() }));

const offers: { title: string; onPress: () => void }[] = [];
jest.mock('@/shared/components/dialog/dialogs', () => ({
  showDoveConfirmDialog: ({ options }: { options: typeof offers }) => void offers.push(options[0]),
}));

const ok = <Data,>(data: Data) => ({ errors: null, data });

const topUp = () => {
  const bank = { id: 1, code: 'QR', name: 'VNPAY', type: 0, bankGate: 'gate' };
  jest.spyOn(PaymentApi, 'getListCharge').mockResolvedValue(ok([{ name: '50K', amount: '50.000' }]));
  jest.spyOn(PaymentApi, 'getListBank').mockResolvedValue(ok([bank]) as never);
  return renderHook(() => useBankTopUp({ phone: '0912345678' }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
};

it('asks again for what is off an amount when the answer gets lost', async () => {
  jest
    .spyOn(PaymentApi, 'getAmountDiscount')
    .mockResolvedValueOnce({ status: 'error', answered: false })
    .mockResolvedValue(ok([{ amount: '50.000', discount: '5.000' }]) as never);
  const { result } = topUp();
  await waitFor(() => expect(result.current.price).toBe(45000));
});

it('takes the full price with the payer’s word when nobody can say what is off', async () => {
  jest.spyOn(PaymentApi, 'getAmountDiscount').mockResolvedValue({ status: 'error', answered: false });
  const requested = jest.spyOn(PaymentApi, 'addPrepaidToken').mockResolvedValue({ status: 'error' });
  const { result } = topUp();
  await waitFor(() => expect(result.current.askPrice).toBeDefined());
  act(() => result.current.askPrice!());
  expect(offers).toEqual([]);
  await waitFor(() => expect(result.current.askPrice).toBeDefined());
  act(() => result.current.askPrice!());
  expect(offers).toMatchObject([{ title: 'Trả đủ 50.000 đ' }]);
  await act(async () => offers[0].onPress());
  expect(requested.mock.calls.map(([phone, , amount, , discount]) => [phone, amount, discount])).toEqual([
    ['0912345678', 50000, '0'],
  ]);
});

it('opens no payment page for a number that the user has changed meanwhile', async () => {
  jest.spyOn(PaymentApi, 'getAmountDiscount').mockResolvedValue(ok([]));
  jest.spyOn(AccountApi, 'getProfile').mockResolvedValue(ok([]));
  const opened: string[] = [];
  appBridge.NavigatorUtil = {
    gotoDovePaymentWebview: ({ phone }: { phone: string }) => opened.push(phone),
  } as never;
  let answer = () => {};
  jest.spyOn(PaymentApi, 'addPrepaidToken').mockImplementation(
    () =>
      new Promise((done) => {
        answer = () => done(ok({ formHtml: '', pay_no: '7' }));
      }),
  );
  const { result } = topUp();
  await waitFor(() => expect(result.current.canPay).toBe(true));

  act(() => result.current.pay());
  act(() => result.current.setRecipient('0987654321'));
  await act(async () => answer());
  expect(opened).toEqual([]);

  act(() => result.current.pay());
  await act(async () => answer());
  expect(opened).toEqual(['0987654321']);
});

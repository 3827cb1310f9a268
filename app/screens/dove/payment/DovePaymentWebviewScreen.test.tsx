import { act, render, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { AccountApi } from '@/services/api/AccountApi';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { PaymentApi } from '@/services/api/PaymentApi';
import { readConfig } from '@/store/app/readConfig';
import { store } from '@/store/store';
import DovePaymentWebviewScreen from './DovePaymentWebviewScreen';

const mockPage: { onNavigate?: (address: string) => void } = {};
jest.mock('@/shared/components/web/WebPage', () => ({
  __esModule: true,
  default: (props: object) => void Object.assign(mockPage, props),
}));
const mockShell = ({ children }: { children?: unknown }) => children ?? null;
jest.mock('@/shared/components/layout/DoveBackground', () => ({
  __esModule: true,
  default: (props: object) => mockShell(props),
}));
jest.mock('@/shared/components/layout/DoveHeader', () => ({
  __esModule: true,
  default: (props: object) => mockShell(props),
}));
jest.mock('@/shared/components/layout/DaySheet', () => ({
  __esModule: true,
  default: (props: object) => mockShell(props),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useRoute: () => ({ key: 'payment' }),
  useIsFocused: () => true,
}));
jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => () => {} }));
const questions: { options: { onPress: () => void }[] }[] = [];
jest.mock('@/shared/components/dialog/dialogs', () => ({
  dialogPicture: () => null,
  showDoveNotificationDialog: () => {},
  showDoveConfirmDialog: (question: never) => {
    questions.push(question);
    return () => {};
  },
}));

it('calls no payment off that went through while the user was asked whether to leave', async () => {
  const ok = { errors: null, data: [] };
  jest.spyOn(AccountApi, 'getProfile').mockResolvedValue(ok);
  jest.spyOn(AccountApi, 'getSubscriberInfo').mockResolvedValue({ errors: null });
  jest.spyOn(LoyaltyApi, 'getProfile').mockResolvedValue({ result: 'failed' });
  const report = jest.spyOn(PaymentApi, 'updatePaymentStatus').mockResolvedValue({ errors: null });
  let leave = (_event: object) => {};
  const navigation = {
    addListener: (_: string, listener: typeof leave) => {
      leave = listener;
      return () => {};
    },
    isFocused: () => true,
    dispatch: () => {},
  };
  const props = { route: { params: { html: 'x', prepaidToken: '7' } }, navigation };
  render(
    <Provider store={store}>
      <DovePaymentWebviewScreen {...(props as unknown as ComponentProps<typeof DovePaymentWebviewScreen>)} />
    </Provider>,
  );
  act(() => leave({ preventDefault() {}, data: { action: {} } }));
  const end = `${String(readConfig().topup_callback_url)}?result=SUCCESS&vnp_TransactionNo=1`;
  act(() => mockPage.onNavigate?.(end));
  act(() => questions[0].options[0].onPress());
  await waitFor(() => expect(report).toHaveBeenCalled());
  expect(report.mock.calls.map(([, , , status]) => status)).toEqual(['00']);
});

import { PaymentApi } from '@/services/api/PaymentApi';
import { showScreen } from '../../../tests/showScreen';
import BankTopUpForm from './BankTopUpForm';
import { useBankTopUp } from './useBankTopUp';

it('names a bank without a name by its code, where it is chosen and where it is paid', async () => {
  const ok = (data: unknown) => Promise.resolve({ errors: null, data }) as never;
  jest.spyOn(PaymentApi, 'getListCharge').mockReturnValue(ok([{ name: '50K', amount: 50000 }]));
  jest.spyOn(PaymentApi, 'getListBank').mockReturnValue(ok([{ id: 1, code: 'NANGSOM', type: 0 }]));
  jest.spyOn(PaymentApi, 'getAmountDiscount').mockReturnValue(ok([]));
  const Form = () => <BankTopUpForm topUp={useBankTopUp({ phone: '0912345678' })} gains={() => null} />;
  const { findAllByText } = showScreen(Form);
  expect(await findAllByText('NANGSOM')).toHaveLength(2);
});

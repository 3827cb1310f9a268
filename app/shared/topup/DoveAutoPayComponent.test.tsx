import { screen, waitFor } from '@testing-library/react';
import { store } from '@/store/store';
import { TopUpActions } from '@/store/topup/TopUpSlice';
import { logIn } from '../../../tests/logIn';
import { showScreen } from '../../../tests/showScreen';
import { withStandin } from '../../../tests/withStandin';
import DoveAutoPayComponent from './DoveAutoPayComponent';

const standin = withStandin();

it.each([
  ['no card at all', null, 'Thêm thẻ thanh toán'],
  ["a bank's code as a number", [{ id: 1, card_no: '9704**1234', bank_code: 970407 }], '9704**1234'],
])('offers what can be done with %s', async (_, data, shown) => {
  logIn(standin());
  store.dispatch(TopUpActions.updateAutopayTermAccepted(true));
  standin().order('/user/listcardpayment', { body: { errors: null, data } });
  showScreen(DoveAutoPayComponent);
  await waitFor(() => screen.getByText(shown));
  expect(screen.queryByText('Thử lại')).toBeNull();
});

import { fireEvent } from '@testing-library/react';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveVoucherScreen from './DoveVoucherScreen';

const standin = withStandin();

test('what the shop could not answer comes by itself, or at a press: nothing is called empty or stays away', async () => {
  logIn(standin());
  standin().order('/tele-voucher/list', { status: 500 });
  standin().order('/gifts', { body: '<!doctype html>' });
  const { findByText, findByLabelText, queryByText } = showScreen(DoveVoucherScreen);
  await findByText(/Chưa tải được voucher/);
  fireEvent.click(await findByText('Thử lại'));
  await findByText('Trà sữa trân châu size L');
  expect(queryByText(/Chưa tải được voucher/)).toBeNull();
  await findByLabelText('3GB data tốc độ cao');
});

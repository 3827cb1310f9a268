import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveConfirmDecreeScreen from './DoveConfirmDecreeScreen';

const standin = withStandin();

it('tells of a consent whose answer got lost, and of nothing else', async () => {
  logIn(standin());
  standin().world.consents = { 100201: { status: 'NEW', updatedAt: null } };
  showScreen(DoveConfirmDecreeScreen);
  fireEvent.click(await waitFor(() => screen.getByRole('checkbox')));
  fireEvent.click(screen.getByText('Đồng ý'));
  const code = await waitFor(() => screen.getByLabelText('Mã OTP'));
  standin().order('/nd13/verify-otp', { loseReply: true });
  await act(async () => void fireEvent.change(code, { target: { value: '1234' } }));
  await waitFor(() => screen.getByText(/^Bạn đã hoàn thành xác nhận/));
  // An error's dialog would take its place in a moment.
  await act(() => new Promise((done) => setTimeout(done, 700)));
  expect(screen.queryByText('Oops!')).toBeNull();
  screen.getByText(/^Bạn đã hoàn thành xác nhận/);
});

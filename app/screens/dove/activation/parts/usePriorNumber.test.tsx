import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { logIn } from '../../../../../tests/logIn';
import { showScreen } from '../../../../../tests/showScreen';
import { withStandin } from '../../../../../tests/withStandin';
import { usePriorNumber } from './usePriorNumber';

const standin = withStandin();
const proved = jest.fn();
function Screen() {
  const { prove, sheet } = usePriorNumber({ which: 'một số', onProved: proved });
  return (
    <>
      <Text onPress={() => void prove('079304012349')}>Kích hoạt</Text>
      {sheet}
    </>
  );
}

test('who has closed the question for their other number is asked for no code when it comes at last', async () => {
  logIn(standin());
  showScreen(Screen);
  fireEvent.click(screen.getByText('Kích hoạt'));
  const field = await screen.findByRole('textbox');
  fireEvent.change(field, { target: { value: '0795111222' } });
  const release = standin().hold();
  const before = standin().requests.length;
  fireEvent.click(screen.getByText(/^Gửi /));
  await waitFor(() => expect(standin().requests.length).toBeGreaterThan(before));
  fireEvent.click(screen.getByLabelText('Đóng hộp thoại'));
  release();
  await act(() => new Promise((done) => setTimeout(done, 800)));
  expect(screen.queryByLabelText('Mã OTP')).toBeNull();
  expect(proved).not.toHaveBeenCalled();
});

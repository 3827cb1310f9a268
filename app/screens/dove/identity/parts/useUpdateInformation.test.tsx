import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { eKYCActions } from '@/store/activation/actions';
import { updateOtpToken } from '@/store/otp/OtpSlice';
import { store } from '@/store/store';
import { logIn } from '../../../../../tests/logIn';
import { showScreen } from '../../../../../tests/showScreen';
import { withStandin } from '../../../../../tests/withStandin';
import { useUpdateInformation } from './useUpdateInformation';

const standin = withStandin();
const card = { full_name: 'MINH ANH', id: '079' };
const address = { province: 'A', district: 'B', ward: 'C', specificAddress: '1', hasNoWards: false };

function Form() {
  const { submit } = useUpdateInformation();
  return <Text onPress={() => void submit(card, address)}>Gửi</Text>;
}

const asked = (path: string) => standin().requests.filter((one) => one.path.endsWith(path));

beforeEach(() => {
  standin().clearOrders();
  standin().requests.length = 0;
  logIn(standin());
  store.dispatch(eKYCActions.updateServerFile({ image_front: 'a', image_back: 'b', image_liveness: 'c' }));
  store.dispatch(eKYCActions.setSignatureUrl('d'));
  store.dispatch(updateOtpToken({ updateinfo: 'token' }));
});

test('identity data whose answer gets lost is sent once, also when the question before it was lost, too', async () => {
  standin().order('/user/checkstatus', { drop: true });
  standin().order('/user/update_info_v2', { loseReply: true });
  showScreen(Form);
  await waitFor(() => expect(asked('/user/checkstatus')).toHaveLength(2));
  fireEvent.click(screen.getByText('Gửi'));
  await screen.findByText('Bạn đã cập nhật thông tin thành công!');
  expect(asked('/update_info_v2')).toHaveLength(1);
  await waitFor(() => expect(screen.queryByText('Chưa thực hiện được')).toBeNull());
});

test('a server that only refuses to say whether data are missing takes them all the same', async () => {
  standin().order('/user/checkstatus', { body: { errors: [{ message: 'Bảo trì' }] } }, 9);
  standin().order('/user/update_info_v2', { loseReply: true });
  showScreen(Form);
  fireEvent.click(screen.getByText('Gửi'));
  // Nothing tells what became of a lost answer but another try.
  fireEvent.click(await screen.findByText('Kiểm tra lại'));
  await screen.findByText('Bạn đã cập nhật thông tin thành công!');
});

import { fireEvent, screen, waitFor } from '@testing-library/react';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveLookupOrderScreen from './DoveLookupOrderScreen';

const standin = withStandin();
const order = { orderCode: 'VK1', status: 0, paymentStatus: 0, buttonOrderValue: 3, paymentChannel: 'VNPAY' };

it('keeps the orders that a guest has found when the field is emptied', async () => {
  standin().order('/list-order', { body: { errors: [{ code: 1, message: 'x' }], data: null } });
  standin().order('/list-order', { body: { errors: null, data: [order] } });
  standin().order('/list-order', { body: { errors: [{ code: 1, message: 'x' }], data: null } }, 9);
  showScreen(DoveLookupOrderScreen);
  const field = await screen.findByPlaceholderText(/^Nhập Mã đơn hàng/);
  const asked = () => standin().requests.filter(({ path }) => path.endsWith('/list-order')).length;
  await waitFor(() => expect(asked()).toBe(1));
  fireEvent.change(field, { target: { value: 'an@example.com' } });
  fireEvent.click(screen.getByText('Tra cứu'));
  await screen.findByText(/VK1/);
  const before = asked();
  fireEvent.change(field, { target: { value: '' } });
  await waitFor(() => expect(asked()).toBeGreaterThan(before));
  await new Promise((done) => setTimeout(done, 200));
  await screen.findByText(/VK1/);
});

import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import VoucherCode from './VoucherCode';

const draw = (item: object, isOver = false) =>
  render(
    <Provider store={store}>
      <VoucherCode item={{ cart_detail_id: 1, ...item }} isOver={isOver} />
    </Provider>,
  );

it('draws a number as a QR code', () => {
  const { getByLabelText } = draw({ code_display_type: 1, code: 4938271650 });
  getByLabelText('Mã QR');
});

it.each([1, 2, 4, 5])('shows no empty code of display type %s, and says nothing once it is over', (type) => {
  const missing = { code_display_type: type, code: null };
  const { container, getByText } = draw(missing);
  getByText('Chưa có mã');
  expect(container.querySelectorAll('svg, [role="button"]')).toHaveLength(0);
  expect(draw(missing, true).container.textContent).toBe('');
});

it("takes the partner's own picture for a code", () => {
  const { getByText, queryByRole } = draw({
    code_display_type: 1,
    code: '',
    code_image: 'https://a.example/1.png',
  });
  getByText('Đưa mã này cho người bán');
  expect(queryByRole('button')).toBeNull();
});

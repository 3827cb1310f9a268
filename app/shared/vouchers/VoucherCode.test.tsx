import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import VoucherCode from './VoucherCode';

it.each([
  ['a number as a QR code', 1, 4938271650, 'Mã QR', true],
  ['no barcode of a missing code', 2, null, 'Mã vạch', false],
])('draws %s', (_, type, code, label, isDrawn) => {
  const item = { cart_detail_id: 1, code_display_type: type, code: code as never };
  const { queryByLabelText } = render(
    <Provider store={store}>
      <VoucherCode item={item} />
    </Provider>,
  );
  expect(Boolean(queryByLabelText(label))).toBe(isDrawn);
});

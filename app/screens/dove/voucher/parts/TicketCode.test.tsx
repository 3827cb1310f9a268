import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import TicketCode from './TicketCode';

it('draws a ticket whose code came as a number: the door waits for it', () => {
  const { getByLabelText } = render(
    <Provider store={store}>
      <TicketCode code={4938271650} />
    </Provider>,
  );
  getByLabelText('Mã QR');
});

import { act, fireEvent, screen } from '@testing-library/react';
import { store } from '@/store/store';
import { thunkGetSubscriber } from '@/store/subscriber/operations';
import { showScreen } from '../../../../tests/showScreen';
import { withStandin } from '../../../../tests/withStandin';
import DoveChooseSubscriberScreen from './DoveChooseSubscriberScreen';

const standin = withStandin();

it('leaves the number that was chosen while more of them come', async () => {
  const page = (number: number, ...numbers: string[]) => {
    const items = numbers.map((msisdn) => ({ msisdn }));
    standin().order('/list-phone', { body: { errors: null, data: { items, total: 9, pageNumber: number } } });
  };
  page(1, '0795000001', '0795000002', '0795000003');
  showScreen(DoveChooseSubscriberScreen as never);
  const rows = await screen.findAllByRole('radio', { name: /^0795 000 00/ });
  fireEvent.click(rows[1]);
  const chosen = () =>
    screen.getAllByRole('radio', { checked: true }).map((row) => row.getAttribute('aria-label'));
  const [mine] = chosen();
  page(2, '0795000004');
  await act(() => store.dispatch(thunkGetSubscriber({ page: 2, query: '' })));
  expect([screen.getAllByRole('radio').length, chosen()]).toEqual([4, [mine]]);
});

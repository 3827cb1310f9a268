import { render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { List } from '@/hooks/useList';
import { store } from '@/store/store';
import AppText from '../text/AppText';
import ServerList from './ServerList';

const area = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
interface Gift {
  id: string;
}
const nothing = () => Promise.resolve();
const rest = { refreshing: false, more: nothing, again: nothing, refresh: nothing, reload: nothing };
const listOf = (rows: Gift[]): List<Gift> =>
  ({ ...rest, rows, status: 'all', idOf, change() {} }) as List<Gift>;
const idOf = ({ id }: Gift) => id;

test('a new page leaves the rows alone that are drawn already', () => {
  const drawn: string[] = [];
  const row = ({ id }: Gift) => {
    drawn.push(id);
    return <AppText>{id}</AppText>;
  };
  const page = (rows: Gift[]) => (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={area}>
        <ServerList list={listOf(rows)} row={row} />
      </SafeAreaProvider>
    </Provider>
  );
  const first = [{ id: 'a' }, { id: 'b' }];
  const { rerender } = render(page(first));
  drawn.length = 0;
  rerender(page([...first, { id: 'c' }]));
  screen.getByText('c');
  expect(drawn).toEqual(['c']);
  rerender(page([first[0], { id: 'b' }, { id: 'c' }]));
  expect(drawn).toEqual(['c', 'b', 'c']);
});

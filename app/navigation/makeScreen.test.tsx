import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { logIn } from '../../tests/logIn';
import { withStandin } from '../../tests/withStandin';
import { sleep } from '@/utils/sleep';
import { makeScreen } from './makeScreen';

const standin = withStandin();

it('draws a screen again that an odd answer has broken, once it has been asked for anew', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  logIn(standin());
  const list = (rows: unknown[]) =>
    store.dispatch({ type: 'dove/thunkGetAllPets/fulfilled', payload: { status: 0, data: rows }, meta: {} });
  const Pets = () => {
    const pets = useAppSelector(({ dove }) => dove.allPets);
    return <p>{`${pets?.map(({ name }) => name!.trim()).join() ?? 'chưa có'} thú cưng`}</p>;
  };
  list([{ petId: 1, name: null }]);
  const { Screen } = makeScreen({ early: true, load: async () => ({ default: Pets }) } as never);
  const props = {
    navigation: { isFocused: () => true, canGoBack: () => false },
  } as unknown as ComponentProps<typeof Screen>;
  render(
    <Provider store={store}>
      <Screen {...props} />
    </Provider>,
  );
  for (let n = 0; n < 2; n++) fireEvent.click(await screen.findByText('Thử lại'));
  await screen.findByText('chưa có thú cưng');
  await waitFor(() => expect(store.getState().dove.missions).toBeTruthy());
  await waitFor(() => expect(store.getState().account.registeredPackages).toBeTruthy());
  // What is asked for besides has to end before the back end does.
  for (let last = -1; last !== standin().requests.length; await sleep(300)) last = standin().requests.length;
});

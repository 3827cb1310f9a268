import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { PackageApi } from '@/services/api/PackageApi';
import { indicatorRef } from '@/services/GlobalIndicator';
import { initPackages } from '@/store/account/operations';
import { store } from '@/store/store';
import { usePackageDetail } from './usePackageDetail';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true }),
}));

it('ends the busy sign when a registration elsewhere has the package asked for once more', async () => {
  const [show, hide] = [jest.fn(), jest.fn()];
  indicatorRef.current = { show, hide, explain: jest.fn() };
  const answer = (registered: boolean) => ({
    errors: null,
    data: { id: 1, code: 'VK90', price: 1, registered: registered ? '1' : '0' },
  });
  const ask = jest.spyOn(PackageApi, 'getPackageDetail').mockResolvedValueOnce(answer(false));
  const { result } = renderHook(() => usePackageDetail({ id: 1 }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await waitFor(() => expect(result.current.pack?.code).toBe('VK90'));
  expect(result.current.pack?.registered).toBe(false);

  ask.mockReturnValueOnce(new Promise(() => {})).mockResolvedValueOnce(answer(true));
  act(() => result.current.reload());
  const reply = { errors: null, data: { package: [{ packageCode: 'VK90' }] } };
  act(() => void store.dispatch(initPackages.fulfilled(reply as never, 'one', undefined)));
  await waitFor(() => expect(result.current.pack?.registered).toBe(true));
  expect([show, hide].map(({ mock }) => mock.calls.length)).toEqual([2, 2]);
});

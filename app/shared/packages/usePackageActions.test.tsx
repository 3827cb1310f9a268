import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { AccountApi } from '@/services/api/AccountApi';
import { PackageApi } from '@/services/api/PackageApi';
import { CommonApi } from '@/services/api/CommonApi';
import { appBridge } from '@/services/appBridge';
import { fetchConfig } from '@/store/app/operations';
import { store } from '@/store/store';
import { usePackageActions } from './usePackageActions';

jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ isFocused: () => true }) }));
jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => () => {} }));
const told: string[] = [];
jest.mock('@/shared/components/dialog/dialogs', () => ({
  askToBuy: ({ title }: { title: string }) => told.push(title),
}));
jest.mock('@/services/http/tellFailure', () => ({ tellFailure: () => told.push('failed') }));

it('asks nobody to register while it is unknown which package would have to go', async () => {
  appBridge.NavigatorUtil = { checkVelkorUser: (go: () => void) => go() } as never;
  jest
    .spyOn(AccountApi, 'getProfile')
    .mockResolvedValue({ errors: null, data: [{ type: 1, balance: 90000 }] });
  const pack = { id: 1, code: 'VK90', price: 90000 };
  jest.spyOn(PackageApi, 'getPackageDetail').mockResolvedValue({ errors: null, data: pack });
  jest
    .spyOn(AccountApi, 'getRegisteredPackages')
    .mockResolvedValueOnce({ status: 'error', errors: null, answered: false })
    .mockResolvedValueOnce({ status: 'error', errors: [{ message: 'Bận' }] })
    .mockResolvedValueOnce({ errors: null, data: { package: [] } });
  jest.spyOn(CommonApi, 'getConfig').mockResolvedValue({ errors: null, data: {} });
  await store.dispatch(fetchConfig());
  const { result } = renderHook(() => usePackageActions({ pack }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  for (const titles of [['failed'], ['failed', 'failed'], ['failed', 'failed', 'Đăng ký gói cước']]) {
    act(() => void result.current.register());
    await waitFor(() => expect(told).toEqual(titles));
    await waitFor(() => expect(result.current.busy).toBe(false));
  }
});

import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { network } from './index.native';

jest.mock('expo-network', () => ({
  NetworkStateType: { NONE: 'NONE', WIFI: 'WIFI', CELLULAR: 'CELLULAR' },
  addNetworkStateListener: jest.fn(),
  getNetworkStateAsync: jest.fn(),
}));

test('a phone tells how its line is, and then only what changes', async () => {
  const state = (type: string, isInternetReachable = true) =>
    ({ type, isConnected: type !== 'NONE', isInternetReachable }) as NetworkState;
  let report: (state: NetworkState) => void = () => {};
  jest.mocked(addNetworkStateListener).mockImplementation((listener) => {
    report = listener;
    return { remove() {} };
  });
  jest.mocked(getNetworkStateAsync).mockResolvedValue(state('WIFI'));
  const told: string[] = [];
  const stop = network.listen((type) => told.push(type));
  await Promise.resolve();
  // The strength of the signal, which the package reports in the same way.
  for (let i = 0; i < 5; i++) report(state('WIFI'));
  expect(told).toEqual(['wifi']);
  report(state('NONE', false));
  report(state('CELLULAR', false));
  report(state('CELLULAR'));
  report(state('CELLULAR'));
  expect(told).toEqual(['wifi', 'none', 'cellular', 'cellular']);
  stop();

  network.listen((type) => told.push(`late ${type}`))();
  await Promise.resolve();
  expect(told).toHaveLength(4);
});

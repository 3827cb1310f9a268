import { act, renderHook } from '@testing-library/react';
import { appBridge } from '@/services/appBridge';
import { useWayHome } from './useWayHome';

let leave: (event: { data: { action: { type: string } }; preventDefault: () => void }) => void;
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => ({
    setOptions: () => {},
    addListener: (_: string, listener: typeof leave) => {
      leave = listener;
      return () => {};
    },
  }),
}));

test.each([
  ['GO_BACK', true, true],
  ['RESET', true, false],
  ['GO_BACK', false, false],
])('%s with the way home %s leads there: %s', (type, isOn, isLed) => {
  const home = jest.fn();
  appBridge.NavigatorUtil = { resetToDoveHome: home } as never;
  renderHook(() => useWayHome(isOn));
  const preventDefault = jest.fn();
  act(() => leave({ data: { action: { type } }, preventDefault }));
  expect([home.mock.calls.length, preventDefault.mock.calls.length]).toEqual(isLed ? [1, 1] : [0, 0]);
});

import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { CallStatus } from '@/services/calls/CallStatus';
import { AccountActions } from '@/store/account/AccountSlice';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { store } from '@/store/store';
import DialCallScreen from './DialCallScreen';

const mockClose = jest.fn();
jest.mock('./parts/useCloseScreen', () => ({ useCloseScreen: () => mockClose }));
jest.mock('./parts/FriendCall', () => () => null);

const goElsewhere = (isElsewhere: boolean) => store.dispatch(AccountActions.updateState({ isElsewhere }));
type Props = Parameters<typeof DialCallScreen>[0];
const props = { navigation: {}, route: { params: { callee: { id: 7 }, video: false } } } as object as Props;

/** Else the screen of a call that is none keeps the phone from leaving. */
test.each([
  ['closes, though the server hasn’t named its call yet', '', 1],
  ['stays while they talk', CallStatus.CALL_IN_CALL, 0],
])('whose user has logged in on another phone meanwhile %s', (_, status, times) => {
  mockClose.mockClear();
  store.dispatch(WebRTCActions.setCallStatus(status));
  const { unmount } = render(<DialCallScreen {...props} />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(mockClose).not.toHaveBeenCalled();
  act(() => void goElsewhere(true));
  expect(mockClose).toHaveBeenCalledTimes(times);
  unmount();
  goElsewhere(false);
});

import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { setForceCloseModal } from '@/store/overlays/ModalSlice';
import { store } from '@/store/store';
import YieldingModal from './YieldingModal';

jest.mock('@/platform/device', () => ({ device: { os: 'ios' } }));

test('on an iPhone it makes way for a dialog, and comes back when that has gone', async () => {
  render(
    <Provider store={store}>
      <YieldingModal animationType="slide">
        <Text>Sheet</Text>
      </YieldingModal>
    </Provider>,
  );
  const ask = (scaleToast: boolean) => act(() => store.dispatch(setForceCloseModal({ scaleToast })));
  const isThere = () => screen.queryByText('Sheet') !== null;
  expect(isThere()).toBe(true);
  ask(true);
  expect(isThere()).toBe(false);
  ask(false);
  await screen.findByText('Sheet');
});

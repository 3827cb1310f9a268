import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import type { ContextType } from 'react';
import { Provider } from 'react-redux';
import { DoveApi } from '@/services/api/DoveApi';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import MascotStage from './MascotStage';

test('the mascot greets who logs in while it stands there', async () => {
  const ask = jest
    .spyOn(DoveApi, 'getRandomTalk')
    .mockResolvedValue({ status: 0, data: 'Lâu quá không gặp' } as never);
  const listeners: Record<string, Set<() => void>> = {};
  let isOnTop = true;
  const navigation = {
    isFocused: () => isOnTop,
    addListener(event: string, tell: () => void) {
      const some = (listeners[event] ??= new Set());
      some.add(tell);
      return () => some.delete(tell);
    },
    getParent: () => undefined,
  } as unknown as ContextType<typeof NavigationContext>;
  const { findByText } = render(
    <Provider store={store}>
      <NavigationContext value={navigation}>
        <MascotStage
          layout={{ mascot: {} } as never}
          top={0}
          showAwakeTalk={false}
          showFullTalk={false}
          touched={{} as never}
        />
      </NavigationContext>
    </Provider>,
  );
  act(
    () =>
      void store.dispatch(AccountActions.enter({ userId: '1', apiSecret: 'a', refreshKey: 'b' } as never)),
  );
  // Every few visits of the home he has something new to say.
  for (let visit = 0; visit < 6; visit++)
    for (const event of ['blur', 'focus']) {
      isOnTop = event === 'focus';
      act(() => listeners[event].forEach((tell) => tell()));
    }
  expect(ask).toHaveBeenCalledTimes(1);
  await findByText('Lâu quá không gặp');
});

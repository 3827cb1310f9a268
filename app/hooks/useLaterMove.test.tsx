import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { useLaterMove } from './useLaterMove';

type Later = ReturnType<typeof useLaterMove>;
const Stack = createNativeStackNavigator<Record<'First' | 'Second' | 'Third', undefined>>();

jest.useFakeTimers();
// The stack measures itself.
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

/** Two screens on the stack, and the upper one's way to move later. */
function open() {
  const root = createNavigationContainerRef<Record<'First' | 'Second' | 'Third', undefined>>();
  let later: Later = () => {};
  const Second = () => {
    later = useLaterMove();
    return null;
  };
  const Empty = () => null;
  render(
    <NavigationContainer ref={root}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="First" component={Empty} />
        <Stack.Screen name="Second" component={Second} />
        <Stack.Screen name="Third" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const go = (name: 'Second' | 'Third') => act(() => root.navigate(name));
  const back = () => act(() => root.goBack());
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  go('Second');
  return { root, later, go, back, wait, names: () => root.getRootState()?.routes.map(({ name }) => name) };
}

test('a delayed move leaves the screen that wanted it', () => {
  const { root, later, wait, names } = open();
  later(() => root.goBack(), 1000);
  wait(999);
  expect(names()).toEqual(['First', 'Second']);
  wait(1);
  expect(names()).toEqual(['First']);
});

test('it waits while another screen is in view', () => {
  const { root, later, go, back, wait, names } = open();
  later(() => root.goBack(), 1000);
  go('Third');
  wait(5000);
  expect(names()).toEqual(['First', 'Second', 'Third']);
  back();
  expect(names()).toEqual(['First']);
});

test('it comes neither early nor twice when the user looks elsewhere before its time', () => {
  const { later, go, back, wait } = open();
  const move = jest.fn();
  later(move, 1000);
  go('Third');
  back();
  expect(move).not.toHaveBeenCalled();
  wait(1000);
  go('Third');
  back();
  expect(move).toHaveBeenCalledTimes(1);
});

test('it lapses with its screen', () => {
  const { later, go, back, wait } = open();
  const move = jest.fn();
  later(move, 1000);
  back();
  later(move);
  wait(5000);
  go('Second');
  wait(5000);
  expect(move).not.toHaveBeenCalled();
});

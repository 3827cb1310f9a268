import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { beginInteraction } from '@/utils/afterInteractions';
import TabBar, { type TabRoute } from './lists/TabBar';
import DoveNegativeButton from './buttons/DoveNegativeButton';
import DovePrimaryButton from './buttons/DovePrimaryButton';
import DoveRenderDelay from './layout/DoveRenderDelay';
import DoveTextInput from './fields/DoveTextInput';
import DoveCellButtonRow from './rows/DoveCellButtonRow';

const within = (element: ReactElement) => (
  <Provider store={store}>
    <ThemeContextProvider>{element}</ThemeContextProvider>
  </Provider>
);
const show = (element: ReactElement) => {
  const { rerender } = render(within(element));
  return (next: ReactElement) => rerender(within(next));
};
afterEach(cleanup);

test('tabs report what the user or the caller changes, never the first one, and end with the last', () => {
  const onTabChange = jest.fn();
  const routes = ['A', 'B', 'C'].map((title) => ({
    key: title,
    title,
    render: <Text>{`in ${title}`}</Text>,
  }));
  const tabs = (initialIndex: number, count = 3) => (
    <TabBar initialIndex={initialIndex} onTabChange={onTabChange} routes={routes.slice(0, count)} />
  );
  const again = show(tabs(1));
  expect([onTabChange.mock.calls.length, screen.getByText(/^in/).textContent]).toEqual([0, 'in B']);
  fireEvent.click(screen.getByRole('tab', { name: 'C' }));
  again(tabs(0));
  again(tabs(2));
  again(tabs(2, 2));
  expect(onTabChange.mock.calls).toEqual([[2], [0], [2], [1]]);
  expect(screen.getByText(/^in/).textContent).toBe('in B');
});

test('tabs that are gone for a moment come back to where the user was, and one without content is empty', () => {
  const onTabChange = jest.fn();
  const routes = ['A', 'B'].map((title) => ({
    key: title,
    title,
    render: () => <Text>{`in ${title}`}</Text>,
  }));
  const tabs = (now: TabRoute[]) => (
    <TabBar onTabChange={onTabChange} routes={now} renderIndicator={() => null} />
  );
  const again = show(tabs(routes));
  fireEvent.click(screen.getByRole('tab', { name: 'B' }));
  again(tabs([]));
  again(tabs(routes));
  expect(screen.getByText(/^in/).textContent).toBe('in B');
  expect(onTabChange.mock.calls).toEqual([[1]]);
  again(tabs([routes[0], { key: 'B', title: 'B' }]));
  expect(screen.queryByText(/^in/)).toBeNull();
});

test('a button reacts only when it can, and a row without a handler leaves the tap to what is around it', () => {
  const onPress = jest.fn();
  show(
    <>
      <DovePrimaryButton title="off" disabled onPress={onPress} />
      <DoveNegativeButton title="quiet off" disabled onPress={onPress} />
      <DovePrimaryButton title="no handler" />
      <DovePrimaryButton accessibilityLabel="around" onPress={onPress}>
        <DoveCellButtonRow title="row" />
      </DovePrimaryButton>
    </>,
  );
  for (const name of ['off', 'quiet off', 'no handler']) fireEvent.click(screen.getByText(name));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('row'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a field tells one listener, offers to empty itself only when that helps, and keeps the callers listeners', () => {
  const [onTextChange, onChangeText, onClear, onFocus] = Array.from({ length: 4 }, () => jest.fn());
  const field = (text: string) => (
    <DoveTextInput
      title="Tên"
      text={text}
      onTextChange={onTextChange}
      onChangeText={onChangeText}
      onClear={onClear}
      textInputProps={{ onFocus }}
    />
  );
  const clear = () => screen.queryByLabelText('Xoá chữ đã nhập');
  const again = show(field('An'));
  expect(clear()).toBeNull();
  fireEvent.focus(screen.getByLabelText('Tên'));
  expect([clear() !== null, onFocus.mock.calls.length]).toEqual([true, 1]);
  fireEvent.change(screen.getByLabelText('Tên'), { target: { value: 'Anh' } });
  expect([onTextChange.mock.calls, onChangeText.mock.calls]).toEqual([[['Anh']], []]);
  again(field(''));
  expect(clear()).toBeNull();
});

test('deferred children come after their delay; frozen ones never change', async () => {
  jest.useFakeTimers();
  const parts = (text: string) => (
    <>
      <DoveRenderDelay undelay>
        <Text>now</Text>
      </DoveRenderDelay>
      <DoveRenderDelay delay={750} unchanged>
        <Text>{text}</Text>
      </DoveRenderDelay>
    </>
  );
  const again = show(parts('first'));
  await act(() => jest.advanceTimersByTimeAsync(700));
  expect([screen.queryByText('now') !== null, screen.queryByText('first')]).toEqual([true, null]);
  again(parts('second'));
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(screen.getByText('first')).toBeTruthy();
  jest.useRealTimers();
});

test('what is drawn later waits for a finger, but not for one whose end nobody reported', async () => {
  jest.useFakeTimers();
  const later = (text: string) => (
    <DoveRenderDelay key={text}>
      <Text>{text}</Text>
    </DoveRenderDelay>
  );
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const lift = beginInteraction();
  const again = show(later('first'));
  await pass(500);
  expect(screen.queryByText('first')).toBeNull();
  lift();
  await pass(150);
  expect(screen.getByText('first')).toBeTruthy();
  beginInteraction();
  again(later('second'));
  await pass(500);
  expect(screen.queryByText('second')).toBeNull();
  await pass(700);
  expect(screen.getByText('second')).toBeTruthy();
  jest.useRealTimers();
});

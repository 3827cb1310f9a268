import { configureStore } from '@reduxjs/toolkit';
import { act, cleanup, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { explainBusy, whileBusy } from '@/services/whileBusy';
import { rootReducer } from '@/store/rootReducer';
import type { RootState } from '@/store/RootState';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { GlobalIndicator, IndicatorType } from '@/services/GlobalIndicator';
import GlobalIndicatorComponent from './GlobalIndicatorComponent';

jest.mock('./CircleGradientIndicator', () => ({ __esModule: true, default: () => 'dancing mascots' }));

const initial = rootReducer(undefined, { type: 'start' }) as RootState;

function mount() {
  const store = configureStore({
    reducer: (state: RootState = initial, action: { type: string; closed?: boolean }) =>
      action.type === 'force'
        ? {
            ...state,
            modal: { ...state.modal, forceClose: { ...state.modal.forceClose, indicator: !!action.closed } },
          }
        : state,
  });
  render(
    <Provider store={store}>
      <ThemeContextProvider>
        <GlobalIndicatorComponent />
      </ThemeContextProvider>
    </Provider>,
  );
  return (closed: boolean) => act(() => void store.dispatch({ type: 'force', closed }));
}

const spinner = () => screen.queryByLabelText('Đang tải');
const show = (...input: Parameters<typeof GlobalIndicator.show>) => act(() => GlobalIndicator.show(...input));
const hide = () => act(() => GlobalIndicator.hide());

test('what is asked for before the app has drawn is shown then, unless it has ended', () => {
  GlobalIndicator.show();
  GlobalIndicator.hide();
  mount();
  expect(spinner()).toBeNull();
  cleanup();
  GlobalIndicator.show();
  mount();
  expect(spinner()).not.toBeNull();
  hide();
  expect(spinner()).toBeNull();
});

test('one hide ends it, an empty text shows nothing, and the look returns to the spinner', async () => {
  mount();
  show();
  show();
  expect(spinner()).not.toBeNull();
  hide();
  expect(spinner()).toBeNull();
  show('');
  expect(spinner()).toBeNull();
  await act(async () => GlobalIndicator.show(' ', IndicatorType.Circle));
  expect(await screen.findByText('dancing mascots')).toBeTruthy();
  hide();
  show();
  expect(spinner()).not.toBeNull();
});

test("the way back opens after a few seconds, and what goes on ends nobody else's sign", async () => {
  jest.useFakeTimers();
  const goBack = jest.fn();
  appBridge.NavigatorUtil = { goBack } as never;
  mount();
  const ends: (() => void)[] = [];
  const work = () => whileBusy(() => new Promise<void>((done) => ends.push(done)));
  const way = () => screen.queryByRole('button', { name: 'Quay lại' });
  await act(async () => void work());
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect([spinner() !== null, way()]).toEqual([true, null]);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  act(() => way()!.click());
  expect([spinner(), goBack.mock.calls.length]).toEqual([null, 1]);

  await act(async () => void work());
  await act(async () => ends[0]());
  expect([spinner() !== null, way()]).toEqual([true, null]);
  await act(async () => ends[1]());
  expect(spinner()).toBeNull();
  jest.useRealTimers();
});

test('a dialog closes it and keeps it closed until the next call', () => {
  const force = mount();
  show('Đang gửi');
  force(true);
  expect(spinner()).toBeNull();
  show('Đang gửi');
  expect(spinner()).toBeNull();
  force(false);
  expect(spinner()).toBeNull();
  show('Đang gửi');
  expect(screen.queryByText('Đang gửi')).not.toBeNull();
});

test('why it takes so long is said on a sign that stands there, and opens none after a dialog', () => {
  const force = mount();
  act(() => void whileBusy(() => new Promise(() => {})));
  act(() => explainBusy('Đang kiểm tra'));
  expect(screen.queryByText('Đang kiểm tra')).not.toBeNull();
  force(true);
  force(false);
  act(() => explainBusy('Đang kiểm tra'));
  expect(spinner()).toBeNull();
});

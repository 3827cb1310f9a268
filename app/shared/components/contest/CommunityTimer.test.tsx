import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { store } from '@/store/store';
import CommunityTimer from './CommunityTimer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const timer = (startTimerAt: number) => (
  <Provider store={store}>
    <ThemeContextProvider>
      <CommunityTimer startTimerAt={startTimerAt} isDateTimeVisible={false} />
    </ThemeContextProvider>
  </Provider>
);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test.each([
  [93906.7, '01:02:05:06'],
  [8640000, '100:00:00:00'],
  [-5, '00:00:00:00'],
])('%s seconds read %s', (seconds, text) => {
  expect(render(timer(seconds)).container.textContent).toBe(text);
});

test('a new start counts anew from a whole second, and 0 lets the count run on', () => {
  const { container, rerender } = render(timer(300));
  wait(1500);
  expect(container.textContent).toBe('00:00:04:59');
  rerender(timer(600));
  wait(900);
  expect(container.textContent).toBe('00:00:10:00');
  wait(600);
  rerender(timer(0));
  wait(900);
  expect(container.textContent).toBe('00:00:09:59');
  wait(100);
  expect(container.textContent).toBe('00:00:09:58');
});

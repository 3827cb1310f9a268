import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import dayjs from 'dayjs';
import { vietnamTime } from '@/utils/vietnamTime';
import { useCheckin } from './useCheckin';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 24, 10, 0, 0) }));
afterEach(() => jest.useRealTimers());

const before = (minutes: number) => ({ time: vietnamTime(dayjs().subtract(minutes, 'minute')) });
const show = (acts: object[], hours: unknown) => {
  const state = store.getState();
  const set = {
    ...state,
    dove: { ...state.dove, checkinRoastTurkey: acts, config: { timeDiffRoastTurkey: hours } },
  };
  const still = { ...store, getState: () => set } as typeof store;
  return renderHook(() => useCheckin('checkinRoastTurkey', 'timeDiffRoastTurkey'), {
    wrapper: ({ children }) => <Provider store={still}>{children}</Provider>,
  }).result;
};

test.each([
  ['half an hour as text', [20], '0.5', 600, true],
  ['no number: an hour', [20], 'soon', 2400, true],
  ['nothing: an hour', [61], undefined, 0, false],
  ['the first act is never locked', [], 2, 0, false],
])('%s', (_, minutes, hours, left, lockedAtFirst) => {
  const shown = show(minutes.map(before), hours);
  expect(shown.current).toMatchObject({ done: minutes.length, left, lockedAtFirst });
});

test('the countdown ends on the screen; the first lock stays', () => {
  const shown = show([before(59)], 1);
  act(() => jest.advanceTimersByTime(61_000));
  expect(shown.current).toMatchObject({ left: 0, part: 0, lockedAtFirst: true });
});

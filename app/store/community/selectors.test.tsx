import { configureStore } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { rootReducer } from '@/store/rootReducer';
import type { RootState } from '@/store/RootState';
import { useActivationOrdercode } from '@/store/activation/selectors';
import * as contest from './selectors';

const initial = rootReducer(undefined, { type: 'start' }) as RootState;

function read<T>(selector: () => T, community: object = {}, activation: object = {}): T {
  const preloadedState = {
    ...initial,
    community: { ...initial.community, ...community },
    activationSubscriber: { ...initial.activationSubscriber, ...activation },
  };
  const store = configureStore({ reducer: (state = preloadedState) => state });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(selector, { wrapper }).result.current;
}

test('settings of the contest are lists whatever the server sends, and empty before they load', () => {
  const config = { HALL_OF_FAME_SCHOOL: { 0: 'a', 1: 'b' }, WEEKLY_PROMOTIONS: ['c'] };
  expect(read(contest.useHallOfFameSchool, { config })).toEqual(['a', 'b']);
  expect(read(contest.useWeeklyPromotions, { config })).toEqual(['c']);
  expect(read(contest.useHallOfFameMember, { config })).toEqual([]);
  expect(read(contest.useMissionIntro)).toBeUndefined();
});

test('a notification counts as read whether its number came as text or not', () => {
  const notifications = [{ notificationId: '7' }, { notificationId: 8 }, { notificationId: 9 }];
  const notification = { ...initial.community.notification, notifications, read: { 7: {}, 8: {} } };
  expect(read(contest.useCommunityNotifcation, { notification })).toBe(1);
});

test('the order code is there once the check has answered', () => {
  expect(read(useActivationOrdercode)).toBeUndefined();
  expect(read(useActivationOrdercode, {}, { subscriberInfo: { data: { orderCode: 'DH1' } } })).toBe('DH1');
});

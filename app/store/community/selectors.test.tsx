/*
 * Checks the contest's selectors, and one of the activation's, by running them as hooks against a
 * store whose state is fixed beforehand. `read` lays a test's fields over the root reducer's
 * initial state, renders the hook once and returns what it gave. No action or request is involved,
 * so each expectation rests on the state passed in alone.
 */
import { configureStore } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { rootReducer } from '@/store/rootReducer';
import type { RootState } from '@/store/RootState';
import { useActivationOrdercode } from '@/store/activation/selectors';
import * as contest from './selectors';

const initial = rootReducer(undefined, { type: 'start' }) as RootState;

/**
 * Overrides replace whole fields of their slice and aren't merged deeper. A test that changes part
 * of a nested object must spread the rest itself, as the one for notifications does.
 */
function read<T>(selector: () => T, community: object = {}, activation: object = {}): T {
  const preloadedState = {
    ...initial,
    community: { ...initial.community, ...community },
    activationSubscriber: { ...initial.activationSubscriber, ...activation },
  };
  // The reducer gives back the state it gets, so the store's own start action leaves the prepared
  // state as it is.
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

// A list matches by whole entries, so "VIZ " passes only if its space is gone before
// `isContestGift` looks. A text is searched for the code anywhere in it, which is why even the
// list without its closing bracket counts.
test.each([
  [['VIZ'], true],
  [['VIZ '], true],
  ['["A","VIZ",]', true],
  ['["A","VIZ"', true],
  ['A, VIZ', true],
  [['A'], false],
  ['', false],
  [undefined, false],
])('a gift of the promotion VIZ, where the contest names %j, is its own: %s', (sent, isOwn) => {
  const { COMMUNITY_PROMOTIONS: promotions } = read(contest.useCommunityConfig, {
    config: { COMMUNITY_PROMOTIONS: sent },
  });
  expect(contest.isContestGift(promotions, { promotionCode: 'VIZ' } as GiftBoxTransaction)).toBe(isOwn);
});

test('lists and records of the contest may be sent as texts, and a broken one is none', () => {
  // The first text has a comma too many and is still read, with its value trimmed; the second
  // lacks its bracket and yields an empty list, as only COMMUNITY_PROMOTIONS keeps a text that
  // can't be read.
  const config = { HALL_OF_FAME_SCHOOL: '[{"endTime":" 1 "},]', HALL_OF_FAME_MEMBER: '[{"endTime":1}', a: 1 };
  expect(read(contest.useHallOfFameSchool, { config })).toEqual([{ endTime: '1' }]);
  expect(read(contest.useHallOfFameMember, { config })).toEqual([]);
  expect(Object.keys(read(contest.useCommunityConfig))).toEqual([]);
});

test('a notification counts as read whether its number came as text or not', () => {
  // `read` has the keys 7 and 8, and "7" becomes 7 before the lookup, so only 9 is left unread.
  const notifications = [{ notificationId: '7' }, { notificationId: 8 }, { notificationId: 9 }];
  const notification = { ...initial.community.notification, notifications, read: { 7: {}, 8: {} } };
  expect(read(contest.useCommunityNotifcation, { notification })).toBe(1);
});

test('the order code is there once the check has answered', () => {
  expect(read(useActivationOrdercode)).toBeUndefined();
  expect(read(useActivationOrdercode, {}, { subscriberInfo: { data: { orderCode: 'DH1' } } })).toBe('DH1');
});

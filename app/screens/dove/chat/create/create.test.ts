import { chatsOf } from '../../../../../standins/chat/conversations';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../../../../tests/logIn';
import { withStandin } from '../../../../../tests/withStandin';
import { createGroup } from './createGroup';
import { matchesFriend } from './matchesFriend';

const standin = withStandin();

it('finds the group that a lost reply told of, and makes no second one', async () => {
  appBridge.rootNavigation = { getCurrentRoute: () => undefined } as never;
  logIn(standin());
  const users = ['100301', '100302'];
  const first = await createGroup(users, () => {});
  // Within one login this would be the second tap of the same wish.
  logIn(standin());
  standin().order('/group/create', { loseReply: true });
  const second = await createGroup(users, () => {});
  const made = chatsOf(standin().world).groups.slice(-2);
  expect(made.map(({ groupId }) => groupId)).toEqual([first?.groupId, second?.groupId]);
  expect(second).toMatchObject({ name: 'Nhóm mới', users: { length: 3 } });
});

it('takes no old group of the same people for one that was never made', async () => {
  store.dispatch(AccountActions.logout());
  logIn(standin());
  const before = chatsOf(standin().world).groups.length;
  standin().order('/group/create', { drop: true });
  expect(await createGroup(['100301', '100302'], () => {})).toBeNull();
  expect(chatsOf(standin().world).groups).toHaveLength(before);
});

it.each([
  ['', true],
  ['viet', true],
  ['0795', true],
  ['0795-222.3', true],
  ['+84', false],
  ['912', false],
  ['viet 0795', false],
])('"%s" finds Việt: %s', (text, isFound) =>
  expect(matchesFriend(text, 'Phạm Đức Việt', '0795222318')).toBe(isFound),
);

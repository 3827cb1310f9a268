/*
 * Checks that `forgetPhone`, started just before logout, gets its `/clearToken` request through
 * even when the first attempt loses its connection.
 */
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { logIn } from '../../tests/logIn';
import { withStandin } from '../../tests/withStandin';
import { forgetPhone } from './forgetPhone';

const standin = withStandin();
/**
 * A dropped request is listed too, so one loss gives two entries: '100201', then null.
 */
const asked = () =>
  standin()
    .requests.filter(({ path }) => path.endsWith('/clearToken'))
    .map(({ userId }) => userId);

it.each([
  ['at once, in the name of who leaves', 0, ['100201']],
  ['again after a lost connection, though nobody is logged in any more', 1, ['100201', null]],
])('takes the push token back %s', async (_, lost, names) => {
  standin().requests.length = 0;
  if (lost) standin().order('/clearToken', { drop: true }, lost);
  logIn(standin());
  // Not awaited yet: the logout has to come while this is still under way, or the repeated request
  // would still carry the user's id.
  const forgotten = forgetPhone();
  store.dispatch(AccountActions.logout());
  await forgotten;
  expect(asked()).toEqual(names);
});

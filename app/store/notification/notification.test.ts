import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { thunkGetNotificationDetail, thunkGetNotifications } from './operations';

const standin = withStandin();
const unread = () => store.getState().notification.totalUnreadCount ?? 0;

test('opening a notification for the first time leaves one unread less', async () => {
  logIn(standin());
  await store.dispatch(thunkGetNotifications({ page: 0, limit: 10 }));
  const before = unread();
  const [newest] = store.getState().notification.notifications!;
  expect([before > 0, newest.read]).toEqual([true, false]);
  await store.dispatch(thunkGetNotificationDetail(newest.notificationId));
  await store.dispatch(thunkGetNotificationDetail(newest.notificationId));
  expect(unread()).toBe(before - 1);
});

test('a notification that a new list lacks can be opened again at once', async () => {
  logIn(standin());
  const list = (page = 0) => store.dispatch(thunkGetNotifications({ page, limit: 1 }));
  await list();
  await list(1);
  const { notificationId } = store.getState().notification.notifications!.at(-1)!;
  await list();
  for (const round of ['first', 'again, from what was answered a moment ago']) {
    await store.dispatch(thunkGetNotificationDetail(notificationId)).unwrap();
    const held = store.getState().notification.notifications!;
    expect([round, held.at(-1)]).toMatchObject([round, { notificationId, read: true }]);
    await list();
  }
});

test('a page that comes twice leaves those before it in the list', async () => {
  logIn(standin());
  for (const page of [0, 1, 2, 2]) await store.dispatch(thunkGetNotifications({ page, limit: 5 }));
  expect(store.getState().notification.notifications).toHaveLength(15);
});

import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import { replies } from '@/store/replies';
import { withPage } from '@/store/withPage';
import { sameId } from '@/utils/sameId';
import type { NotificationRecord, NotificationState } from './NotificationSlice';
import type {
  thunkGetNotificationDetail,
  thunkGetNotifications,
  thunkReadAllNotification,
} from './operations';

/** The detail brings the whole record; opening one that was unread makes the count smaller. */
function mergeDetail(state: NotificationState, detail: NotificationRecord) {
  const held = (state.notifications ??= []);
  const record = held.find(({ notificationId }) => sameId(notificationId, detail.notificationId));
  // The server counts it as read by the time it answers, so what was held before tells whether it was news.
  if (!(record ?? detail).read && state.totalUnreadCount) state.totalUnreadCount -= 1;
  const read = { ...detail, read: true };
  if (record) Object.assign(record, read);
  else held.push(read);
}

export function notificationReducers(builder: ActionReducerMapBuilder<NotificationState>) {
  const on = replies(builder);

  on<typeof thunkGetNotifications>(
    'thunkGetNotifications',
    (state, { notifications, total, totalUnreadCount }, { page, limit }) => {
      const held = { rows: state.notifications ?? [], page: state.page };
      const loaded = { rows: rowsOf<NotificationRecord>(notifications, 'notificationId'), page };
      const now = withPage(held, loaded, 'notificationId');
      Object.assign(state, { total, totalUnreadCount, limit, notifications: now.rows, page: now.page });
    },
    { loading: (state) => state },
  );
  on<typeof thunkGetNotificationDetail>(
    'thunkGetNotificationDetail',
    (state, { notification }) => {
      if (notification) mergeDetail(state, notification);
    },
    {
      // Opened is opened, whatever the server says
      after: (state, id) => {
        state.read[Number(id)] = {};
      },
    },
  );
  on<typeof thunkReadAllNotification>('thunkReadAllNotification', (state) => {
    for (const record of state.notifications ?? []) record.read = true;
    state.totalUnreadCount = 0;
  });
}

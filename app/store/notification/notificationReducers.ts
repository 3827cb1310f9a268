import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { isSuccess } from '@/services/http/isSuccess';
import type { NotificationRecord, NotificationState } from './NotificationSlice';
import { thunkGetNotificationDetail, thunkGetNotifications, thunkReadAllNotification } from './operations';

/** The detail brings the whole record; opening one that was unread makes the count smaller. */
function mergeDetail(state: NotificationState, detail: NotificationRecord) {
  let record = state.notifications.find(
    ({ notificationId }) => String(notificationId) === String(detail.notificationId),
  );
  if (record) Object.assign(record, detail);
  else {
    state.notifications.push(detail);
    record = state.notifications.at(-1) as NotificationRecord;
  }
  if (record.read !== true) state.totalUnreadCount = Math.max(0, state.totalUnreadCount - 1);
  record.read = true;
}

export function notificationReducers(builder: ActionReducerMapBuilder<NotificationState>) {
  builder
    .addCase(thunkGetNotifications.pending, (state) => {
      state.loadingState = 'loading';
    })
    .addCase(thunkGetNotifications.rejected, (state) => {
      state.loadingState = 'idle';
    })
    .addCase(thunkGetNotifications.fulfilled, (state, { payload, meta: { arg } }) => {
      state.loadingState = 'idle';
      if (!isSuccess(payload)) return;
      const { notifications = [], total, totalUnreadCount } = payload;
      state.notifications =
        state.page < arg.page ? [...state.notifications, ...notifications] : [...notifications];
      Object.assign(state, { ...arg, total, totalUnreadCount });
    })
    .addCase(thunkGetNotificationDetail.fulfilled, (state, { payload, meta }) => {
      state.read[Number(meta.arg)] = {};
      if (isSuccess(payload) && payload.notification) mergeDetail(state, payload.notification);
    })
    .addCase(thunkReadAllNotification.fulfilled, (state, { payload }) => {
      if (!isSuccess(payload)) return;
      for (const record of state.notifications) record.read = true;
      state.totalUnreadCount = 0;
    });
}

import { NotificationApi } from '@/services/api/NotificationApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

type Id = number | string;

export const thunkGetNotifications = createAppAsyncThunk(
  'thunkGetNotifications',
  ({ page, limit }: { page: number; limit: number }) => NotificationApi.getNotificationList(page, limit),
);
export const thunkGetNotificationDetail = createAppAsyncThunk('thunkGetNotificationDetail', (id: Id) =>
  NotificationApi.detail(id),
);
export const thunkReadAllNotification = createAppAsyncThunk('thunkReadAllNotification', (ids: Id[]) =>
  NotificationApi.readAll(ids),
);

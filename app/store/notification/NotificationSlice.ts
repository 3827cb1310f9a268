import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { notificationReducers } from './notificationReducers';
import type { Lifetimes } from '@/store/lifetimes';

export interface NotificationRecord {
  notificationId: number | string;
  read?: boolean | number;
  title?: string;
  body?: string;
  imageLink?: string;
  icon?: string;
  /** Seconds or milliseconds since 1970, a text of them, or a date. */
  createdAt?: string | number | { date?: string };
  /** Only the detail has these: HTML, or the plain text that is shown instead, and JSON text with `buttons`. */
  content?: string;
  contentText?: string;
  metadata?: string;
  isCleverTap?: boolean;
}

export interface NotificationState {
  /** Push token of this phone. */
  deviceToken: string | null;
  /** Token for calls (iOS). */
  pushKitToken: string | null;
  limit: number;
  page: number;
  total?: number;
  loadingState: 'idle' | 'loading';
  notifications?: NotificationRecord[];
  /** Ids of the notifications opened on this phone. */
  read: Record<string, object>;
  totalUnreadCount?: number;
}

const initialState: NotificationState = {
  deviceToken: null,
  pushKitToken: null,
  limit: 10,
  page: 0,
  loadingState: 'idle',
  read: {},
};

export const notificationLifetimes: Lifetimes<NotificationState> = {
  deviceToken: 'always',
  pushKitToken: 'always',
  limit: 'always',
  page: 'untilLogout',
  total: 'untilOtherUser, served number',
  loadingState: 'untilLogout',
  notifications: 'untilLogout, served list',
  read: 'untilLogout',
  totalUnreadCount: 'untilLogout, served number',
};

export const NotificationSlice = createSlice({
  name: 'slice/NotificationSlice',
  initialState,
  reducers: {
    updateState: (state, { payload }: PayloadAction<Partial<NotificationState>>) =>
      void Object.assign(state, payload),
    setDeviceToken(state, { payload }: PayloadAction<string | null>) {
      state.deviceToken = payload;
    },
    setPushKitToken(state, { payload }: PayloadAction<string | null>) {
      state.pushKitToken = payload;
    },
    readNotification(state, { payload }: PayloadAction<number | string>) {
      state.read[Number(payload)] = {};
    },
    readAllNotifications(state) {
      for (const { notificationId } of state.notifications ?? []) state.read[Number(notificationId)] = {};
    },
  },
  extraReducers: notificationReducers,
});

export const NotificationActions = NotificationSlice.actions;

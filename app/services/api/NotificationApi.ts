import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { device } from '@/platform/device';
import { appBridge } from '../appBridge';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { get, inPath, own, ownFresh, post, unread } from './send';

const { baseUrlChat } = EndpointConfig;
const iOS = device.os === 'ios';

/** The inbox and the phone's push tokens. */
export const NotificationApi = {
  /** `source` "COMMUNITY": the contest's own notifications. */
  getNotificationList: (page?: number, limit?: number, source?: string) =>
    get<unknown, { total: number; notifications: NotificationRecord[]; totalUnreadCount: number }>(
      `${baseUrlChat}/api/v1/notification/my`,
      { page, limit, source },
      ownFresh,
    ),

  readAll: (notificationIds: (string | number)[]) =>
    post(`${baseUrlChat}/api/v1/notification/read-all`, { notificationIds }),

  detail: (notification_id: string | number) =>
    get<unknown, { notification: NotificationRecord }>(
      `${baseUrlChat}/api/v1/notification/view/${inPath(notification_id)}`,
      { notification_id },
      own,
    ),

  updateNotificationToken: (token: string, userid: string | number, isVoIP = false) =>
    post(
      `${baseUrlChat}/api/v1/user/updateToken`,
      { type: !iOS ? 'FCM' : isVoIP ? 'VOIP_APN' : 'APN', token },
      { ...unread, headers: { userid } },
    ),

  /**
   * Never waits behind other requests: a logout follows at once, and with it goes the right to ask. An iPhone has
   * another token for calls: it would go on ringing for who has left.
   */
  clearNotificationToken() {
    const { deviceToken, pushKitToken } = appBridge.store?.getState().notification ?? {};
    const clear = (type: string, token?: string | null) =>
      post(`${baseUrlChat}/api/v1/user/clearToken`, { type, token }, { ...unread, skipLimit: true });
    const cleared = clear(iOS ? 'APN' : 'FCM', deviceToken);
    if (pushKitToken) void clear('VOIP_APN', pushKitToken);
    return cleared;
  },

  /** Reports that a push was opened, with its own payload. */
  statusNotifcation: (payload: object) => post(`${baseUrlChat}/api/v1/notification/status`, payload, unread),
};

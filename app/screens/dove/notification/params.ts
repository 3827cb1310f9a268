export type NotificationParams = {
  DoveNotificationListScreen: undefined;
  /** Links give the id as text; the analytics service's ids are texts. */
  DoveNotificationDetailActionSheet: { notificationId: number | string };
};

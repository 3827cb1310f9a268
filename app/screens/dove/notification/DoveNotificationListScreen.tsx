import { useEffect } from 'react';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { analytics } from '@/platform/analytics';
import { push } from '@/platform/push';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ServerList from '@/shared/components/lists/ServerList';
import { useUnReadCount } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { thunkReadAllNotification } from '@/store/notification/operations';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import NotificationRow from './NotificationRow';
import { useNotifications } from './useNotifications';

/** Everything that the brand has told the user: our server's notifications and the analytics service's messages. */
export default function DoveNotificationListScreen() {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const unread = useUnReadCount();
  const { list, load, notifications, inbox } = useNotifications();

  useEffect(() => push.setBadge(Math.max(0, Number(unread) || 0)), [unread]);

  const open = ({ notificationId, isCleverTap, read }: NotificationRecord) => {
    NavigatorUtil.navigate('DoveNotificationDetailActionSheet', { notificationId });
    if (!isCleverTap || !notificationId) return;
    analytics.inboxViewed(String(notificationId));
    if (!read) inbox.markRead([String(notificationId)]);
  };

  const readAll = () =>
    once('read all notifications', async () => {
      inbox.markRead(inbox.messages.map(({ notificationId }) => String(notificationId)).filter(Boolean));
      await dispatch(thunkReadAllNotification(notifications.map(({ notificationId }) => notificationId)));
      // Only now does the server know: asked earlier, it would bring the dots back.
      await load();
    });
  const askToReadAll = () =>
    showDoveConfirmDialog({
      title: 'Xác nhận',
      message: t('title_read_all_noti'),
      options: [
        { title: t('Ok'), type: 'default', onPress: () => void readAll() },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });

  return (
    <DoveBackground>
      <DoveHeader
        headerText={t('title_noti')}
        backgroundColor="transparent"
        rightIcon={icons.icCheckAllNoti}
        rightLabel="Đánh dấu tất cả là đã đọc"
        onPressRightIcon={askToReadAll}
      />
      <DaySheet>
        <ServerList
          list={list}
          gap={30}
          rowHeight={64}
          empty="Không có thông báo"
          contentStyle={{ paddingHorizontal: 16 }}
          row={(notification) => (
            <NotificationRow notification={notification} onPress={() => open(notification)} />
          )}
        />
      </DaySheet>
    </DoveBackground>
  );
}

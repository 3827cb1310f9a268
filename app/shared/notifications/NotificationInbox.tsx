import { t } from '@/i18n/i18n';
import { useLasting } from '@/hooks/useLasting';
import type { List } from '@/hooks/useList';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DayPage from '@/shared/components/layout/DayPage';
import ServerList from '@/shared/components/lists/ServerList';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import NotificationRow from './NotificationRow';

interface Props {
  list: List<NotificationRecord>;
  /** Whether the user has seen it: the record's own mark unless given. */
  isRead?: (notification: NotificationRecord) => boolean;
  onOpen: (notification: NotificationRecord) => void;
  /** From the page's edge to the words; the plates of new ones reach out 10 further. */
  side?: number;
  /** The user has agreed. */
  onReadAll: () => void;
}

/** A screen full of notifications. */
export default function NotificationInbox({ list, isRead, onOpen, side = 16, onReadAll }: Props) {
  const { icons } = useAppTheme();
  // What comes while the question stands there counts, too.
  const { readAll } = useLasting({ readAll: onReadAll });
  const askToReadAll = () =>
    showDoveConfirmDialog({
      title: 'Xác nhận',
      message: t('title_read_all_noti'),
      options: [
        { title: t('Ok'), type: 'default', onPress: readAll },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });
  return (
    <DayPage
      title={t('title_noti')}
      rightIcon={icons.icCheckAllNoti}
      rightLabel="Đánh dấu tất cả là đã đọc"
      onPressRightIcon={askToReadAll}
    >
      <ServerList
        list={list}
        gap={30}
        rowHeight={64}
        empty="Không có thông báo"
        contentStyle={{ paddingHorizontal: side }}
        row={(notification) => (
          <NotificationRow
            notification={notification}
            read={isRead ? isRead(notification) : Boolean(notification.read)}
            onPress={() => onOpen(notification)}
          />
        )}
      />
    </DayPage>
  );
}

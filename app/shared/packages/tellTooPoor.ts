import { appBridge } from '@/services/appBridge';
import { badNews, showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';

/** `news` is what to know before paying in. */
export const tellTooPoor = (news: string) =>
  showDoveConfirmDialog({
    title: 'Thất bại',
    ...badNews(`${news}Số tiền trong tài khoản của bạn không đủ để đăng ký gói cước này`),
    options: [
      {
        title: 'Nạp tiền',
        type: 'default',
        onPress: () => appBridge.NavigatorUtil?.topUpOwn(),
      },
      { title: 'Đóng', type: 'cancel' },
    ],
  });

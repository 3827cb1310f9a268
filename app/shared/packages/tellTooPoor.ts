import { appBridge } from '@/services/appBridge';
import { badNews, showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';

export const tellTooPoor = () =>
  showDoveConfirmDialog({
    title: 'Thất bại',
    ...badNews('Số tiền trong tài khoản của bạn không đủ để đăng ký gói cước này'),
    options: [
      { title: 'Nạp tiền', type: 'default', onPress: () => appBridge.NavigatorUtil?.gotoDoveTopUp() },
      { title: 'Đóng', type: 'cancel' },
    ],
  });

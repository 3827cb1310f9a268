import { appBridge } from '@/services/appBridge';
import { badNews, showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';

/**
 * `news` is what to know before paying in. The top-up page would start with the last receiver's number, and this money is
 * for the user's own.
 */
export const tellTooPoor = (phone: string | null, news: string) =>
  showDoveConfirmDialog({
    title: 'Thất bại',
    ...badNews(`${news}Số tiền trong tài khoản của bạn không đủ để đăng ký gói cước này`),
    options: [
      {
        title: 'Nạp tiền',
        type: 'default',
        onPress: () =>
          appBridge.NavigatorUtil?.gotoDoveTopUp(phone ? { phone: padStartPhoneNumber(phone) } : undefined),
      },
      { title: 'Đóng', type: 'cancel' },
    ],
  });

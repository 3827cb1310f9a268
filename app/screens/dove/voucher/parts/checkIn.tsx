import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { sendForSure } from '@/services/http/sendForSure';
import { askSteadily } from '@/store/known/askSteadily';
import { dialogPicture, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { BaseIcons } from '@/theme/BaseIcons';
import { sameId } from '@/utils/sameId';

type Id = string | number;

export const checkInKey = (id: Id) => `ticket/${id}`;

/** Turns a ticket into its code. */
export async function checkIn(id: Id) {
  const outcome = await sendForSure({
    key: checkInKey(id),
    wish: null,
    spends: true,
    send: () => LoyaltyApi.checkinTicket(id),
    ask: LoyaltyApi.getMyGifts,
    isDone: ({ velkorTransactions }) =>
      Boolean(
        velkorTransactions?.some((one) => sameId(one?.transactionId, id) && String(one.status) === '1'),
      ),
    again: () => void checkIn(id),
    what: 'check-in',
  });
  if (outcome.is !== 'done') return;
  // The ticket's code comes with them, and the door is waiting.
  askSteadily(LoyaltyAction.loadMyGifts);
  showDoveNotificationDialog({
    title: 'Yay ! Thành công',
    dismissable: false,
    message: dialogPicture(
      BaseIcons.icPaymentSuccessMascot,
      'Chúc mừng bạn đã check-in lấy mã thành công!!! Hãy vào mục Voucher của tui để sử dụng nha~ Chúc bạn zẩy hội vui vẻ!',
    ),
    confirmText: 'Đồng ý',
  });
}

import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { LinkAccountApi } from '@/services/api/LinkAccountApi';
import { isSuccess } from '@/services/http/isSuccess';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { tellUntold } from '@/services/http/tellFailure';
import { dialogPicture, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { AccountActions } from '@/store/account/AccountSlice';
import { refusalOf } from '@/store/account/completeLogin';
import { store } from '@/store/store';
import { BaseIcons } from '@/theme/BaseIcons';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import { openCodeDialog } from '@/services/openCodeDialog';
import { sameLogin } from '@/utils/sameLogin';

const NOT_LINKED = 'Chưa liên kết được số này. Bạn thử lại nhé!';
const LINKED =
  'Yayy! Tài khoản của bạn đã được liên kết với số thuê bao Velkor. Bạn có thể tiếp tục cấp độ hiện tại của mình trên SIM Velkor';

/** Goes on as the subscriber. */
const switchSession = (phone: string, { token, refreshToken }: { token?: string; refreshToken?: string }) => {
  store.dispatch(
    AccountActions.enter({
      gafType: 'VELKOR',
      type: 'VELKOR',
      apiSecret: token,
      refreshKey: refreshToken,
      phone: [{ phone, isPrimary: 1 }],
    }),
  );
};

const welcome = () =>
  showDoveNotificationDialog({
    title: 'Thành công',
    message: dialogPicture(BaseIcons.icPaymentSuccessMascot, LINKED),
    dismissable: false,
    confirmText: 'Okayyy',
    onConfirm: () => NavigatorUtil.resetTo('DoveHomeNavigateScreen'),
  });

/**
 * Sends a code to the number and, with that code, makes the social account its subscriber. Who has left the screen
 * meanwhile is asked for nothing.
 */
export async function linkNumber(typed: string, isHere: () => boolean) {
  const phone = trimPhoneNumber(typed);
  const { gafId, gafType } = store.getState().account.userInfo;
  const start = () => LinkAccountApi.linkAccount(phone, gafId, gafType);
  const first = await start();
  if (!isSuccess(first)) return tellUntold(first, NOT_LINKED);
  if (!isHere()) return;
  let { transaction = '' } = first;

  openCodeDialog({
    phone: padStartPhoneNumber(phone),
    onResendPress: async () => {
      const again = await start();
      // The newest code belongs to the newest attempt.
      if (isSuccess(again) && again.transaction) ({ transaction } = again);
      return again;
    },
    check: async (code) => {
      const isSameUser = sameLogin();
      const reply = await LinkAccountApi.verifyLinkAccount(transaction, code);
      if (isSuccess(reply) && reply.token) {
        // At once: whoever closes the app now must not come back as the social account.
        if (isSameUser()) switchSession(phone, reply);
        welcome();
        return null;
      }
      if (reply.answered === false) {
        // Nobody knows whether the code was taken: it can be sent again from here.
        explainMyself(reply);
        return refusalOf(reply);
      }
      // A refusal closes the dialog and shows its reason.
      tellUntold(reply, NOT_LINKED);
      return null;
    },
  });
}

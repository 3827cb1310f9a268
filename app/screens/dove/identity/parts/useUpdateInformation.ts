import { useEffect, useRef, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { useDoveOtpRetreiver } from '@/hooks/useDoveOtpRetreiver';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { AccountApi, type CardInfo } from '@/services/api/AccountApi';
import { sendForSure } from '@/services/http/sendForSure';
import { tellFailure, tellUntold } from '@/services/http/tellFailure';
import { keepAsking } from '@/services/http/untilAnswered';
import { whileBusy } from '@/services/whileBusy';
import { showDoveNotificationDialog, showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import { tellMissingPictures } from '@/shared/components/identity/pictureDialogs';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { AccountActions } from '@/store/account/AccountSlice';
import { eKYCActions } from '@/store/activation/actions';
import { useAppDispatch } from '@/store/hooks';
import { updateOtpToken } from '@/store/otp/OtpSlice';
import { store } from '@/store/store';
import { once } from '@/utils/once';
import { sameLogin } from '@/utils/sameLogin';
import { updateRecord, type FormAddress } from './updateRecord';

type Status = Awaited<ReturnType<typeof AccountApi.checkStatus>>;

const ASKING = 'information code';
const SENDING = 'update information';

/** A link may lead to the form past the pictures and the signature: without them nothing is sent. */
function hasPictures() {
  const { serverFile, signatureUrl } = store.getState().eKYC;
  if (serverFile.image_front && serverFile.image_liveness && signatureUrl) return true;
  tellMissingPictures('Bạn chụp giấy tờ, chân dung và ký tên trước nhé.', () =>
    NavigatorUtil.navigate('DoveEkycScreen'),
  );
  return false;
}

/** Confirms the update by a code and sends it. */
export function useUpdateInformation() {
  const dispatch = useAppDispatch();
  const retrieveOtp = useDoveOtpRetreiver();
  const asking = useBusy(ASKING);
  const sending = useBusy(SENDING);
  const [done, setDone] = useState(false);

  /** Only a server that had no such data yet can tell later whether a lost update has arrived. */
  const wasNeeded = useRef(false);
  useEffect(
    () => keepAsking(AccountApi.checkStatus, ({ data }) => (wasNeeded.current = Boolean(data?.need_update))),
    [],
  );

  /** The record that names the subscription; it is missing when the account's own screen never showed it. */
  const subscriber = async () => {
    const held = () => store.getState().account.userInfo.subscriberInfo;
    if (held()) return held();
    const reply = await dispatch(AccountActions.loadSubscriberInfo()).unwrap();
    if (!held()) tellFailure(reply);
    return held();
  };

  const leave = () => {
    // The card and the signature have done their work.
    dispatch(eKYCActions.setEkycInfo({}));
    dispatch(eKYCActions.setSignature(null));
    dispatch(eKYCActions.setSignatureUrl(null));
    NavigatorUtil.resetToDoveHome();
  };

  const submit = async (card: CardInfo, address: FormAddress) => {
    if (!hasPictures()) return;
    const isSameUser = sameLogin();
    const ready = await once(ASKING, () =>
      whileBusy(async (isAwaited) => {
        const info = await subscriber();
        return { info, answer: info && isSameUser() && isAwaited() ? await retrieveOtp('updateinfo') : null };
      }),
    );
    // Without the record the reason has been told; without an answer the user has closed the dialog.
    if (!ready?.info || !ready.answer || !isSameUser()) return;
    const { otpToken } = ready.answer;
    if (!otpToken) {
      showDoveNotificationDialog({
        title: t('Error'),
        message: 'Có lỗi xảy ra trong quá trình lấy OTP',
        confirmText: 'OK',
      });
      return;
    }

    const record = updateRecord({
      card,
      address,
      identity: store.getState().eKYC,
      subId: ready.info.subId,
      otpToken,
    });
    GlobalIndicator.show('Velkor đang xử lý,\nđợi xíu nhaaa', 'circle');
    const question = {
      ask: () => AccountApi.checkStatus(),
      isDone: ({ data }: Status) => Boolean(data) && !data?.need_update,
    };
    const outcome = await sendForSure({
      key: SENDING,
      wish: { ...record, token_otp: '' },
      spends: false,
      send: () => AccountApi.standardizeInfo(record),
      ...(wasNeeded.current ? question : { ask: undefined }),
      again: () => void submit(card, address),
      what: 'cập nhật thông tin',
    });
    GlobalIndicator.hide();
    // It may have been the token that was refused: the next try asks for a new code.
    if (outcome.is === 'refused') dispatch(updateOtpToken({ updateinfo: '' }));
    if (outcome.is !== 'done') return;
    if (outcome.reply && !outcome.reply.data) return tellUntold(outcome.reply);

    setDone(true);
    void dispatch(AccountActions.loadSubscriberInfo());
    showDoveResponseDialog({
      type: 'success',
      title: 'Yay ! Thành công',
      messageText: 'Bạn đã cập nhật thông tin thành công!',
      confirmText: 'Quay lại trang chủ',
      dismissable: false,
      onConfirm: leave,
    });
  };

  return { busy: asking || sending || done, submit };
}

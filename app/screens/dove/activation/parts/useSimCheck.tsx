import { useLaterMove } from '@/hooks/useLaterMove';
import { useWish } from '@/hooks/useWish';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ActivationOrder } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { tellUntold } from '@/services/http/tellFailure';
import { dialogPicture, showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { forSim } from '@/store/activation/ActivationSubscriberSlice';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { useAppTheme } from '@/theme/useAppTheme';
import { lastWish } from '@/services/http/lastWish';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { lastFour } from './simCodes';

const CONFIRMED = 1;
const CHECKING = 'check SIM';
/** A SIM as its owner names it. */
const simOf = (phone: string, serial: string) => `${padStartPhoneNumber(phone)} ${lastFour(serial)}`;
const hide = (idNumber: string) => `${idNumber.slice(0, 3)}***${idNumber.slice(-3)}`;

/** Asks whether the SIM waits for its owner, and leads on: to the photos, or past them if they were made earlier. */
export function useSimCheck(prove: (idNumber: string) => Promise<void>) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const later = useLaterMove();
  const message = (text: string) => dialogPicture(icons.icPaymentSuccessMascot, text);
  const takePhotos = () => later(() => NavigatorUtil.gotoDoveActivateEKYC());

  const askToChange = (idNumber: string) =>
    showDoveConfirmDialog({
      title: 'Thay đổi giấy tờ',
      message: message(`Thông tin giấy tờ ${hide(idNumber)} đã xác minh trước đó sẽ bị huỷ`),
      dismissable: false,
      options: [
        { title: 'Đồng ý thay đổi giấy tờ', type: 'default', onPress: takePhotos },
        { title: 'Quay lại', type: 'cancel' },
      ],
    });

  const goOn = (phone: string, { infoOCR, infoEKyc, infoVideoCallConfirm }: ActivationOrder) => {
    // Without its number nobody's card is on file, whatever else the record holds.
    const idNumber = String(infoOCR?.idNumber ?? '');
    if (!infoOCR || !idNumber || !infoEKyc) return takePhotos();
    const wasCalled = infoVideoCallConfirm?.statusConfirm === CONFIRMED;

    const resume = () => {
      // Another run begins, with what was checked for this very number.
      for (const action of [
        ActivationSubscriberActions.setEkycInfo({}),
        ActivationSubscriberActions.updateEkycInfo({ cmt: infoOCR }),
        ActivationSubscriberActions.updateEkycInfo({ ekyc: infoEKyc }),
        ActivationSubscriberActions.setEkycFor(forSim(phone)),
      ])
        dispatch(action);
      if (wasCalled) later(() => NavigatorUtil.gotoDoveSignContractScreen(undefined, false));
      else void prove(idNumber);
    };

    showDoveConfirmDialog({
      title: 'Xác nhận SIM',
      message: message(
        `Số TB đã hoàn thành xác thực ${wasCalled ? 'videocall và' : ''} giấy tờ cá nhân số ${hide(idNumber)} - ${infoOCR.fullName ?? ''}, kính mời quý khách tiếp tục ${wasCalled ? 'ký hợp đồng' : 'xác thực videocall'} hoặc thay đổi giấy tờ khác`,
      ),
      options: [
        { title: wasCalled ? 'Ký hợp đồng' : 'Xác minh Videocall', type: 'default', onPress: resume },
        { title: 'Thay đổi giấy tờ khác', type: 'cancel', onPress: () => askToChange(idNumber) },
      ],
    });
  };

  const check = async (typed: string, serial: string) => {
    const phone = padStartPhoneNumber(typed);
    const wish = simOf(phone, serial);
    const send = () =>
      dispatch(ActivationSubscriberActions.checkSubscriber({ phone, serial, orderCode: '' })).unwrap();
    const reply = await lastWish({ key: CHECKING, wish, send });
    if (!reply) return;
    // Something else may stand in the fields by now, though it isn't complete yet.
    const held = store.getState().activationSubscriber;
    if (simOf(held.phone, held.serialSim) !== wish) return explainMyself(reply);
    const order = isSuccess(reply) ? reply.data : null;
    if (!order)
      return tellUntold(reply, 'Chưa tìm thấy SIM này. Bạn xem lại số thuê bao và 4 số cuối serial nhé!');
    later(() => goOn(phone, order));
  };
  const checked = useWish<string>(CHECKING);
  return { check, isChecking: (phone: string, serial: string) => checked === simOf(phone, serial) };
}

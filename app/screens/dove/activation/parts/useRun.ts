import { useEffect, useEffectEvent } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useUnderWay } from '@/navigation/underWay';
import { EKYCActions } from '@/services/identity/startCapture';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { forGift, forSim } from '@/store/activation/ActivationSubscriberSlice';
import {
  useActivationPhone,
  useActivationSubscriberInfo,
  useFilesFor,
  useIdentityFor,
} from '@/store/activation/selectors';
import { cardOf } from './documents';

const tellLost = (isGift: boolean) =>
  showDoveNotificationDialog(
    isGift
      ? {
          title: 'Chưa rõ quà nào',
          message: 'Bạn mở lại món quà muốn nhận để xác minh nhé.',
          confirmText: 'Voucher của tui',
          onConfirm: () => NavigatorUtil.navigate('DoveMyGiftsScreen'),
        }
      : {
          title: 'Chưa có SIM để kích hoạt',
          message: 'Bạn kiểm tra SIM trước, rồi mình làm tiếp các bước sau nhé.',
          confirmText: 'Kiểm tra SIM',
          onConfirm: () => NavigatorUtil.replace('DoveActivationVerifySimScreen'),
        },
  );

const tellNoCard = () =>
  showDoveNotificationDialog({
    title: 'Chưa có giấy tờ cho SIM này',
    message: 'Bạn chụp giấy tờ và chân dung của chủ SIM để đi tiếp nhé.',
    confirmText: 'Chụp ảnh',
    onConfirm: () => NavigatorUtil.gotoDoveActivateEKYC(),
  });

/**
 * What the steps work for: the SIM that was checked, or a gift that was won, with the card and face that were checked
 * for it and for nothing else. A link may open a step without either: `isReady` says so to the user and gives false.
 * `needsCard`: the SIM's owner must have shown theirs by now; a gift's record brings it along.
 */
export function useRun(action?: string, id?: string | number, needsCard = false) {
  const isGift = action === EKYCActions.GiftBox;
  const phone = useActivationPhone();
  const order = useActivationSubscriberInfo()?.data;
  const aim = isGift ? forGift(id) : forSim(phone);
  const identity = useIdentityFor(aim);
  const files = useFilesFor(aim);
  const hasAim = isGift ? Boolean(id) : Boolean(phone && order);

  const isReady = () => {
    const lacksCard = needsCard && !isGift && !cardOf(identity).idNumber;
    if (!hasAim) tellLost(isGift);
    else if (lacksCard) tellNoCard();
    return hasAim && !lacksCard;
  };
  useUnderWay(hasAim);
  const opened = useEffectEvent(isReady);
  useEffect(() => void opened(), []);

  return { isGift, phone, order, identity, files, isReady };
}

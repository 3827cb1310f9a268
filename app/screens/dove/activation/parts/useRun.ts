import { useEffect, useEffectEvent } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { EKYCActions } from '@/services/identity/startCapture';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { forGift, forSim } from '@/store/activation/ActivationSubscriberSlice';
import {
  useActivationPhone,
  useActivationSubscriberInfo,
  useFilesFor,
  useIdentityFor,
} from '@/store/activation/selectors';

const tellLost = (isGift: boolean) =>
  showDoveNotificationDialog(
    isGift
      ? {
          title: 'Chưa rõ quà nào',
          message: 'Bạn mở lại món quà muốn nhận để xác minh nhé.',
          confirmText: 'Quà của tui',
          onConfirm: () => NavigatorUtil.navigate('DoveMyGiftsScreen'),
        }
      : {
          title: 'Chưa có SIM để kích hoạt',
          message: 'Bạn kiểm tra SIM trước, rồi mình làm tiếp các bước sau nhé.',
          confirmText: 'Kiểm tra SIM',
          onConfirm: () => NavigatorUtil.replace('DoveActivationVerifySimScreen'),
        },
  );

/**
 * What the steps work for: the SIM that was checked, or a gift that was won, with the card and face that were checked
 * for it and for nothing else. A link may open a step without either: `isReady` says so to the user and gives false.
 */
export function useRun(action: string | undefined, id: string | number | undefined) {
  const isGift = action === EKYCActions.GiftBox;
  const phone = useActivationPhone();
  const order = useActivationSubscriberInfo()?.data;
  const aim = isGift ? forGift(id) : forSim(phone);
  const identity = useIdentityFor(aim);
  const files = useFilesFor(aim);
  const hasAim = isGift ? Boolean(id) : Boolean(phone && order);

  const isReady = () => {
    if (!hasAim) tellLost(isGift);
    return hasAim;
  };
  const opened = useEffectEvent(isReady);
  useEffect(() => void opened(), []);

  return { isGift, phone, order, identity, files, isReady };
}

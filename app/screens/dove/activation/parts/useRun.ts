import { useEffect, useState } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useUnderWay } from '@/navigation/underWay';
import { useEffectEvent } from '@/platform/useEffectEvent';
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

/** What a step lacks that a link has opened, and where it is to be had. */
export interface Lack {
  title: string;
  message: string;
  confirmText: string;
  onConfirm: () => void;
}

export const NO_GIFT: Lack = {
  title: 'Chưa rõ quà nào',
  message: 'Bạn mở lại món quà muốn nhận để xác minh nhé.',
  confirmText: 'Voucher của tui',
  onConfirm: () => NavigatorUtil.navigate('DoveMyGiftsScreen'),
};
const NO_SIM: Lack = {
  title: 'Chưa có SIM để kích hoạt',
  message: 'Bạn kiểm tra SIM trước, rồi mình làm tiếp các bước sau nhé.',
  confirmText: 'Kiểm tra SIM',
  onConfirm: () => NavigatorUtil.replace('DoveActivationVerifySimScreen'),
};
const NO_CARD: Lack = {
  title: 'Chưa có giấy tờ cho SIM này',
  message: 'Bạn chụp giấy tờ và chân dung của chủ SIM để đi tiếp nhé.',
  confirmText: 'Chụp ảnh',
  onConfirm: () => NavigatorUtil.gotoDoveActivateEKYC(),
};

/** Says at once what a page lacks that can be read without it. */
export function useToldLack(lack: Lack | null) {
  const tell = useEffectEvent(() => lack && showDoveNotificationDialog(lack));
  useEffect(() => void tell(), []);
}

/**
 * What the steps work for: the SIM that was checked, or a gift that was won, with the card and face that were checked
 * for it and for nothing else. A link may open a step without either: then `lack` belongs in the place of its page
 * (`LackPage`). `isReady` asks once more before a step is taken.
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

  const lacksCard = needsCard && !isGift && !cardOf(identity).idNumber;
  const missing = hasAim ? (lacksCard ? NO_CARD : null) : isGift ? NO_GIFT : NO_SIM;
  const isReady = () => {
    if (missing) showDoveNotificationDialog(missing);
    return !missing;
  };
  useUnderWay(hasAim);
  // Who has come to the end lacks it, too, and is told of that instead.
  const [began] = useState(!missing);

  return { isGift, phone, order, identity, files, isReady, lack: began ? null : missing };
}

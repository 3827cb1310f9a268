import { useEffect, useRef } from 'react';
import { useWish } from '@/hooks/useWish';
import { t } from '@/i18n/i18n';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { showDoveConfirmDialog, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import type { CartItem } from '@/store/subscriber/SubscriberSlice';
import { lastWish } from '@/services/http/lastWish';
import { isSameWay } from '@/shared/orders/wayToPay';
import type { CheckoutForm } from './CheckoutForm';
import { hasCard, holdsPackage, type CheckoutVoucher } from './pricing';

const CHECKING = 'check voucher';

interface Options {
  form: CheckoutForm;
  cart: CartItem[];
  /** What the cart costs without a voucher. */
  price: number;
  isFrozen: boolean;
  change: (part: Partial<CheckoutForm>) => void;
}

const refuse = (message: string) =>
  showDoveNotificationDialog({ title: 'Không thể áp dụng', message, confirmText: t('Close') });

/** The voucher of a purchase, and the ways to pay that it allows. */
export function useVoucher(options: Options) {
  const { form, change } = options;
  const typed = form.voucherCode.trim().toUpperCase();
  const checking = useWish<string>(CHECKING) !== undefined;
  /** A reply is judged by what is so when it comes. */
  const latest = useRef(options);
  latest.current = options;
  const here = useRef(true);
  useEffect(() => {
    here.current = true;
    return () => {
      here.current = false;
    };
  }, []);

  const apply = async () => {
    if (!typed) return;
    const send = () => SubscriberApi.checkVoucher(typed, options.price);
    const reply = await lastWish({ key: CHECKING, wish: typed, send });
    const { cart, form: now, isFrozen } = latest.current;
    if (!reply || !isSuccess(reply) || !reply.data || !here.current || isFrozen || !cart.length) return;
    const voucher: CheckoutVoucher = { ...reply.data, voucherCode: typed };
    const { packageApply, paymentMethod, type } = voucher;
    if (packageApply && !holdsPackage(cart, packageApply))
      return refuse(`Số SIM Vui lòng đi kèm với gói ${packageApply}`);
    if (paymentMethod && !isSameWay(paymentMethod, now.paymentMethod))
      return refuse(`Voucher chỉ áp dụng với phương thức thanh toán ${paymentMethod}`);
    // Nothing is delivered: the code stays in its field.
    if (type === 'FREESHIP' && !hasCard(cart)) return;
    // What has been typed since is another code.
    const isTyped = now.voucherCode.trim().toUpperCase() === typed;
    change({ voucher, ...(isTyped && { voucherCode: '' }) });
  };

  const changeMethod = (paymentMethod: string) => {
    const { voucher, paymentMethod: current } = form;
    if (!voucher?.paymentMethod || isSameWay(paymentMethod, current)) return change({ paymentMethod });
    showDoveConfirmDialog({
      title: t('Choose other payment method'),
      message: `Voucher đang áp dụng chỉ có hiệu lực với phương thức ${current}`,
      options: [
        {
          title: `Đổi sang ${paymentMethod}`,
          type: 'default',
          // Once there is an order no code can be entered any more: its voucher counts again with its own way to pay.
          onPress: () => change({ paymentMethod, ...(!options.isFrozen && { voucher: null }) }),
        },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });
  };

  return {
    /** Nothing is paid before the price is known. */
    checking,
    apply,
    changeMethod,
  };
}

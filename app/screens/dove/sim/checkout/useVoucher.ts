import { useEffect, useRef } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { showDoveConfirmDialog, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import type { CartItem } from '@/store/subscriber/SubscriberSlice';
import { once } from '@/utils/once';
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
  const checking = useBusy(CHECKING);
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

  const apply = () =>
    once(CHECKING, async () => {
      const voucherCode = form.voucherCode.trim().toUpperCase();
      if (!voucherCode) return;
      const reply = await SubscriberApi.checkVoucher(voucherCode, options.price);
      const { cart, form: now, isFrozen } = latest.current;
      if (!isSuccess(reply) || !reply.data || !here.current || isFrozen || !cart.length) return;
      const voucher: CheckoutVoucher = { ...reply.data, voucherCode };
      const { packageApply, paymentMethod, type } = voucher;
      if (packageApply && !holdsPackage(cart, packageApply))
        return refuse(`Số SIM vui lòng đi kèm với gói ${packageApply}`);
      if (paymentMethod && paymentMethod !== now.paymentMethod)
        return refuse(`Voucher chỉ áp dụng với phương thức thanh toán ${paymentMethod}`);
      if (type === 'FREESHIP' && !hasCard(cart)) return refuse('Mã này chỉ dùng cho SIM vật lý');
      change({ voucher, voucherCode: '' });
    });

  const changeMethod = (paymentMethod: string) => {
    const { voucher, paymentMethod: current } = form;
    if (paymentMethod === current) return;
    if (!voucher?.paymentMethod) return change({ paymentMethod });
    showDoveConfirmDialog({
      title: t('Choose other payment method'),
      message: `Voucher đang áp dụng chỉ có hiệu lực với phương thức ${current}`,
      options: [
        {
          title: `Đổi sang ${paymentMethod}`,
          type: 'default',
          onPress: () => change({ paymentMethod, voucher: null }),
        },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });
  };

  return { checking, apply, changeMethod };
}

import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useContext, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent, type LayoutRectangle } from 'react-native';
import { toStep } from './parts/toStep';
import { HOLDING } from './checkout/holdAgain';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { keyboard } from '@/platform/keyboard';
import { showDoveConfirmDialog, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import PaymentMethods from '@/shared/orders/PaymentMethods';
import { CASH, readOffers, type ReceiveOption } from '@/shared/orders/readOffers';
import { wayToPay } from '@/shared/orders/wayToPay';
import { fetchConfig } from '@/store/app/operations';
import { useConfig } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { SubscriberActions, type CartItem } from '@/store/subscriber/SubscriberSlice';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { recordCTEvent } from '@/utils/recordCTEvent';
import BuyerFields from './checkout/BuyerFields';
import CartCard from './checkout/CartCard';
import { findFault } from './checkout/CheckoutForm';
import OrderSum from './checkout/OrderSum';
import PayBar from './checkout/PayBar';
import {
  dueBefore,
  goodsTotal,
  hasCard,
  hasESim,
  holdsPackage,
  shippingFee,
  isSettled,
  lackOf,
  totalPayment,
  voucherLine,
} from './checkout/pricing';
import ReceiveOptions from './checkout/ReceiveOptions';
import ShippingAddress from './checkout/ShippingAddress';
import VoucherField from './checkout/VoucherField';
import { useCheckoutForm } from './checkout/useCheckoutForm';
import { useOrder } from './checkout/useOrder';
import { useReservation } from './checkout/useReservation';
import { useVoucher } from './checkout/useVoucher';
import type { SimSteps } from './params';
import { Partner } from './parts/Partner';

type Props = BottomTabScreenProps<SimSteps, 'DoveSearchSubscriberScreen_step2'>;

const STEP = 'DoveSearchSubscriberScreen_step2';
/** The e-mail's heading and field, at the foot of what the buyer fills in. */
const EMAIL = 110;

/** The last step of buying a SIM: who gets it, where, and how it is paid for. */
export default function DovePaymentSubscriberScreen({ route }: Props) {
  const from = useContext(Partner);
  const dispatch = useAppDispatch();
  const { colors, icons } = useAppTheme();
  const config = useConfig();
  // How it is delivered and paid for is the shop's word of today, never the one that the app was built with.
  const terms = useKnown(fetchConfig);
  const { cart, isResetCart, pickupStore } = useAppSelector(({ subscriber }) => subscriber);
  const { form: filled, change } = useCheckoutForm(route.params ?? {});
  const [agreed, setAgreed] = useState(false);

  const payRef = useRef(() => {});
  const { order, busy, inDoubt, place } = useOrder({ from, again: () => payRef.current() });
  /** There is an order, or there may be one: it must stay what the buyer has seen, but for how it is paid. */
  const isFrozen = Boolean(order) || inDoubt;
  const canEdit = !isFrozen && !busy;

  // So the shop may change its offers meanwhile: they hold for the next order.
  const offered = useRef(config);
  if (canEdit) offered.current = config;
  const { hinh_thuc_giao_hang, online_feeship_discount: onlineDiscount } = offered.current;
  const offers = readOffers(hinh_thuc_giao_hang);
  const [wanted, setWanted] = useState<ReceiveOption>(!offers.ship && offers.pickup ? 'OFFLINE' : 'SHIP');

  const [card, eSim] = [hasCard(cart), hasESim(cart)];
  // A card that nobody brings to the door has to be fetched, also by those who wanted their eSIM by mail before. And the
  // offers of the last start may have chosen a shop that hands out none today.
  const receive = !offers.pickup ? 'SHIP' : card && !offers.ship ? 'OFFLINE' : wanted;
  const isPickup = receive === 'OFFLINE';
  const isShipped = card && offers.ship && !isPickup;
  const way = wayToPay(config.paymentMethods, {
    tapped: filled.paymentMethod,
    own: order?.paymentChannel,
    isOpen: !order?.status,
    takesCash: isShipped && !eSim,
  });
  const { method } = way;
  /** Nothing is sold that can't be paid for, nor a card that can be had in no way. */
  const isSold = Boolean(method) && (!card || isShipped || isPickup);
  const lack = filled.voucher && lackOf(filled.voucher, cart, way);
  /** As it counts now. */
  const form = { ...filled, paymentMethod: method, voucher: lack ? null : filled.voucher };

  const places = [form.province, form.district, form.ward];
  const goods = goodsTotal(cart);
  const fee = shippingFee(cart, { isShipped, places, method, onlineDiscount });
  const total = totalPayment(goods, fee, form.voucher);
  /** What the delivery costs depends on where it goes: until then nobody can say the sum. */
  const isPriced = terms.sure && (!isShipped || Boolean(form.province && form.district));
  const due = isPriced ? formatCurrency(total) : terms.sure ? dueBefore(goods, form.voucher) : '';
  const voucher = useVoucher({ form, cart, price: goods + fee, isFrozen: !canEdit, change });

  useEffect(() => {
    dispatch(SubscriberActions.updateTotalAmountAfterVoucer(total));
  }, [dispatch, total]);

  useEffect(() => {
    if (!isResetCart) return;
    dispatch(SubscriberActions.updateIsResetCart(false));
    change({ voucher: null });
  }, [dispatch, change, isResetCart]);

  const { deadline, isExpired, expire, renew } = useReservation(Boolean(order), () => setAgreed(false));

  const remove = (item: CartItem) => {
    const needed = form.voucher?.packageApply;
    const losesVoucher =
      needed &&
      holdsPackage([item], needed) &&
      !holdsPackage(
        cart.filter(({ id }) => id !== item.id),
        needed,
      );
    showDoveConfirmDialog({
      title: t('Remove SIM from cart'),
      message: losesVoucher
        ? 'Voucher đang áp dụng sẽ không còn hiệu lực nếu xoá SIM này khỏi giỏ hàng'
        : `${t('Confirm')}?`,
      options: [
        {
          title: t('Remove'),
          type: 'default',
          onPress: () => {
            dispatch(SubscriberActions.removeCartItem({ cartItemId: item.id }));
            if (losesVoucher) change({ voucher: null });
            if (cart.length === 1) toStep('DoveSearchSubscriberScreen_step0');
          },
        },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });
  };

  const needsEmail = eSim && !isPickup;
  const fault = findFault(form, { email: needsEmail, address: isShipped });
  /** Nobody is told what is missing before they have had time to fill it in. */
  const [tried, setTried] = useState(false);
  const told = tried ? fault : null;

  const scroll = useRef<ScrollView>(null);
  const fade = useTopFade();
  const { page, sign } = useGoesOn({ ref: scroll, ...fade.list });
  const parts = useRef<Partial<Record<'buyer' | 'address', LayoutRectangle>>>({});
  const keepPlace =
    (part: 'buyer' | 'address') =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      void (parts.current[part] = nativeEvent.layout);

  const pay = () => {
    // The shop may have stopped since a dialog has offered another try. An order is looked into all the same.
    if (!isSold && !order) return;
    setTried(true);
    if (fault) {
      const [[field, message]] = Object.entries(fault);
      // The field is some screens above the button: the page stands there once the dialog has gone.
      const { y = 0, height = 0 } = parts.current[field === 'address' ? 'address' : 'buyer'] ?? {};
      scroll.current?.scrollTo({ y: field === 'email' ? y + height - EMAIL : y, animated: true });
      return showDoveNotificationDialog({ title: 'Oops!', message, confirmText: t('Close') });
    }
    recordCTEvent('thanhtoan', {
      so_kh_chon: cart.map(({ sim }) => sim.msisdn).join(','),
      goicuoc_kh_chon: cart.map(({ packages }) => packages[0]?.code as string).join(','),
      tong_donhang: total,
      ten_kh: form.receiverName,
      so_lienlac: form.phone,
      email: form.email,
      hinhthuc_thanhtoan: method,
      ma_gioithieu: form.refererCode,
      ma_giamgia: form.voucherCode,
      check_dieukhoan: agreed ? 'Yes' : 'No',
      check_thongtin_donhang: 'Yes',
    });
    void place({
      form,
      cart,
      total,
      isShipped,
      receiveOption: card ? receive : null,
      shop: isPickup ? pickupStore : null,
      // Without an address to write to, an eSIM is handed over in the shop, too.
      handover: isPickup && (card || !form.email) ? 'shop' : card ? 'door' : 'mail',
    });
  };
  payRef.current = pay;
  const holding = useBusy(HOLDING);
  const mustHold = isExpired && !isFrozen && cart.length > 0;

  const openTerms = () =>
    NavigatorUtil.gotoDoveWebViewScreen({
      title: t('dieu_kien_thanh_toan_title'),
      url: String(config.dieu_kien_thanh_toan),
    });

  const discount = filled.voucher && {
    ...voucherLine(filled.voucher, fee),
    ...(lack && { value: `chỉ với ${lack}` }),
  };

  return (
    <View style={styles.screen}>
      <ScrollView
        {...page}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <CartCard cart={cart} total={goods} isFrozen={!canEdit} isExpired={isExpired} onRemove={remove} />

        <View onLayout={keepPlace('buyer')}>
          <BuyerFields
            form={form}
            fault={told}
            canEdit={canEdit}
            hasESim={eSim}
            needsEmail={needsEmail}
            change={change}
          />
        </View>

        {terms.sure ? (
          <>
            <ReceiveOptions
              offers={offers}
              value={receive}
              hasCard={card}
              store={pickupStore}
              isFrozen={!canEdit}
              onChange={setWanted}
            />
            {isShipped && (
              <View onLayout={keepPlace('address')}>
                <ShippingAddress form={form} fault={told} canEdit={canEdit} fee={fee} backScreen={STEP} />
              </View>
            )}
            <PaymentMethods
              icon={icons.icPayment}
              way={way}
              isFrozen={busy}
              onChange={voucher.changeMethod}
            />
          </>
        ) : terms.failed ? (
          <LoadFailed open message="Chưa tải được cách giao hàng và thanh toán." onAgain={terms.again} />
        ) : (
          <ListLoading rows={3} style={styles.awaited} />
        )}

        <SectionTitle icon={icons.icRefererCode}>{t('Referer code')}</SectionTitle>
        <DoveCustomTextInput
          placeholder={t('Type referer code')}
          heightInput={44}
          editable={canEdit}
          value={form.refererCode}
          onChangeText={(refererCode) => change({ refererCode })}
          onClear={() => change({ refererCode: '' })}
        />

        <VoucherField form={form} voucher={voucher} canEdit={canEdit} change={change} />

        <View style={styles.agree}>
          <CheckBoxText
            checked={agreed}
            // A new reservation wants to be agreed to anew.
            disabled={!canEdit || mustHold}
            // One frame: both sentences belong to one tick.
            style={[plate(colors, { chosen: agreed }), styles.consent]}
            text={
              <AppText kind="secondary18" color="primaryText">
                {`${t('I agree with')} `}
                <AppText
                  accessibilityRole="link"
                  kind="secondary18"
                  color="primaryShadow"
                  style={styles.link}
                  onPress={openTerms}
                >
                  {t('dieu_kien_thanh_toan')}
                </AppText>
                {` ${t('of Velkor')}\n\n${t('i_had_double_check_order')}`}
              </AppText>
            }
            onValueChange={(on) => {
              keyboard.dismiss();
              setAgreed(on);
            }}
          />
        </View>

        <OrderSum
          goods={goods}
          fee={card && offers.ship ? (isPriced ? fee : null) : undefined}
          discount={discount}
          total={isPriced || isSettled(goods, form.voucher) ? total : null}
        />
      </ScrollView>
      <TopFade height={24} opacity={fade.opacity} />
      {sign}
      <PayBar
        title={mustHold ? 'Giữ số lại' : `${method === CASH ? 'Đặt hàng' : t('Pay')} ${due}`.trim()}
        deadline={isFrozen || !cart.length ? null : deadline}
        note={
          terms.sure && way.isOpen && !isSold
            ? `Chưa có cách ${method ? 'nhận SIM' : 'thanh toán'} phù hợp, bạn xem lại đơn nhé!`
            : order && !order.status
              ? busy
                ? `Velkor đang kiểm tra đơn hàng ${order.orderCode}…`
                : `Đơn hàng ${order.orderCode} đang chờ bạn thanh toán`
              : inDoubt
                ? `Chưa rõ đơn đã đặt được chưa. ${busy ? 'Velkor đang kiểm tra…' : 'Bấm nút dưới, Velkor tìm đơn đó trước nha.'}`
                : undefined
        }
        isExpired={isExpired}
        onExpire={expire}
        disabled={
          !mustHold &&
          (!terms.sure || !isSold || voucher.checking || (!isFrozen && (!agreed || !cart.length)))
        }
        busy={busy || holding || (!mustHold && !(terms.sure || terms.failed))}
        onPress={mustHold ? () => void renew(from) : pay}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: 20, paddingTop: 14, paddingBottom: 20 },
  awaited: { marginTop: 20 },
  agree: { marginVertical: 20 },
  consent: { paddingVertical: 12, paddingHorizontal: 10 },
  link: { textDecorationLine: 'underline' },
});

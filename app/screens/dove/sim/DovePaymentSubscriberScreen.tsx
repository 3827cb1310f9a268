import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useContext, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { showDoveConfirmDialog, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import PaymentMethods from '@/shared/orders/PaymentMethods';
import { CASH, readOffers, type ReceiveOption } from '@/shared/orders/readOffers';
import { fetchConfig } from '@/store/app/operations';
import { useConfig } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { SubscriberActions, type CartItem } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { recordCTEvent } from '@/utils/recordCTEvent';
import BuyerFields from './checkout/BuyerFields';
import CartCard from './checkout/CartCard';
import { findFault } from './checkout/CheckoutForm';
import { checkoutFacts } from './checkout/checkoutFacts';
import Consent from './checkout/Consent';
import OrderSum from './checkout/OrderSum';
import PayBar from './checkout/PayBar';
import { hasCard, hasESim, lackOf, voucherLine } from './checkout/pricing';
import ReceiveOptions from './checkout/ReceiveOptions';
import ShippingAddress from './checkout/ShippingAddress';
import VoucherField from './checkout/VoucherField';
import { useCheckoutForm } from './checkout/useCheckoutForm';
import { useFormPlaces } from './checkout/useFormPlaces';
import { useOrder } from './checkout/useOrder';
import { useReservation } from './checkout/useReservation';
import { useVoucher } from './checkout/useVoucher';
import type { SimSteps } from './params';
import { Partner } from './parts/Partner';

type Props = BottomTabScreenProps<SimSteps, 'DoveSearchSubscriberScreen_step2'>;

const STEP = 'DoveSearchSubscriberScreen_step2';

/** The last step of buying a SIM: who gets it, where, and how it is paid for. */
export default function DovePaymentSubscriberScreen({ route }: Props) {
  const from = useContext(Partner);
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const config = useConfig();
  // How it is delivered and paid for is the shop's word of today, never the one that the app was built with.
  const terms = useKnown(fetchConfig);
  const { cart, isResetCart, pickupStore } = useAppSelector(({ subscriber }) => subscriber);
  const { form: filled, change } = useCheckoutForm(route.params ?? {});
  const [agreed, setAgreed] = useState(false);

  const payRef = useRef(() => {});
  const { order, busy, inDoubt, news, place } = useOrder({ from, again: () => payRef.current() });
  const isOrdered = Boolean(order);
  /** There is an order, or there may be one: it must stay what the buyer has seen, but for how it is paid. */
  const isFrozen = isOrdered || inDoubt;
  const canEdit = !isFrozen && !busy;

  // So the shop may change its offers meanwhile: they hold for the next order.
  const offered = useRef(config);
  if (canEdit) offered.current = config;
  const offers = readOffers(offered.current.hinh_thuc_giao_hang);
  const [wanted, setWanted] = useState<ReceiveOption>(!offers.ship && offers.pickup ? 'OFFLINE' : 'SHIP');

  const { reach, handover, way, lack, form, needsEmail, missingWay, cost } = checkoutFacts({
    cart,
    order,
    filled,
    wanted,
    offers,
    paymentMethods: config.paymentMethods,
    onlineDiscount: offered.current.online_feeship_discount,
    isSure: terms.sure,
  });
  const { goods, fee, total } = cost;
  const card = hasCard(cart);
  const isShipped = reach === 'door';
  const receive = reach === 'shop' ? 'OFFLINE' : 'SHIP';
  const voucher = useVoucher({ form, cart, price: goods + fee, isFrozen: !canEdit, change });

  useEffect(() => {
    dispatch(SubscriberActions.updateTotalAmountAfterVoucer(total));
  }, [dispatch, total]);

  useEffect(() => {
    if (isResetCart) dispatch(SubscriberActions.updateIsResetCart(false));
  }, [dispatch, isResetCart]);

  // The next cart keeps all that was filled in, but for the voucher of an order, or of one that there may be.
  const begin = useEffectEvent(() => !cart.length && change({ voucher: null }));
  useEffect(() => (isFrozen ? () => void begin() : undefined), [isFrozen]);

  const { deadline, isExpired, expire } = useReservation(isOrdered, () => setAgreed(false));

  const remove = (item: CartItem) => {
    const rest = cart.filter(({ id }) => id !== item.id);
    const losesVoucher = form.voucher && lackOf(form.voucher, rest, way);
    showDoveConfirmDialog({
      title: t('Remove SIM from cart'),
      message: losesVoucher
        ? 'Voucher đang áp dụng sẽ không còn hiệu lực nếu xoá SIM này khỏi giỏ hàng'
        : `${t('Confirm')} ?`,
      options: [
        {
          title: t('Remove'),
          type: 'default',
          onPress: () => {
            dispatch(SubscriberActions.removeCartItem({ cartItemId: item.id }));
            if (losesVoucher) change({ voucher: null });
          },
        },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });
  };

  const fault = findFault(form, { email: needsEmail, address: isShipped });
  /** Nobody is told what is missing before they have had time to fill it in. */
  const [tried, setTried] = useState(false);
  const told = tried ? fault : null;

  const scroll = useRef<ScrollView>(null);
  const fade = useTopFade();
  const { page, sign } = useGoesOn({ ref: scroll, ...fade.list });
  const places = useFormPlaces(scroll);

  const pay = () => {
    // The shop may have stopped since a dialog has offered another try. An order is looked into all the same.
    if (missingWay && !order) return;
    setTried(true);
    if (fault) {
      const [[field, message]] = Object.entries(fault);
      places.show(field);
      return showDoveNotificationDialog({ title: 'Opps!', message, confirmText: t('Close') });
    }
    recordCTEvent('thanhtoan', {
      so_kh_chon: cart.map(({ sim }) => sim.msisdn).join(','),
      goicuoc_kh_chon: cart.map(({ packages }) => packages[0]?.code as string).join(','),
      tong_donhang: total,
      ten_kh: form.receiverName,
      so_lienlac: form.phone,
      email: form.email,
      hinhthuc_thanhtoan: form.paymentMethod,
      ma_gioithieu: form.refererCode,
      ma_giamgia: form.voucherCode,
      check_dieukhoan: agreed ? 'Yes' : 'No',
      check_thongtin_donhang: 'Yes',
    });
    void place({
      form,
      cart,
      total,
      receiveOption: card ? receive : null,
      shop: reach === 'shop' ? pickupStore : null,
      handover,
    });
  };
  payRef.current = pay;
  const isSellable = agreed && !isExpired && cart.length > 0;

  return (
    <View style={styles.screen}>
      <ScrollView
        {...page}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <CartCard cart={cart} total={goods} isFrozen={!canEdit} isExpired={isExpired} onRemove={remove} />

        <View onLayout={places.keep('buyer')}>
          <BuyerFields
            form={form}
            fault={told}
            canEdit={canEdit}
            hasESim={hasESim(cart)}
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
              <View onLayout={places.keep('address')}>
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

        <Consent agreed={agreed} disabled={!canEdit} onChange={setAgreed} />

        <OrderSum
          goods={goods}
          fee={card && offers.ship ? cost.known.fee : undefined}
          discount={filled.voucher && voucherLine(filled.voucher, fee, lack)}
          total={cost.known.total}
        />
      </ScrollView>
      <TopFade height={24} opacity={fade.opacity} />
      {sign}
      <PayBar
        title={`${form.paymentMethod === CASH ? 'Đặt hàng' : t('Pay')} ${cost.due}`.trim()}
        disabled={!terms.sure || Boolean(missingWay) || voucher.checking || !(isFrozen || isSellable)}
        busy={busy || !(terms.sure || terms.failed)}
        onPress={pay}
        deadline={isFrozen || !cart.length ? null : deadline}
        note={
          terms.sure && way.isOpen && missingWay
            ? `Chưa có cách ${missingWay} phù hợp, bạn xem lại đơn nhé!`
            : news
        }
        isExpired={isExpired}
        onExpire={expire}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: 20, paddingTop: 14, paddingBottom: 20 },
  awaited: { marginTop: 20 },
});

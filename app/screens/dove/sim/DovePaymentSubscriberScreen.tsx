import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { holdAgain, HOLDING } from './checkout/holdAgain';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { keyboard } from '@/platform/keyboard';
import { permissions } from '@/platform/permissions';
import { Toast } from '@/services/Toast';
import { showDoveConfirmDialog, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import type { PickedContact } from '@/shared/components/fields/pickContact';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import PaymentMethods from '@/shared/orders/PaymentMethods';
import { CASH, readMethods, readOffers, type ReceiveOption } from '@/shared/orders/readOffers';
import { fetchConfig } from '@/store/app/operations';
import { useConfig } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { SubscriberActions, type CartItem } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import { capitalizeName } from '@/utils/capitalizeName';
import { formatCurrency } from '@/utils/formatCurrency';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { isValidEmail } from '@/utils/isValidEmail';
import { isValidPhone } from '@/utils/isValidPhone';
import { recordCTEvent } from '@/utils/recordCTEvent';
import CartCard from './checkout/CartCard';
import { findFault, isPhone } from './checkout/CheckoutForm';
import NameInput from './checkout/NameInput';
import PayBar, { PATIENCE } from './checkout/PayBar';
import {
  goodsTotal,
  hasCard,
  hasESim,
  holdsPackage,
  shippingFee,
  totalPayment,
  voucherLine,
} from './checkout/pricing';
import ReceiveOptions from './checkout/ReceiveOptions';
import SelectRow from '@/shared/components/rows/SelectRow';
import { useCheckoutForm } from './checkout/useCheckoutForm';
import { useOrder } from './checkout/useOrder';
import { useVoucher } from './checkout/useVoucher';
import type { SimSteps } from './params';
import GlowCard from '@/shared/components/cards/GlowCard';
import { serverNow } from '@/utils/serverTime';
import { toMillis } from '@/utils/toMillis';
import { Partner } from './parts/Partner';
import { amountText } from './parts/prices';

type Props = BottomTabScreenProps<SimSteps, 'DoveSearchSubscriberScreen_step2'>;

const STEP = 'DoveSearchSubscriberScreen_step2';
/** What is paid for at once instead of in cash. */
const ONLINE = 'QR';

/** The last step of buying a SIM: who gets it, where, and how it is paid for. */
export default function DovePaymentSubscriberScreen({ route }: Props) {
  const from = useContext(Partner);
  const dispatch = useAppDispatch();
  const { colors, icons } = useAppTheme();
  const config = useConfig();
  // How it is delivered and paid for is the shop's word of today, never the one that the app was built with.
  const terms = useKnown(fetchConfig);
  const { cart, endOfTime, isResetCart, pickupStore } = useAppSelector(({ subscriber }) => subscriber);
  const methods = readMethods(config.paymentMethods);
  const offers = readOffers(config.hinh_thuc_giao_hang);
  const { form, change } = useCheckoutForm(methods[0].type, route.params ?? {});
  const [wanted, setWanted] = useState<ReceiveOption>(!offers.ship && offers.pickup ? 'OFFLINE' : 'SHIP');
  const [agreed, setAgreed] = useState(false);
  const [deadline, setDeadline] = useState<number | null>(null);
  const [isExpired, setExpired] = useState(false);

  const [card, eSim] = [hasCard(cart), hasESim(cart)];
  // A card that nobody brings to the door has to be fetched, also by those who wanted their eSIM by mail before.
  const receive = card && !offers.ship && offers.pickup ? 'OFFLINE' : wanted;
  const isPickup = receive === 'OFFLINE';
  const isShipped = card && offers.ship && !isPickup;
  const noCash = isPickup || eSim;
  const places = [form.province, form.district, form.ward];
  const goods = goodsTotal(cart);
  const fee = shippingFee(cart, {
    isShipped,
    places,
    method: form.paymentMethod,
    onlineDiscount: config.online_feeship_discount,
  });
  const total = totalPayment(goods, fee, form.voucher);

  const payRef = useRef(() => {});
  const { order, busy, inDoubt, place } = useOrder({
    from,
    // Without an address to write to, an eSIM is handed over in the shop, too.
    handover: isPickup && (card || !form.email) ? 'shop' : card ? 'door' : 'mail',
    again: () => payRef.current(),
  });
  /** There is an order, or there may be one: it must stay what the buyer has seen. */
  const isFrozen = Boolean(order) || inDoubt;
  const canEdit = !isFrozen && !busy;
  const voucher = useVoucher({ form, cart, price: goods + fee, isFrozen: !canEdit, change });

  useEffect(() => {
    dispatch(SubscriberActions.updateTotalAmountAfterVoucer(total));
  }, [dispatch, total]);

  useEffect(() => {
    if (!isResetCart) return;
    dispatch(SubscriberActions.updateIsResetCart(false));
    change({ voucher: null });
  }, [dispatch, change, isResetCart]);

  // Each first reservation has its own ten minutes, or as long as the shop keeps the numbers, and wants to be agreed to anew.
  const isHeld = Boolean(order);
  useEffect(() => {
    setExpired(false);
    if (isHeld) return setDeadline(null);
    const patience = serverNow() + PATIENCE * 1000;
    setDeadline(Math.min(patience, toMillis(endOfTime) || patience));
    setAgreed(false);
  }, [endOfTime, isHeld]);

  const withoutCash = useEffectEvent(() => {
    if (noCash && form.paymentMethod === CASH)
      change({ paymentMethod: ONLINE, ...(form.voucher?.paymentMethod && { voucher: null }) });
  });
  useEffect(() => withoutCash(), [noCash, form.paymentMethod]);
  const keepToOffers = useEffectEvent(() => {
    if (!isFrozen && !methods.some(({ type }) => type === form.paymentMethod))
      change({ paymentMethod: methods[0].type });
  });
  useEffect(() => {
    if (terms.sure) keepToOffers();
  }, [terms.sure]);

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
          },
        },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });
  };

  const takeContact = ({ number, name, emails }: Partial<PickedContact>) => {
    const email = emails?.find(({ address }) => isValidEmail(address))?.address;
    change({
      ...(isValidPhone(number) && { phone: number }),
      ...(email && { email }),
      ...(name && { receiverName: capitalizeName(name) }),
    });
  };
  const explainContacts = (reason: string) => {
    if (reason !== 'Permission Denied!') return Toast.show(reason);
    showDoveNotificationDialog({
      title: 'Quyền truy cập bị từ chối',
      message: 'Mở cài đặt và cho phép Velkor truy cập danh bạ',
      confirmText: 'Mở cài đặt',
      onConfirm: () => permissions.openSettings(),
    });
  };

  const pay = () => {
    const fault = findFault(form, { email: eSim && !isPickup, address: isShipped });
    if (fault) return showDoveNotificationDialog({ title: 'Oops!', message: fault, confirmText: t('Close') });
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
      isShipped,
      receiveOption: card ? receive : null,
      storeId: isPickup ? (pickupStore?.Id ?? null) : null,
    });
  };
  payRef.current = pay;
  const holding = useBusy(HOLDING);
  const mustHold = isExpired && !isFrozen && cart.length > 0;

  const openAddresses = () =>
    NavigatorUtil.gotoDoveAddressPicker({
      province: form.province,
      district: form.district,
      ward: form.ward,
      specificAddress: form.specificAddress,
      isSpecificAddressRequired: true,
      type: 'OSP',
      backScreen: STEP,
    });
  const openTerms = () =>
    NavigatorUtil.gotoDoveWebViewScreen({
      title: t('dieu_kien_thanh_toan_title'),
      url: String(config.dieu_kien_thanh_toan),
    });

  const address = [form.specificAddress, ...[...places].reverse().map((one) => one?.name)].filter(Boolean);
  const saving = config.online_feeship_discount;
  const note =
    card && saving && offers.ship && !noCash
      ? `Tiết kiệm ${formatCurrencyK(saving)} phí vận chuyển`
      : undefined;
  const line = (label: string, value: string | number) => (
    <View style={styles.line}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText kind="titleS14">{value}</AppText>
    </View>
  );
  const discount = form.voucher && voucherLine(form.voucher, fee);

  return (
    <View style={styles.screen}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <CartCard cart={cart} total={goods} isFrozen={!canEdit} isExpired={isExpired} onRemove={remove} />

        <SectionTitle need>{t('Receiver')}</SectionTitle>
        <View style={styles.group}>
          <NameInput
            value={form.receiverName}
            editable={canEdit}
            onChange={(receiverName) => change({ receiverName })}
          />
          <DoveCustomTextInput
            type="contact"
            isNumber
            placeholder={t('Phone number')}
            heightInput={44}
            editable={canEdit}
            value={form.phone}
            borColor={isPhone(form.phone) ? undefined : colors.error}
            onChangeText={(phone) => change({ phone })}
            onClear={() => change({ phone: '' })}
            onActionDone={takeContact}
            onErrorPhone={explainContacts}
          />
        </View>
        {config.payment_subscriber_note ? (
          <View style={styles.note}>
            <Image source={icons.icInfo} style={styles.info} />
            <AppText kind="secondary18" color="#9E0038" style={styles.label}>
              {String(config.payment_subscriber_note)}
            </AppText>
          </View>
        ) : null}

        <SectionTitle need={eSim && !isPickup}>
          {eSim ? 'Địa chỉ email nhận eSIM' : t('Email address')}
        </SectionTitle>
        <DoveCustomTextInput
          placeholder={t('Email')}
          heightInput={44}
          editable={canEdit}
          value={form.email}
          // Keyboards put a blank behind an address that they complete.
          onChangeText={(email) => change({ email: email.trim() })}
          onClear={() => change({ email: '' })}
        />

        {!terms.sure &&
          (terms.failed ? (
            <LoadFailed open message="Chưa tải được cách giao hàng và thanh toán." onAgain={terms.again} />
          ) : (
            <ListLoading rows={3} style={styles.awaited} />
          ))}
        {terms.sure && (
          <ReceiveOptions
            offers={offers}
            value={receive}
            hasCard={card}
            store={pickupStore}
            isFrozen={!canEdit}
            onChange={setWanted}
          />
        )}

        {terms.sure && isShipped && (
          <View>
            <SectionTitle need>{t('Shipping address')}</SectionTitle>
            <SelectRow
              title={address.join('\n') || t('Choose your address')}
              disabled={!canEdit}
              style={styles.address}
              onPress={openAddresses}
            />
            <View style={styles.fee}>
              <AppText numberOfLines={2} style={styles.label}>
                {t('phy_shipping_message')}
              </AppText>
              <AppText kind="titleS16">{amountText(fee)}</AppText>
            </View>
          </View>
        )}

        {terms.sure && (
          <PaymentMethods
            methods={methods}
            chosen={form.paymentMethod}
            isOff={(type) => busy || (type === CASH && noCash)}
            note={note}
            onChange={(method) => {
              keyboard.dismiss();
              voucher.changeMethod(method);
            }}
          />
        )}

        <SectionTitle>{t('Referer code')}</SectionTitle>
        <DoveCustomTextInput
          placeholder={t('Type referer code')}
          heightInput={44}
          editable={canEdit}
          value={form.refererCode}
          onChangeText={(refererCode) => change({ refererCode })}
          onClear={() => change({ refererCode: '' })}
        />

        <SectionTitle
          end={
            voucher.checking ? (
              <ActivityIndicator size="small" color={colors.primary} />
            ) : form.voucher ? (
              <View style={styles.applied}>
                <AppText kind="titleS14" color="#4CD964" style={styles.small}>
                  {t('Voucher applied')}
                </AppText>
              </View>
            ) : undefined
          }
        >
          {t('Voucher code')}
        </SectionTitle>
        <View style={styles.voucher}>
          <View style={styles.label}>
            <DoveCustomTextInput
              placeholder={t('Type voucher code')}
              heightInput={44}
              editable={canEdit}
              value={form.voucherCode}
              onChangeText={(voucherCode) => change({ voucherCode })}
              onClear={() => change({ voucherCode: '', voucher: null })}
            />
          </View>
          <TouchableOpacity
            accessibilityRole="button"
            disabled={!canEdit}
            hitSlop={12}
            style={!canEdit && styles.off}
            onPress={() => {
              keyboard.dismiss();
              void voucher.apply();
            }}
          >
            <AppText kind="titleS14" color="primaryShadow">
              Áp dụng
            </AppText>
          </TouchableOpacity>
        </View>

        <View style={styles.agree}>
          <CheckBoxText
            checked={agreed}
            disabled={!canEdit}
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

        <GlowCard style={styles.sum}>
          {line('Tổng tiền hàng:', amountText(goods))}
          {card && offers.ship && line('Phí vận chuyển:', terms.sure ? amountText(fee) : UNKNOWN)}
          {discount && line(`${discount.label}:`, discount.value)}
          <View style={[styles.line, styles.total]}>
            <AppText kind="titleS14">{`${t('Total payment')}:`}</AppText>
            <AppText kind="titleS24">{terms.sure ? amountText(total) : UNKNOWN}</AppText>
          </View>
        </GlowCard>
      </ScrollView>
      <PayBar
        title={
          mustHold
            ? 'Giữ số lại'
            : `${form.paymentMethod === CASH ? 'Đặt hàng' : t('Pay')} ${terms.sure ? formatCurrency(total) : ''}`.trim()
        }
        deadline={isFrozen || !cart.length ? null : deadline}
        note={
          order && !order.status
            ? `Đơn hàng ${order.orderCode} đang chờ bạn thanh toán`
            : inDoubt
              ? 'Chưa rõ đơn đã đặt được chưa. Bấm nút dưới, Velkor tìm đơn đó trước nha.'
              : undefined
        }
        isExpired={isExpired}
        onExpire={() => setExpired(true)}
        disabled={!mustHold && (!terms.sure || voucher.checking || (!isFrozen && (!agreed || !cart.length)))}
        busy={busy || holding || (!mustHold && !(terms.sure || terms.failed))}
        onPress={mustHold ? () => void holdAgain() : pay}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 30 },
  group: { gap: 12 },
  awaited: { marginTop: 20 },
  note: { flexDirection: 'row', gap: 8, marginTop: 14 },
  info: { width: 18, height: 18, tintColor: '#9E0038' },
  label: { flex: 1 },
  address: { marginTop: 0, zIndex: 1 },
  fee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: -8,
    paddingTop: 20,
    paddingBottom: 12,
    paddingHorizontal: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '#E9F5FF',
  },
  applied: { borderRadius: 13, paddingHorizontal: 12, paddingVertical: 4, backgroundColor: '#22083A' },
  small: { fontSize: 13, lineHeight: 18 },
  voucher: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  off: { opacity: 0.5 },
  agree: { marginVertical: 20 },
  link: { textDecorationLine: 'underline' },
  sum: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  total: {
    justifyContent: 'space-between',
    borderTopWidth: 2,
    borderColor: 'white',
    paddingTop: 10,
    marginTop: 2,
  },
});

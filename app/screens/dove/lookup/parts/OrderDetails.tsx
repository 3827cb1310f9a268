import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { openAddress } from '@/platform/openAddress';
import type { SimOrder } from '@/services/api/SubscriberApi';
import { copyText } from '@/services/copyText';
import CheckoutComponent from '@/shared/components/cards/CheckoutComponent';
import GlowCard from '@/shared/components/cards/GlowCard';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import FeeRow from '@/shared/components/rows/FeeRow';
import AppText from '@/shared/components/text/AppText';
import { isCancelled } from '@/shared/orders/orderStatus';
import PaymentMethods from '@/shared/orders/PaymentMethods';
import PaymentState from '@/shared/orders/PaymentState';
import { useConfig } from '@/store/app/selectors';
import type { Known } from '@/store/known/useKnown';
import { useAppTheme } from '@/theme/useAppTheme';
import { priceText } from '@/utils/priceText';
import FactList from './FactList';
import { orderFacts, otherCosts } from './orderFacts';
import { orderTime } from '@/shared/orders/readOrder';
import type { WayToPay } from '@/shared/orders/wayToPay';

interface Props {
  order: SimOrder;
  way: WayToPay;
  /** Whether the shop's ways to pay are known. */
  terms: Known;
  /** Another way to pay can't be chosen now. */
  isFrozen: boolean;
  onMethod: (method: string) => void;
}

/** Everything about an order, from its numbers to the ways to pay for it. */
export default function OrderDetails({ order, way, terms, isFrozen, onMethod }: Props) {
  const { colors, icons } = useAppTheme();
  const config = useConfig();
  const { orderCode, shippingCode, statusColor, custEmail } = order;
  const others = otherCosts(order);
  const { hasCard, hasESim, hasAddress, isDelivered, ...can } = orderFacts(order);

  // What has arrived stands among the buyer's other orders.
  const history = isDelivered &&
    hasCard && { icon: icons.icInfo, onPress: () => NavigatorUtil.gotoDoveOrderHistoryScreen({ orderCode }) };
  const places = [
    order.wardName && `${order.wardName},`,
    order.districtName && `${order.districtName},`,
    order.cityName,
  ];

  return (
    <>
      <View style={styles.top}>
        <AppText accessibilityRole="header" kind="titleS16" style={styles.title}>
          {isCancelled(order.status) ? 'Đơn hàng này đã huỷ' : t('Your order has been created successfully')}
        </AppText>
        <View style={styles.window}>
          <Image source={icons.icHomeMascot} resizeMode="contain" style={styles.pako} />
        </View>
      </View>
      <GlowCard style={styles.card}>
        {order.lstOrderMsisdn.map((line) => (
          <CheckoutComponent
            key={line.msisdn}
            sim={{ ...line, is_eSim: line.simType === 'ESIM' }}
            packages={line.packageDetail ? [line.packageDetail] : []}
            showESim
          />
        ))}
        {others !== 0 && (
          <View style={styles.total}>
            <AppText style={styles.others}>Phí giao hàng, ưu đãi và dịch vụ thêm</AppText>
            <AppText kind="titleS16">{`${others < 0 ? '-' : ''}${priceText(Math.abs(others))}`}</AppText>
          </View>
        )}
        <View style={styles.total}>
          <AppText kind="titleS14">Tổng</AppText>
          <AppText kind="titleS20">{priceText(order.amount)}</AppText>
        </View>
      </GlowCard>

      <View style={styles.facts}>
        <FactList
          facts={[
            {
              label: t('Order code'),
              value: orderCode,
              icon: icons.icCopy,
              onPress: () => void copyText(orderCode),
            },
            { label: t('Order date'), value: orderTime(order.genDate), color: statusColor, ...history },
            {
              label: t('Order status'),
              value: isDelivered && hasESim && !hasCard ? 'Gửi eSIM qua email' : order.statusString,
              color: statusColor,
              ...history,
            },
            {
              label: t('Payment status'),
              value: <PaymentState text={order.paymentStatusStr} status={order.paymentStatus} />,
            },
            Boolean(shippingCode) && {
              label: 'Lịch trình giao hàng',
              value: 'Theo dõi',
              color: colors.primaryShadow,
              icon: icons.icInfo,
              onPress: () =>
                NavigatorUtil.gotoDoveWebViewScreen({ title: 'Theo dõi đơn hàng', url: shippingCode ?? '' }),
            },
          ]}
        />
      </View>

      <SectionTitle>{t('Receiver')}</SectionTitle>
      <FactList
        facts={[
          { label: t('Full name'), value: order.custName },
          { label: 'Điện thoại', value: order.custPhone },
          Boolean(custEmail) && { label: t('Email address'), value: custEmail },
          hasAddress && {
            label: t('Shipping address'),
            value: (
              <>
                {order.addrCurr ? (
                  <AppText kind="titleS14" style={styles.right}>
                    {order.addrCurr}
                  </AppText>
                ) : null}
                <View style={styles.places}>
                  {places.map(
                    (place) =>
                      place && (
                        <AppText key={place} kind="titleS14">
                          {place}
                        </AppText>
                      ),
                  )}
                </View>
              </>
            ),
          },
        ]}
      />

      {(way.isOpen ? terms.sure : terms.here) ? (
        <PaymentMethods
          title="Phương thức thanh toán"
          way={way}
          isFrozen={isFrozen || !can.canChooseMethod}
          onChange={onMethod}
        />
      ) : terms.failed ? (
        <LoadFailed open message="Chưa tải được các cách thanh toán." onAgain={terms.again} />
      ) : (
        <ListLoading rows={3} style={styles.awaited} />
      )}

      {can.hasSupport && Boolean(config.ospHotline) && (
        <>
          <SectionTitle>{t('support_utilities')}</SectionTitle>
          <FeeRow
            leftIcon={icons.icPhoneSupport}
            title="Liên hệ Hotline"
            onPress={() => openAddress(`tel:${String(config.ospHotline)}`)}
          />
        </>
      )}
      {can.isFetched && (
        <>
          <SectionTitle>{t('pickup_locations')}</SectionTitle>
          <FeeRow title={t('store_list')} onPress={() => NavigatorUtil.gotoDoveStorePickerScreen()} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  title: { flex: 1, fontSize: 18, lineHeight: 26, paddingBottom: 10 },
  // He looks over the card's edge.
  window: { width: 96, height: 62, overflow: 'hidden' },
  pako: { width: 96, height: 96 },
  card: { padding: 12, gap: 12 },
  others: { flex: 1 },
  total: {
    gap: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
  },
  facts: { marginTop: 16 },
  awaited: { marginTop: 20 },
  right: { textAlign: 'right' },
  places: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 4 },
});

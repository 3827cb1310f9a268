import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { SimOrder } from '@/services/api/SubscriberApi';
import HighlightTouchable from '@/shared/components/buttons/HighlightTouchable';
import AppText from '@/shared/components/text/AppText';
import { getPaymentStatusStr } from '@/shared/orders/orderStatus';
import { useSeen } from '@/shared/orders/payments';
import PaymentState from '@/shared/orders/PaymentState';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { phoneInText } from '@/utils/formatPhoneNumber';
import { orderTime } from '@/shared/orders/readOrder';

interface Props {
  order: SimOrder;
  status?: string | null;
  time?: string | null;
  /** So many numbers stand in the row. */
  most?: number;
}

/** One order of a list. A tap opens it. */
export default function OrderRow({ order: listed, status, time, most = Infinity }: Props) {
  const { colors, icons } = useAppTheme();
  const order = useSeen(listed);
  const { orderCode, paymentStatus, paymentStatusStr, paymentChannel } = order;
  const numbers = order.lstOrderMsisdn.map(({ msisdn }) => phoneInText(msisdn));
  const shown = numbers.slice(0, most).join(', ') + (numbers.length > most ? ',...' : '');
  return (
    <HighlightTouchable
      accessibilityRole="button"
      style={[plate(colors), styles.row]}
      onPress={() => NavigatorUtil.gotoDoveOrderResult({ orderCode, backToHome: false })}
    >
      <Image source={icons.icBuySim} resizeMode="contain" style={styles.sim} />
      <View style={styles.facts}>
        <AppText kind="titleS16" style={styles.code}>{`${t('Order code')}: ${orderCode}`}</AppText>
        <AppText>
          {`${t('Status')}: `}
          <AppText kind="titleS16" style={order.statusColor ? { color: order.statusColor } : null}>
            {status}
          </AppText>
        </AppText>
        <PaymentState
          text={paymentStatusStr ?? getPaymentStatusStr(paymentStatus)}
          status={paymentStatus}
          channel={paymentChannel ?? ''}
        />
        <AppText>{`${t('List sims')}: ${shown}`}</AppText>
        {time ? (
          <View style={styles.time}>
            <Image source={icons.icClock} resizeMode="contain" style={styles.clock} />
            <AppText color="secondaryText">{orderTime(time)}</AppText>
          </View>
        ) : null}
      </View>
    </HighlightTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, minHeight: 140, padding: 14 },
  sim: { width: 40, height: 40 },
  facts: { flex: 1, gap: 6 },
  code: { fontSize: 14 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  clock: { width: 18, height: 18 },
});

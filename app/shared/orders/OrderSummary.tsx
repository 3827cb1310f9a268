import dayjs from 'dayjs';
import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { openAddress } from '@/platform/openAddress';
import AppText from '@/shared/components/text/AppText';
import { useConfig } from '@/store/app/selectors';
import type { StoreInfo } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { serverNow } from '@/utils/serverTime';
import type { OrderedNumber } from './orderDialogs';

interface Props {
  orderCode: string;
  lines: OrderedNumber[];
  shop?: StoreInfo | null;
  /** What happens next. */
  children: ReactNode;
}

/** What a paid order's dialog says: its numbers, what happens next, until when to activate, whom to call. */
export default function OrderSummary({ orderCode, lines, shop, children }: Props) {
  const { icons, colors } = useAppTheme();
  const { dateActivateBefore, ospHotline } = useConfig();
  const [orderedAt] = useState(serverNow);
  const days = Number(dateActivateBefore);
  const until = dayjs(orderedAt).add(days, 'day');
  const fact = (label: string, value?: string) => (
    <View style={styles.fact}>
      <AppText color="secondaryText">{label}</AppText>
      <AppText kind="titleS14" style={styles.value}>
        {value}
      </AppText>
    </View>
  );
  return (
    <View style={styles.content}>
      <Image source={icons.icPaymentSuccessMascot} resizeMode="contain" style={IS_SHORT && styles.small} />
      <View style={[styles.card, { backgroundColor: colors.doveSecondaryButtonBg }]}>
        <AppText kind="titleS14" center>{`Mã đơn hàng: ${orderCode}`}</AppText>
        {lines.map((line, i) => (
          <View key={line.msisdn} style={i > 0 && [styles.next, { borderColor: colors.background }]}>
            {fact('SIM số:', formatPhoneNumber(line.msisdn))}
            {fact('Gói cước:', line.packageCode || line.packageDetail?.code)}
          </View>
        ))}
        {shop ? (
          <View style={[styles.next, { borderColor: colors.background }]}>
            {fact('Nhận SIM tại:', shop.name)}
            {shop.address ? <AppText style={styles.value}>{shop.address}</AppText> : null}
          </View>
        ) : null}
      </View>
      {children}
      {days > 0 && (
        <AppText center kind="secondary18">
          {`(Vui lòng kích hoạt trước ${until.format('HH:mm')} ngày ${until.format('DD/MM/YYYY')})`}
        </AppText>
      )}
      {Boolean(ospHotline) && (
        <TouchableOpacity
          accessibilityRole="link"
          hitSlop={8}
          onPress={() => openAddress(`tel:${String(ospHotline)}`)}
        >
          <AppText center kind="secondary18">
            {'Mọi thắc mắc xin liên hệ '}
            <AppText color="primaryShadow" kind="secondary18" style={styles.link}>
              {formatPhoneNumber(String(ospHotline))}
            </AppText>
          </AppText>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  // The dialog shrinks where it doesn't fit: the words need the room more.
  small: { width: 76, height: 76 },
  card: { alignSelf: 'stretch', borderRadius: 12, padding: 12, gap: 6 },
  next: { borderTopWidth: 1.5, paddingTop: 6 },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 2 },
  value: { flexShrink: 1, textAlign: 'right' },
  link: { textDecorationLine: 'underline' },
});

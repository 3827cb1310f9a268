import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { getPaymentStatusColor, isStatus } from './orderStatus';

interface Props {
  /** The server's words for it. */
  text?: string | null;
  status: unknown;
  /** How it is paid; in lists, where a sign stands before the words. */
  channel?: string | null;
}

/** The signal colours are made for a dark ground, all but the red. */
const GROUND = '#1B2C8F';
const RED = '#FF8A80';

/** Whether an order has been paid for. */
export default function PaymentState({ text, status, channel }: Props) {
  const { icons } = useAppTheme();
  const inList = channel !== undefined;
  if (!text && !inList) return null;
  const hasFailed = isStatus(status, 3);
  const sign = isStatus(status, 2) ? icons.icTick : hasFailed ? icons.icClose : icons.icClock;
  const color = hasFailed ? RED : (getPaymentStatusColor(status) ?? '#FFFFFF');
  return (
    <View style={[styles.plate, inList && styles.inList]}>
      {inList && <Image source={sign} resizeMode="contain" style={styles.sign} />}
      <AppText kind="titleS14" style={[styles.words, { color }]}>
        {text}
        {inList && <AppText color="#FFFFFF" style={styles.words}>{`(${channel ?? ''})`}</AppText>}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  plate: {
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderRadius: 13,
    paddingHorizontal: 9,
    backgroundColor: GROUND,
  },
  inList: { alignSelf: 'flex-start' },
  sign: { width: 13, height: 13, tintColor: '#FFFFFF' },
  words: { fontSize: 12, lineHeight: 18 },
});

import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { Colors } from '@/theme/Colors';
import { FIXED_GROUND } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { getPaymentStatusColor, isStatus } from './orderStatus';

interface Props {
  /** The server's words for it. */
  text?: string | null;
  status: unknown;
  /** How it is paid; in lists, where a sign stands before the words. */
  channel?: string | null;
}

/** The signal colours are too bright to be read on white: each is its plate's light, and its words are darker. */
const WORDS: Record<string, string> = {
  [Colors.orange]: '#8A4B00',
  [Colors.green]: '#17692B',
  [Colors.red]: '#B80F1F',
};

/** Whether an order has been paid for. */
export default function PaymentState({ text, status, channel }: Props) {
  const { colors, icons } = useAppTheme();
  const inList = channel !== undefined;
  const sign = isStatus(status, 2) ? icons.icTick : isStatus(status, 3) ? icons.icClose : icons.icClock;
  const light = getPaymentStatusColor(status);
  const color = (light && WORDS[light]) ?? colors.primaryText;
  return (
    <View
      style={[
        styles.plate,
        inList && styles.inList,
        { backgroundColor: light ? `${light}2E` : FIXED_GROUND },
      ]}
    >
      {inList && <Image source={sign} resizeMode="contain" style={[styles.sign, { tintColor: color }]} />}
      <AppText kind="titleS14" style={[styles.words, { color }]}>
        {text}
        {inList && <AppText style={[styles.words, { color }]}>{` (${channel ?? ''})`}</AppText>}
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
  },
  inList: { alignSelf: 'flex-start' },
  sign: { width: 13, height: 13 },
  words: { fontSize: 12, lineHeight: 18 },
});

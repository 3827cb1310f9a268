import { StyleSheet, View } from 'react-native';
import NightCard from '@/shared/components/layout/NightCard';
import AppText from '@/shared/components/text/AppText';
import { LINE, NOTE } from '@/theme/night';
import { readDate } from '@/utils/readDate';
import type { HistoryDay } from '../byDay';
import { labelOf, maskedPhone, prizesOf } from '../referral';
import CardBand from './CardBand';
import PrizeStrip from './PrizeStrip';

/** The friends of one day, and what each of them brought. */
export default function HistoryDayCard({ title, rows }: HistoryDay) {
  return (
    <NightCard>
      <CardBand title={title} />
      {rows.map((row, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.next]}>
          <View style={styles.line}>
            <AppText kind="titleS14" color="#FFFFFF" style={styles.label}>
              {labelOf(row)}
            </AppText>
            <AppText color={NOTE}>{readDate(row.createdAt)?.format('HH:mm')}</AppText>
          </View>
          <AppText color={NOTE} style={styles.phone}>
            {`Thuê bao: ${maskedPhone(row)}`}
          </AppText>
          <PrizeStrip prizes={prizesOf(row)} />
        </View>
      ))}
    </NightCard>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: 16, paddingVertical: 14 },
  next: { borderTopWidth: 1, borderTopColor: LINE },
  line: { flexDirection: 'row', gap: 12 },
  label: { flex: 1 },
  phone: { marginTop: 4, marginBottom: 12 },
});

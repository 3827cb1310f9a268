import { StyleSheet, View } from 'react-native';
import { DoveApi } from '@/services/api/DoveApi';
import NightCard from '@/shared/components/layout/NightCard';
import ServerList from '@/shared/components/lists/ServerList';
import AppText from '@/shared/components/text/AppText';
import type { S2SHistoryRow } from '@/store/dove/socialRecords';
import { useS2SPendingHistoryBg } from '@/store/dove/season';
import { LINE, NOTE } from '@/theme/night';
import CardBand from './parts/CardBand';
import { FESTIVE, FESTIVE_EDGE } from './parts/colors';
import PrizeStrip from './parts/PrizeStrip';
import ReferralPage, { listStyles } from './parts/ReferralPage';
import { labelOf, maskedPhone, pendingPrizesOf, prizesOf } from './referral';
import { useHistory } from './useHistory';
import { useReferral } from './useReferral';

interface PairProps {
  title: string;
  value: string;
  color?: `#${string}`;
}

const Pair = ({ title, value, color = '#FFFFFF' }: PairProps) => (
  <View style={styles.pair}>
    <AppText color={NOTE}>{title}</AppText>
    <AppText kind="titleS14" color={color} style={styles.value}>
      {value}
    </AppText>
  </View>
);

const drawFriend = (row: S2SHistoryRow) => (
  <NightCard>
    <CardBand title={maskedPhone(row)} />
    <View style={styles.friend}>
      <Pair title="Bạn đã mời:" value={labelOf(row)} />
      <Pair title="Tình trạng SIM:" value="Chưa kích hoạt" color={WAITS} />
      <View style={styles.rule} />
      <AppText color="#FFFFFF" style={styles.note}>
        Quà khi thuê bao kích hoạt
      </AppText>
      <PrizeStrip prizes={prizesOf(row)} />
    </View>
  </NightCard>
);

/** Friends whose SIM isn't active yet, and what they will bring. */
export default function DoveS2SPendingHistoryScreen() {
  const prizes = pendingPrizesOf(useReferral().profile);
  const list = useHistory(DoveApi.getS2PendingSHistories);
  return (
    <ReferralPage title="Danh sách chưa kích hoạt" picture={useS2SPendingHistoryBg()}>
      <ServerList
        onBlue
        list={list}
        row={drawFriend}
        rowHeight={214}
        gap={12}
        empty={null}
        header={
          <NightCard tilted colors={FESTIVE} edge={FESTIVE_EDGE} style={styles.total}>
            <AppText kind="titleS16" color="#FFFFFF" center>
              Phần thưởng sắp nhận được
            </AppText>
            {prizes.length > 0 && <PrizeStrip even prizes={prizes} />}
          </NightCard>
        }
        contentStyle={listStyles.content}
      />
    </ReferralPage>
  );
}

const WAITS = '#FFE476';

const styles = StyleSheet.create({
  total: { padding: 16, gap: 12 },
  friend: { padding: 16 },
  pair: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, marginBottom: 8 },
  value: { flexShrink: 1, textAlign: 'right' },
  rule: { height: 1, marginTop: 4, backgroundColor: LINE },
  note: { marginTop: 12, marginBottom: 10 },
});

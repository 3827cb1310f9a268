import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { DoveApi } from '@/services/api/DoveApi';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useSoftTop } from '@/shared/components/layout/useSoftTop';
import ServerList from '@/shared/components/lists/ServerList';
import AppText from '@/shared/components/text/AppText';
import { useCoinRankBg, useHallOfFameBg } from '@/store/dove/season';
import { useMyPako } from '@/store/dove/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatTime } from '@/utils/formatTime';
import OwnRow, { OWN_ROW } from './OwnRow';
import Podium from './Podium';
import RankItem, { ROW } from './RankItem';
import RulesSheet from './RulesSheet';
import { useRanking, type Placed } from './useRanking';

const PERIODS: Record<string, string> = { WEEKLY: 'Tuần đua', MONTHLY: 'Tháng đua' };

const drawRow = (row: Placed) => <RankItem row={row} place={row.place} />;

/** Who has the most coins in the running period. */
export default function DoveRankCoinScreen() {
  const { icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const ground = useCoinRankBg();
  const hall = useHallOfFameBg();
  const { coin = 0 } = useMyPako();
  const { list, own } = useRanking('coin', DoveApi.getRankCoin);
  const [isOpen, setIsOpen] = useState(false);
  const { style, onScroll } = useSoftTop();
  const { race, start, end, position } = own;

  return (
    <DoveBackground backgroundImage={ground} fromTop>
      <DoveHeader
        headerText={t('Rankings')}
        backgroundColor="transparent"
        rightIcon={race && icons.icContract}
        rightIconColor="#FFFFFF"
        rightLabel="Thể lệ"
        onPressRightIcon={() => setIsOpen(true)}
      />
      <ServerList
        style={style}
        onScroll={onScroll}
        list={list}
        row={drawRow}
        rowHeight={ROW}
        gap={8}
        onBlue
        header={
          <View style={styles.head}>
            {race && (
              <View style={styles.race}>
                <AppText color="#FFFFFF" kind="title" center>{`Chương trình: ${race.name ?? ''}`}</AppText>
                {start && end ? (
                  <AppText color="#FFFFFF" kind="primaryS12" center>
                    {`${PERIODS[race.rangeInteval ?? ''] ?? 'Thời gian đua'}: ${formatTime(start)} - ${formatTime(end)}`}
                  </AppText>
                ) : null}
              </View>
            )}
            <Podium rows={list.rows} picture={hall ? { uri: hall } : undefined} />
          </View>
        }
        contentStyle={[styles.content, { paddingBottom: bottom + OWN_ROW }]}
      />
      {position !== undefined && <OwnRow place={position} coins={own.displayCoin ?? coin} />}
      <RulesSheet visible={isOpen} rules={race?.description} onClose={() => setIsOpen(false)} />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  head: { marginHorizontal: -20 },
  race: { gap: 4, marginHorizontal: 20, marginBottom: 12 },
});

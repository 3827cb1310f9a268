import { useEffect } from 'react';
import { ImageBackground, StyleSheet } from 'react-native';
import { CommunityApi } from '@/services/api/CommunityApi';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ServerList from '@/shared/components/lists/ServerList';
import AppText from '@/shared/components/text/AppText';
import type { CommunityPointHistoryRow } from '@/store/community/records';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import Gain from '@/screens/dove/community/parts/Gain';
import { useGains } from '@/screens/dove/community/parts/useGains';

/** A gain with the round mark of its mission's level. */
function MarkedGain({ gain }: { gain: CommunityPointHistoryRow }) {
  const { icons } = useAppTheme();
  const mission = gain.VELKOR_COMMUNITY_MISSIONS;
  const mark = icons[`icBts2024MissionMarkRound_${mission?.level}` as IconName];
  return (
    <Gain
      gain={gain}
      time="HH:mm - DD/MM/YYYY"
      badge={
        mission && (
          <ImageBackground source={mark ?? icons.icBts2024MissionMarkRound_default} style={styles.mark}>
            <AppText kind="titleS14" color="#FFFFFF">
              {mission.missionOrder}
            </AppText>
          </ImageBackground>
        )
      }
    />
  );
}
const drawGain = (gain: CommunityPointHistoryRow) => <MarkedGain gain={gain} />;

/** Every point that the student has earned. */
export default function EarlierCommunityPointHistoriesScreen() {
  const { list, range } = useGains();
  useEffect(() => void CommunityApi.myCommnunityPointByDate(range), [range]);
  return (
    <ContestGround>
      <DoveHeader headerText="Lịch sử tích lũy" backgroundColor="transparent" />
      <DaySheet>
        <ServerList list={list} row={drawGain} gap={12} rowHeight={80} />
      </DaySheet>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  mark: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
});

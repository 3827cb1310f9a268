import { memo } from 'react';
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { DoveApi } from '@/services/api/DoveApi';
import { showDoveSleepingDialog } from '@/shared/components/dialog/dialogs';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { useConfig } from '@/store/app/selectors';
import { useDailyMissions, useMyPako, type DailyMission } from '@/store/dove/selectors';
import { useImgDailyMissionBg } from '@/store/dove/season';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { openCheckin } from './CheckinCard';
import { isToday } from './days';
import { CARD } from '../parts/layout';
import { openDecisionMaker } from '../promotions/openMiniApp';
import SeasonCard from './SeasonCard';

const SHOWN = 3;
const TILE = (CARD - 24 - 16) / SHOWN;

const gradientOf = (colour: string | string[] | undefined): [string, string] => {
  const [from = Colors.primary(), to = from] = [colour ?? []].flat();
  return [from, to];
};

function MissionTile({ mission, onPress }: { mission: DailyMission; onPress: () => void }) {
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const due = !isToday(mission.lastCompletedAt);
  const [from, to] = colors.dailyMissionCoinBg;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={due ? `${mission.name}, thưởng ${mission.coin} xu` : `${mission.name}, đã xong`}
      style={styles.tile}
      onPress={onPress}
    >
      <LinearGradient colors={gradientOf(mission.bgColor)} style={StyleSheet.absoluteFill} />
      {mission.thumbnail ? (
        <ErrorableImage source={{ uri: mission.thumbnail }} width={TILE} style={styles.picture} />
      ) : null}
      <Text
        numberOfLines={2}
        style={[Styles.Text.titleS14(themeName), styles.name, { color: mission.titleColor ?? Colors.white }]}
      >
        {mission.name.toUpperCase()}
      </Text>
      <LinearGradient colors={[from, to]} style={styles.reward}>
        <Image source={due ? icons.icCoin : icons.icDoveDone} style={styles.icon} />
        {due && <Text style={styles.coin}>+{String(formatCurrencyK(mission.coin, true, true))}</Text>}
      </LinearGradient>
    </TouchableOpacity>
  );
}

/** The day's first three missions. */
function DailyMissionsCard() {
  const dispatch = useAppDispatch();
  const missions = useDailyMissions();
  const { SLEEP_STATUS } = useMyPako();
  const config = useConfig() as Record<string, unknown>;

  const open: Record<string, () => void> = {
    CHAT_FRIEND: () => NavigatorUtil.navigate('DoveChatHomeScreen'),
    DECISION_MAKER: () => openDecisionMaker(config.miniAppId_DECISION_MAKER),
    CHECK_MOOD: openCheckin,
  };

  const start = ({ missionAction, lastCompletedAt }: DailyMission) => {
    if (SLEEP_STATUS !== 'AWAKE') return showDoveSleepingDialog(SLEEP_STATUS);
    if (!isToday(lastCompletedAt)) {
      // The press comes to its end before everything that depends on the mission is drawn anew.
      setTimeout(() => dispatch(DoveActions.setPendingCompleteMission(missionAction)));
    }
    void DoveApi.doMission({ missionAction });
    if (Object.hasOwn(open, missionAction)) open[missionAction]();
  };

  return (
    <SeasonCard picture={useImgDailyMissionBg()} ratio={1.4076} gap={0.24}>
      <View style={styles.row}>
        {missions.slice(0, SHOWN).map((mission) => (
          <MissionTile key={mission.missionId} mission={mission} onPress={() => start(mission)} />
        ))}
      </View>
    </SeasonCard>
  );
}

export default memo(DailyMissionsCard);

const styles = StyleSheet.create({
  row: {
    flex: 1,
    width: CARD - 24,
    paddingBottom: 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  tile: { width: TILE, borderRadius: 12, overflow: 'hidden', alignItems: 'center' },
  picture: { position: 'absolute', top: 0 },
  name: { fontSize: 12, textAlign: 'center', marginTop: 8, marginHorizontal: 6 },
  reward: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  icon: { width: 20, height: 20 },
  coin: { color: Colors.white, fontSize: 12, fontFamily: Font.semiBold },
});

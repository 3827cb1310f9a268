import { memo } from 'react';
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useStartDailyMission } from '@/hooks/useStartDailyMission';
import AppText from '@/shared/components/text/AppText';
import { useLogged } from '@/store/account/selectors';
import { useHeard } from '@/store/known/useKnown';
import { useDailyMissions, type DailyMission } from '@/store/dove/selectors';
import { useImgDailyMissionBg } from '@/store/dove/season';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { isToday } from '@/utils/days';
import { CARD } from '../parts/layout';
import SeasonCard from './SeasonCard';

const SHOWN = 3;
const TILE = (CARD - 24 - 16) / SHOWN;

const gradientOf = (colour: string | string[] | undefined): [string, string] => {
  const [from = Colors.primary(), to = from] = [colour ?? []].flat();
  return [from, to];
};

interface TileProps {
  mission: DailyMission;
  /** Nobody knows yet whether it was done today. */
  isOpen: boolean;
  onPress: () => void;
}

function MissionTile({ mission, isOpen, onPress }: TileProps) {
  const { colors, icons } = useAppTheme();
  const due = !isToday(mission.lastCompletedAt);
  const [from, to] = colors.dailyMissionCoinBg;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={
        isOpen
          ? mission.name
          : due
            ? `${mission.name}, thưởng ${mission.coin} xu`
            : `${mission.name}, đã xong`
      }
      style={styles.tile}
      onPress={onPress}
    >
      <LinearGradient colors={gradientOf(mission.bgColor)} style={StyleSheet.absoluteFill} />
      <ErrorableImage source={mission.thumbnail} width={TILE} style={styles.picture} />
      <AppText
        numberOfLines={2}
        center
        kind="titleS14"
        style={[styles.name, { color: mission.titleColor ?? Colors.white }]}
      >
        {mission.name.toUpperCase()}
      </AppText>
      <LinearGradient colors={[from, to]} style={styles.reward}>
        <Image source={due ? icons.icCoin : icons.icDoveDone} style={styles.icon} />
        {due && (
          <Text style={styles.coin}>
            {isOpen ? UNKNOWN : `+${formatCurrencyK(mission.coin, true, true)}`}
          </Text>
        )}
      </LinearGradient>
    </TouchableOpacity>
  );
}

/** The day's first three missions. */
function DailyMissionsCard() {
  const missions = useDailyMissions();
  const start = useStartDailyMission();
  const isKnown = useHeard('dove/thunkGetUserMission').here;
  const isOpen = useLogged() && !isKnown;

  return (
    <SeasonCard picture={useImgDailyMissionBg()} ratio={1.4076} gap={0.24} title="Nhiệm vụ hôm nay">
      <View style={styles.row}>
        {missions.slice(0, SHOWN).map((mission) => (
          <MissionTile
            key={mission.missionId}
            isOpen={isOpen}
            mission={mission}
            onPress={() => void start(mission)}
          />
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
  name: { fontSize: 12, marginTop: 8, marginHorizontal: 6 },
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

import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { ImageBackground, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import type { CommunityMission, CommunityUserMission } from '@/store/community/records';
import type { IconName } from '@/theme/AppTheme';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import InkedText from '@/screens/dove/community/parts/InkedText';
import { gradientOf, inkOf } from '@/screens/dove/community/parts/LevelBlock';
import { WIDTH } from '@/screens/dove/community/parts/measures';
import MissionRow, { MISSION_HEIGHT } from '@/screens/dove/community/parts/MissionRow';
import { entryOf, missionState } from '@/screens/dove/community/parts/missionState';
import type { Level } from '@/screens/dove/community/parts/openedMissions';
import UprightBar from '@/screens/dove/community/parts/UprightBar';

interface Props {
  level: Level;
  mine: readonly CommunityUserMission[];
  today: readonly CommunityUserMission[];
  /** Changes when a mission opens or closes by the clock. */
  now: number;
  onOpen: (mission: CommunityMission, isRepeat: boolean) => void;
}

const NOTHING_DONE = ['#C9CFEA', '#9AA3CF'] as const;

/** One level: its bar is as full as missions of it are done. */
function LevelBlock({ level: { level, missions }, mine, today, now, onOpen }: Props) {
  const { icons, images, colors } = useAppTheme();
  const gradient = gradientOf(colors, level);
  const done = missions.filter(({ missionId }) => entryOf(mine, missionId)).length;
  const doneMark = icons[`icBts2024MissionMark_${level}` as IconName] ?? icons.icBts2024MissionMark_default;
  return (
    <View style={styles.level}>
      <ErrorableImage source={images.img_bts2024_mission_level_head} width={WIDTH} style={styles.head} />
      <LinearGradient colors={done ? [gradient[0], gradient[1]] : NOTHING_DONE} style={styles.badge}>
        <InkedText ink={done ? inkOf(level) : '#3A4580'} kind="titleS16">
          {`Cấp ${level.split('_')[1] ?? ''}`}
        </InkedText>
      </LinearGradient>
      <View style={styles.body}>
        <UprightBar
          length={MISSION_HEIGHT * missions.length}
          progress={done / missions.length}
          gradient={gradient}
          unfilledColor="rgba(255,255,255,0.32)"
        />
        <View style={styles.marks}>
          {missions.map(({ missionId, missionOrder }) => (
            <View key={missionId} style={styles.mark}>
              <ImageBackground
                source={entryOf(mine, missionId) ? doneMark : icons.icBts2024UndoneMissionMark}
                style={styles.sign}
              >
                <AppText kind="titleS14" color="#FFFFFF">
                  {missionOrder}
                </AppText>
              </ImageBackground>
            </View>
          ))}
        </View>
        <View style={styles.rows}>
          {missions.map((mission) => {
            const state = missionState(mission, missions[0], mine, today, now);
            return (
              <MissionRow
                key={mission.missionId}
                mission={mission}
                state={state}
                gradient={gradient}
                ink={inkOf(level)}
                reward={state.entry ? `${state.entry.point ?? 0} điểm` : ''}
                onOpen={onOpen}
              />
            );
          })}
        </View>
      </View>
    </View>
  );
}

export default memo(LevelBlock);

const styles = StyleSheet.create({
  level: { paddingTop: 20, paddingBottom: 8 },
  head: { position: 'absolute', top: 0, left: 0 },
  badge: {
    alignSelf: 'flex-start',
    marginLeft: 16,
    paddingHorizontal: 14,
    height: 36,
    borderRadius: 12,
    justifyContent: 'center',
  },
  body: { flexDirection: 'row', marginTop: 14, paddingLeft: 16, paddingRight: 20 },
  marks: { width: 76, paddingLeft: 8 },
  mark: { height: MISSION_HEIGHT, alignItems: 'center', paddingTop: 13 },
  sign: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  rows: { flex: 1 },
});

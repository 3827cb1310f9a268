import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import CommunityTimer from '@/shared/components/contest/CommunityTimer';
import AppText from '@/shared/components/text/AppText';
import type { CommunityMission, CommunityUserMission } from '@/store/community/records';
import type { IconName, ThemeColors } from '@/theme/AppTheme';
import { BaseColors } from '@/theme/BaseColors';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import InkedText from './InkedText';
import { WIDTH } from './measures';
import MissionRow, { MISSION_HEIGHT } from './MissionRow';
import type { CommunityMissionLevel } from './openedMissions';
import { isOver, levelProgress, missionState, numberOf, placeOf } from './missionState';
import UprightBar from './UprightBar';

interface Props {
  level: CommunityMissionLevel;
  mine: readonly CommunityUserMission[];
  today: readonly CommunityUserMission[];
  /** Changes when a mission opens or closes by the clock. */
  now: number;
  onOpen: (mission: CommunityMission, isRepeat: boolean) => unknown;
}

/** White words on a level's colours are outlined in its darkest tone. */
const INKS: Record<string, string> = {
  LEVEL_1: '#8F4A00',
  LEVEL_2: '#9A2A08',
  LEVEL_3: '#7A0047',
  LEVEL_4: '#4A1F7E',
  LEVEL_5: '#00535A',
  LEVEL_6: '#003C8C',
};
export const inkOf = (level: string) => INKS[level] ?? INKS.LEVEL_3;
const NOT_OPEN = ['rgba(0,0,0,0.2)', 'rgba(0,0,0,0.4)'] as const;

/** A season may leave out a level, and what stands for all others, too. */
export function gradientOf({ bts2024MarkGradient }: ThemeColors, level: string) {
  const sent: Record<string, string[]> = bts2024MarkGradient;
  return (
    [sent[level], sent.default].find((stops) => Array.isArray(stops) && stops.length > 1) ??
    BaseColors.bts2024MarkGradient.default
  );
}

function LevelBlock({ level: { level, missions, isOpenedLevel, commingLevelDiff }, ...props }: Props) {
  const { icons, images, colors } = useAppTheme();
  const gradient = gradientOf(colors, level);
  const pair = [gradient[0], gradient[1]] as const;
  const ink = inkOf(level);
  const length = MISSION_HEIGHT * missions.length;
  const mark = `icViz2025UndoneMissionMark${isOpenedLevel ? '' : 'Lock'}Level`;
  return (
    <View style={styles.level}>
      <ErrorableImage source={images.img_bts2024_mission_level_head} width={WIDTH} style={styles.head} />
      <View style={styles.top}>
        <LinearGradient colors={pair} style={styles.badge}>
          <Image source={images.bg_viz2025_mission_level} resizeMode="stretch" style={styles.rim} />
          <InkedText ink={ink} kind="titleS16">
            {`Cấp ${numberOf(level)}`}
          </InkedText>
        </LinearGradient>
        {isOpenedLevel ? (
          <ImageBackground
            source={images.bg_play_now}
            resizeMode="stretch"
            style={[styles.banner, styles.now]}
            imageStyle={styles.whole}
          >
            <AppText kind="titleS14" color="#FFFFFF">
              {isOver(missions[0], props.now) ? 'Cấp này đã kết thúc' : 'Chơi ngay thôi nào!'}
            </AppText>
          </ImageBackground>
        ) : (
          <ImageBackground
            source={images.bg_comming_soon}
            resizeMode="stretch"
            style={[styles.banner, styles.later]}
            imageStyle={styles.whole}
          >
            <Image source={images.imgDoveGroupEventClock} style={styles.clock} />
            <View>
              <AppText kind="titleS14" color="#FFFFFF" style={styles.soon}>
                Sắp mở rồi nè
              </AppText>
              <CommunityTimer
                startTimerAt={commingLevelDiff}
                isDateTimeVisible={false}
                style={styles.timer}
              />
            </View>
          </ImageBackground>
        )}
      </View>
      <View style={styles.body}>
        <UprightBar length={length} progress={levelProgress(missions, props.mine)} gradient={gradient} />
        <View style={styles.marks}>
          {missions.map((mission) => (
            <View key={mission.missionId} style={styles.mark}>
              <Image
                source={icons[`${mark}${placeOf(mission)}` as IconName] ?? icons.icViz2025UndoneMissionMark}
                style={styles.sign}
              />
              <LinearGradient colors={isOpenedLevel ? pair : NOT_OPEN} style={styles.tag}>
                <AppText kind="titleS14" color="#FFFFFF" center style={styles.order}>
                  {mission.missionOrder}
                </AppText>
              </LinearGradient>
            </View>
          ))}
        </View>
        <View style={styles.rows}>
          {missions.map((mission) => (
            <MissionRow
              key={mission.missionId}
              mission={mission}
              state={missionState(mission, missions[0], props.mine, props.today, props.now)}
              gradient={gradient}
              ink={ink}
              onOpen={props.onOpen}
            />
          ))}
        </View>
      </View>
      {!isOpenedLevel && <View style={styles.veil} />}
    </View>
  );
}

export default memo(LevelBlock);

const styles = StyleSheet.create({
  level: { paddingTop: 12, paddingBottom: 16 },
  head: { position: 'absolute', top: 0, left: 0 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingLeft: 16, paddingRight: 20 },
  badge: {
    width: 74,
    height: 40,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  rim: { position: 'absolute', width: '100%', height: '100%' },
  banner: { flex: 1, height: 56, justifyContent: 'center' },
  now: { paddingLeft: 14 },
  // The plate's lower edge is no part of its face.
  later: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center', paddingBottom: 4 },
  clock: { width: 40, height: 40, marginLeft: 8 },
  soon: { fontSize: 13, lineHeight: 18, marginLeft: 5 },
  whole: { width: '100%', height: '100%' },
  timer: { width: 176 },
  body: { flexDirection: 'row', marginTop: 14, paddingLeft: 16, paddingRight: 20 },
  marks: { width: 88, paddingLeft: 34 },
  mark: { height: MISSION_HEIGHT, alignItems: 'center', paddingTop: 4 },
  sign: { width: 40, height: 40 },
  tag: { minWidth: 30, height: 18, marginTop: -4, borderRadius: 9, justifyContent: 'center' },
  order: { fontSize: 12 },
  rows: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)', pointerEvents: 'none' },
});

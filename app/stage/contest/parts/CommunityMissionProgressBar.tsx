import { ImageBackground, StyleSheet, View } from 'react-native';
import DoveBarProgress from '@/shared/components/progress/DoveBarProgress';
import AppText from '@/shared/components/text/AppText';
import { useCommunityMissions, useMyMissionsDone } from '@/store/community/selectors';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { missionShare } from './missionShare';

/** The share of the contest's missions that the student has done, and its five marks. */
export default function CommunityMissionProgressBar({ width }: { width: number }) {
  const { icons } = useAppTheme();
  const total = useCommunityMissions().length;
  const { progress, gradient, marks } = missionShare(useMyMissionsDone() ?? 0, total);
  return (
    <View style={[styles.block, { width }]}>
      <DoveBarProgress
        progress={progress}
        width={width}
        progressBarGradient={gradient}
        unfilledColor="rgba(0,0,0,0.4)"
        style={styles.bar}
        fillStyle={styles.fill}
      />
      <View style={styles.marks}>
        {marks.map(({ mark, value, reached }) => {
          const round = `icBts2024MissionMarkRound_LEVEL_${mark}` as IconName;
          const icon = reached
            ? (icons[round] ?? icons.icBts2024MissionMarkRound_default)
            : icons.icBts2024LevelUndone;
          return (
            <View
              key={mark}
              accessible
              accessibilityLabel={`${value} nhiệm vụ, ${reached ? 'đã đạt' : 'chưa đạt'}`}
              style={styles.cell}
            >
              <ImageBackground source={icon} style={reached ? styles.reached : styles.ahead}>
                <AppText kind="titleS14" color="#FFFFFF" style={styles.value}>
                  {value}
                </AppText>
              </ImageBackground>
            </View>
          );
        })}
      </View>
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  block: { height: 44, justifyContent: 'center' },
  bar: { height: 18, borderRadius: 9, overflow: 'hidden' },
  fill: { borderRadius: 9 },
  marks: { position: 'absolute', inset: 0, flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  reached: { width: 44, height: 44, right: -8, ...centred },
  ahead: { width: 32, height: 32, ...centred },
  value: { fontSize: 12 },
});

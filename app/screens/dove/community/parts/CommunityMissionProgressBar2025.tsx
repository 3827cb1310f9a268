import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import DoveBarProgress2025 from '@/shared/components/progress/DoveBarProgress2025';
import AppText from '@/shared/components/text/AppText';
import { useCommunityMissions } from '@/store/community/selectors';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { contestProgress, STAGE_COLORS } from './openedMissions';

const OF_A_MARK = 10;
/** On the lotuses' own colours, which are too bright for white. */
const INK = '#1A0833';

/** How far the contest has come: six lotuses over one light. It follows the calendar, not the student. */
export default function CommunityMissionProgressBar2025({ width }: { width: number }) {
  const { icons } = useAppTheme();
  const missions = useCommunityMissions();
  const { opened, progress, colors } = useMemo(() => contestProgress(missions), [missions]);
  return (
    <View style={[styles.stages, { width }]}>
      <DoveBarProgress2025
        progress={progress}
        width={width}
        progressBarGradient={colors}
        unfilledColor="rgba(0,0,0,0.2)"
        style={styles.track}
        fillStyle={styles.fill}
      />
      <View style={[styles.marks, { width }]}>
        {STAGE_COLORS.map((color, i) => {
          const value = (i + 1) * OF_A_MARK;
          const passed = opened >= value;
          const icon = `viz2025_home_mission_${passed ? 'pass_' : ''}lotus${i + 1}` as IconName;
          return (
            <View
              key={color}
              accessible
              accessibilityLabel={`${value} nhiệm vụ, ${passed ? 'đã mở' : 'chưa mở'}`}
              style={[styles.mark, i === 0 && styles.first, i === STAGE_COLORS.length - 1 && styles.last]}
            >
              <Image source={icons[icon]} resizeMode="contain" style={styles.lotus} />
              <View style={[styles.tag, passed ? { backgroundColor: color } : styles.ahead]}>
                <AppText kind="titleS14" color={passed ? INK : '#FFFFFF'} center style={styles.value}>
                  {value}
                </AppText>
              </View>
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stages: { height: 62 },
  track: { position: 'absolute', top: 25, height: 12, borderRadius: 100, overflow: 'hidden' },
  fill: { borderRadius: 100 },
  marks: {
    position: 'absolute',
    top: 0,
    height: 37,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  mark: { alignItems: 'center' },
  first: { left: -5 },
  last: { right: -5 },
  lotus: { width: 45, height: 31 },
  tag: {
    width: 39,
    height: 20,
    marginTop: -5,
    justifyContent: 'center',
    borderTopLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  ahead: { backgroundColor: 'rgba(22,18,93,0.8)', borderWidth: 1, borderColor: 'rgba(255,255,255,0.25)' },
  value: { fontSize: 12 },
});

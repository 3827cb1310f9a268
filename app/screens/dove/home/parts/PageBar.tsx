import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import DoveBarIndicator from '@/shared/components/progress/DoveBarIndicator';
import { useAppTheme } from '@/theme/useAppTheme';

const SLOT = 24;

interface Props {
  index: number;
  length: number;
  /** How long the bar glides (ms). */
  duration?: number;
  /** From the pages above. */
  gap?: number;
}

/** Which of several pages is in view. */
export default function PageBar({ index, length, duration = 300, gap = 12 }: Props) {
  const { progressBarGradient } = useAppTheme().colors;
  return (
    <View style={[styles.track, { width: SLOT * length, marginTop: gap }]}>
      <DoveBarIndicator
        index={index}
        length={length}
        width={SLOT}
        animationDuration={duration}
        style={styles.bar}
      >
        <LinearGradient
          colors={[progressBarGradient[0], progressBarGradient[1]]}
          start={Const.startGradient}
          end={Const.endGradient}
          style={styles.bar}
        />
      </DoveBarIndicator>
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    height: 4,
    borderRadius: 2,
    alignSelf: 'center',
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  bar: { height: 4, borderRadius: 2, overflow: 'hidden' },
});

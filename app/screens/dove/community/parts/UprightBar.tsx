import { StyleSheet, View } from 'react-native';
import DoveBarProgress from '@/shared/components/progress/DoveBarProgress';

interface Props {
  length: number;
  /** 0 empty, 1 full. */
  progress: number;
  gradient: readonly string[];
  unfilledColor?: string;
}

const BAR = 16;

/** The track of a level, from its first mission down to the last: a bar that lies on its side, turned around its middle. */
export default function UprightBar({ length, progress, gradient, unfilledColor = 'rgba(0,0,0,0.4)' }: Props) {
  return (
    <View style={[styles.track, { width: length, left: (BAR - length) / 2, top: (length - BAR) / 2 }]}>
      <DoveBarProgress
        progress={progress}
        width={length}
        progressBarGradient={gradient}
        unfilledColor={unfilledColor}
        style={styles.bar}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { position: 'absolute', height: BAR, marginLeft: 22, transform: [{ rotate: '90deg' }] },
  bar: { height: BAR, borderRadius: BAR, borderWidth: 2, borderColor: 'rgba(0,0,0,0.2)', overflow: 'hidden' },
});

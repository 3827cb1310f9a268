import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { device } from '@/platform/device';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** 0 empty, 1 full. */
  progress: number;
  /** Of the whole bar. */
  width: number;
  fillColor?: string;
  unfilledColor?: string;
  /** Lies over the whole bar; the fill uncovers it. */
  progressBarGradient?: readonly string[];
  style?: StyleProp<ViewStyle>;
  fillStyle?: StyleProp<ViewStyle>;
}

const DURATION = 300;

export default function DoveBarProgress(props: Props) {
  const { progress, width, progressBarGradient: gradient } = props;
  const { colors } = useAppTheme();
  const [filled] = useState(() => new Animated.Value(progress));

  useEffect(() => {
    const move = Animated.timing(filled, {
      toValue: progress,
      duration: device.os === 'ios' ? DURATION : 0,
      // The width isn't one of the values that the phone can animate by itself.
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [filled, progress]);

  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress * 100)}
      style={[
        styles.track,
        { width, backgroundColor: props.unfilledColor ?? colors.background },
        props.style,
      ]}
    >
      <Animated.View
        style={[
          styles.fill,
          { backgroundColor: props.fillColor ?? colors.primary },
          props.fillStyle,
          { width: Animated.multiply(filled, width) },
        ]}
      >
        {gradient && width > 0 && (
          <LinearGradient
            colors={[gradient[0], gradient[1] ?? gradient[0], ...gradient.slice(2)]}
            start={Const.startGradient}
            end={Const.endGradient}
            style={{ width, height: '100%' }}
          />
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', height: 8, borderRadius: 12 },
  fill: { height: '100%', overflow: 'hidden', borderTopRightRadius: 12, borderBottomRightRadius: 12 },
});

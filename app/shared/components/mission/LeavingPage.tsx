import { useEffect, useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import { device } from '@/platform/device';
import ErrorableImage from '@/theme/ErrorableImage';

/** The page that was just turned: it fades over the one that follows, and lets every touch through. */
export default function LeavingPage({ uri, style }: { uri: string; style?: StyleProp<ViewStyle> }) {
  const [fade] = useState(() => new Animated.Value(1));
  const [gone, setGone] = useState(false);
  useEffect(() => {
    const run = Animated.timing(fade, { toValue: 0, duration: 240, useNativeDriver: nativeDriver });
    run.start(({ finished }) => finished && setGone(true));
    return () => run.stop();
  }, [fade]);
  if (gone) return null;
  return (
    <Animated.View style={[styles.page, { opacity: fade }]}>
      <ErrorableImage
        source={{ uri }}
        // As the ground draws it.
        width={Const.fullScreenWidth + (device.os === 'android' ? 4 : 0)}
        height={Const.fullScreenHeight}
        resizeMode="cover"
        style={style}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});

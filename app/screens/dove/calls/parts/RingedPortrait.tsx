import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, View } from 'react-native';
import Portrait from '@/shared/components/chat/Portrait';
import { useAvatar } from '@/store/account/selectors';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  avatar?: string | number | null;
  /** Somebody has answered: the user's own face runs half round the ring. */
  isNear: boolean;
}

const TILT = (-14 * Math.PI) / 180;
const [RX, RY] = [116, 30];
const STEPS = 8;

/** From the far end of the ring, past the front, to the near one; measured from the picture's middle. */
const road = Array.from({ length: STEPS + 1 }, (_, i) => {
  const angle = (i / STEPS) * Math.PI * 0.86;
  const [x, y] = [RX * Math.cos(angle), RY * Math.sin(angle)];
  return [x * Math.cos(TILT) - y * Math.sin(TILT), x * Math.sin(TILT) + y * Math.cos(TILT) + 36];
});
const marks = road.map((_, i) => i / STEPS);

/** Whoever is called is a planet, and the ring around it tells how near the two are. */
export default function RingedPortrait({ avatar, isNear }: Props) {
  const { images, icons } = useAppTheme();
  const own = useAvatar();
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.timing(way, {
      toValue: isNear ? 1 : 0,
      duration: 600,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    });
    run.start();
    return () => run.stop();
  }, [isNear, way]);
  const along = (axis: 0 | 1) =>
    way.interpolate({ inputRange: marks, outputRange: road.map((point) => point[axis]) });

  return (
    <View style={styles.place}>
      <Image source={images.imgCallRingBack} style={styles.ring} />
      {/* The friend's coat: without photos, too, two people have two faces. */}
      <Portrait uri={avatar || images.dove_img_default_avatar} size={150} />
      <Image source={images.imgCallRingFront} style={styles.ring} />
      <Animated.View
        style={[styles.rider, { transform: [{ translateX: along(0) }, { translateY: along(1) }] }]}
      >
        {isNear ? (
          <Portrait uri={own || icons.icAvatar} size={42} style={styles.near} />
        ) : (
          <View style={styles.moon} />
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: 150, height: 150, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: 280, height: 150, left: -65, top: 36 },
  rider: { position: 'absolute', width: 42, height: 42, alignItems: 'center', justifyContent: 'center' },
  near: { backgroundColor: '#47DCD1' },
  moon: {
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: '#E9FFFC',
    boxShadow: '0 0 18px 8px rgba(71,220,209,0.8)',
  },
});

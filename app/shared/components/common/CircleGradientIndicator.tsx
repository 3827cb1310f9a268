import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, LinearGradient, Stop } from 'react-native-svg';
import { BaseImages } from '@/theme/BaseImages';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import MascotLoadingAnimation from './loading/MascotLoadingAnimation';

const SIZE = 200;
const WIDTH = 8;
const RADIUS = (SIZE - WIDTH) / 2;
const LENGTH = 2 * Math.PI * RADIUS;
const RunningCircle = Animated.createAnimatedComponent(Circle);

/** A ring that fills in two seconds, over and over. */
function Ring() {
  const [filled] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(filled, { toValue: 1, duration: 2000, easing: Easing.linear, useNativeDriver: false }),
    );
    run.start();
    return () => run.stop();
  }, [filled]);
  const common = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, fill: 'none', strokeWidth: WIDTH };
  return (
    <Svg width={SIZE} height={SIZE}>
      <LinearGradient id="ring" x1="0" y1="0" x2="1" y2="1">
        <Stop offset="0" stopColor="#2465FD" />
        <Stop offset="1" stopColor="#C25AFF" />
      </LinearGradient>
      <Circle {...common} stroke="#FFFFFF" strokeOpacity={0.35} />
      <RunningCircle
        {...common}
        stroke="url(#ring)"
        strokeLinecap="round"
        strokeDasharray={LENGTH}
        strokeDashoffset={filled.interpolate({ inputRange: [0, 1], outputRange: [LENGTH, 0] })}
      />
    </Svg>
  );
}

/** The card for work that takes a while: the mascots dance inside of a running ring. */
export default function CircleGradientIndicator({ text }: { text: string }) {
  const themeName = useThemeName();
  const title = text.trim() ? text : 'Velkor đang xác thực giấy tờ,\nđợi xíu nhaaa';
  return (
    <View style={styles.card}>
      <Image source={BaseImages.bgIndicator} resizeMode="stretch" style={styles.ground} />
      <Text style={[Styles.Text.titleS18(themeName), styles.title]}>{title}</Text>
      <View style={styles.middle}>
        <MascotLoadingAnimation width={150} />
        <Ring />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '90%',
    aspectRatio: 1,
    maxWidth: 320,
    maxHeight: 320,
    borderRadius: 20,
    alignItems: 'center',
    overflow: 'hidden',
  },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  title: { marginTop: 20, marginHorizontal: 20, textAlign: 'center' },
  middle: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute' },
});

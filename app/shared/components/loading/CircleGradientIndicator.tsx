import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, Text, View } from 'react-native';
import { BaseImages } from '@/theme/BaseImages';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import MascotLoadingAnimation from './MascotLoadingAnimation';
import LazyRing from '../progress/LazyRing';

const SIZE = 200;

/** Fills in two seconds, over and over. */
function RunningRing() {
  const [filled] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(filled, { toValue: 1, duration: 2000, easing: Easing.linear, useNativeDriver: false }),
    );
    run.start();
    return () => run.stop();
  }, [filled]);
  return (
    <LazyRing
      size={SIZE}
      width={8}
      progress={filled}
      colors={['#2465FD', '#C25AFF']}
      track="rgba(255,255,255,0.35)"
    />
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
        <View style={styles.ring}>
          <RunningRing />
        </View>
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

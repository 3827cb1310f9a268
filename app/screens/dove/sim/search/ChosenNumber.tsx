import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';

/** The number that goes on, on its SIM, which hops when another one takes its place. */
export default function ChosenNumber({ msisdn }: { msisdn: string }) {
  const { icons } = useAppTheme();
  const still = useReducedMotion();
  const [hop] = useState(() => new Animated.Value(1));

  useEffect(() => {
    if (still) return undefined;
    hop.setValue(0);
    const run = Animated.timing(hop, { toValue: 1, duration: 280, useNativeDriver: nativeDriver });
    run.start();
    return () => run.stop();
  }, [hop, msisdn, still]);

  const y = hop.interpolate({ inputRange: [0, 0.4, 0.75, 1], outputRange: [0, -8, 1, 0] });
  const turn = hop.interpolate({ inputRange: [0, 0.4, 1], outputRange: ['0deg', '-12deg', '0deg'] });
  return (
    <View style={styles.row}>
      <Animated.View style={{ transform: [{ translateY: y }, { rotate: turn }] }}>
        <Image source={icons.icSimCard} resizeMode="contain" style={styles.sim} />
      </Animated.View>
      <AppText kind="titleS24" color="primaryDarkBg">
        {formatPhoneNumber(msisdn)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  sim: { width: 28, height: 28 },
});

import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';
import LazyRing from '@/shared/components/progress/LazyRing';
import Spoken from '@/shared/components/text/Spoken';
import ErrorableImage from '@/theme/ErrorableImage';

interface SlotProps {
  label: string;
  picture?: string;
  on: boolean;
  /** What is left of its time; 0 draws no ring. */
  part: number;
}

const SIZE = 92;

/** One act of three. It jumps when it is done. */
function Slot({ label, picture, on, part }: SlotProps) {
  const still = useReducedMotion();
  const before = useRef(on);
  const [pop] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const won = on && !before.current;
    before.current = on;
    if (!won) return;
    haptics.success();
    if (still) return;
    pop.setValue(1);
    Animated.timing(pop, {
      toValue: 0,
      duration: 420,
      easing: Easing.out(Easing.back(3)),
      useNativeDriver: nativeDriver,
    }).start();
  }, [on, pop, still]);
  const scale = pop.interpolate({ inputRange: [0, 1], outputRange: [1, 0.7] });
  return (
    <Animated.View accessible role="img" aria-label={label} style={{ transform: [{ scale }] }}>
      {picture ? (
        <ErrorableImage source={{ uri: picture }} width={SIZE} height={SIZE} />
      ) : (
        <View style={styles.slot} />
      )}
      {part > 0 && (
        <View style={styles.ring}>
          <LazyRing size={SIZE - 8} width={7} progress={part} colors={['#FFB02E']} track="#17246E" />
        </View>
      )}
    </Animated.View>
  );
}

interface Props {
  /** What is to be done, or waited for. */
  words: string;
  /** Of each slot, by what it shows. */
  pictures: { on?: string; off?: string }[];
  /** How many stand there as done. */
  done: number;
  /** The slot that is still at work, from 0, and how much of its time is left. */
  working?: { place: number; part: number };
}

/** The lower part of a check-in: its words above the three acts, dark enough for both on every phone. */
export default function Slots({ words, pictures, done, working }: Props) {
  return (
    <View style={styles.foot}>
      <LinearGradient colors={SHADE} locations={[0, 0.13, 1]} style={styles.shade} />
      <Spoken calm kind="titleS18" color="#FFFFFF" center style={styles.words}>
        {words}
      </Spoken>
      <View style={styles.row}>
        {pictures.map(({ on, off }, place) => (
          <Slot
            key={place}
            label={`Lần ${place + 1}: ${place < done ? 'xong' : working?.place === place ? 'đang làm' : 'chưa làm'}`}
            picture={place < done ? on : off}
            on={place < done}
            part={working?.place === place ? working.part : 0}
          />
        ))}
      </View>
    </View>
  );
}

const SHADE = ['rgba(23,16,78,0)', 'rgba(23,16,78,0.72)', 'rgba(23,16,78,0.72)'] as const;

const styles = StyleSheet.create({
  foot: { marginTop: 'auto', gap: 14, paddingTop: 28, paddingBottom: 18 },
  // Down to the screen's edge, below the button too.
  shade: { position: 'absolute', left: 0, right: 0, top: 0, bottom: -140 },
  words: {
    marginHorizontal: 24,
    lineHeight: 24,
    textShadowColor: 'rgba(23,16,78,0.9)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 5,
  },
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  slot: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: 'rgba(44,72,168,0.7)' },
  ring: { position: 'absolute', left: 4, top: 3 },
});

import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { IS_ROOMY, IS_SHORT } from '@/constants/Const';
import LazyRing from '@/shared/components/progress/LazyRing';
import AppText from '@/shared/components/text/AppText';
import { serverNow } from '@/utils/serverTime';
import { SMALL_HELPS } from './useQuizRoom';

interface Props {
  name: string;
  picture: ImageSourcePropType;
  /** It can be taken now. */
  open: boolean;
  /** It was taken, and still shines. */
  taken?: boolean;
  /** It can be taken until then, out of so many seconds: a ring runs down. */
  until?: number | null;
  seconds?: number;
  /** Across its ring; less where there is less room. */
  size?: number;
  /** Without its name. */
  isSmall: boolean;
  onPress: () => void;
}

const SIZE = IS_SHORT ? 50 : IS_ROOMY ? 72 : 56;

/** What is left of the time in which it can be taken. */
function Window({ until, seconds, size }: { until: number; seconds: number; size: number }) {
  const [left] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const rest = Math.max(0, until - serverNow());
    left.setValue(Math.min(1, rest / (seconds * 1000)));
    const run = Animated.timing(left, {
      toValue: 0,
      duration: rest,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    run.start();
    return () => run.stop();
  }, [left, until, seconds]);
  return (
    <View style={styles.ring}>
      <LazyRing size={size} width={2} progress={left} colors={['#FFD77A']} track="rgba(255,255,255,0.3)" />
    </View>
  );
}

/** Help with a question, once: another question, fewer answers, double points. */
export default function Lifeline(props: Props) {
  const { name, picture, open, taken, until, seconds, isSmall, onPress } = props;
  const size = isSmall ? SMALL_HELPS : Math.min(props.size ?? SIZE, SIZE);
  const across = (size * 5) / 6;
  return (
    <TouchableOpacity
      role="button"
      aria-label={name}
      aria-disabled={!open}
      disabled={!open}
      onPress={onPress}
      style={[styles.place, !open && !taken && styles.off]}
    >
      <View style={[styles.art, { width: size, height: size }]}>
        {until && seconds ? <Window until={until} seconds={seconds} size={size} /> : null}
        <Image source={picture} style={[styles.picture, { width: across, height: across }]} />
      </View>
      {!isSmall && (
        <AppText
          kind="titleS14"
          color="#FFFFFF"
          center
          numberOfLines={IS_SHORT ? 2 : 1}
          style={[styles.name, IS_SHORT && styles.folded]}
        >
          {IS_SHORT ? name.replace(' ', '\u00a0') : name}
        </AppText>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center' },
  off: { opacity: 0.5 },
  art: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', inset: 0 },
  picture: { width: SIZE - 12, height: SIZE - 12, resizeMode: 'contain' },
  name: {
    fontSize: 12,
    lineHeight: 16,
    textShadowColor: '#122A8E',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  // Side by side, three long names would read as one. Their first two words belong together.
  folded: { maxWidth: 70, lineHeight: 14 },
});

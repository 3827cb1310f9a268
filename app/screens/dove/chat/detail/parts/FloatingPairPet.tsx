import { useCallback, useState } from 'react';
import { Animated, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useDrag, type Offset } from '@/hooks/useDrag';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { petAssets } from '@/store/dove/petAssets';
import type { SharedPet } from '@/store/dove/socialRecords';
import { useAppTheme } from '@/theme/useAppTheme';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const SIZE = 100;

/** Where a release leaves the pet: half outside the nearer edge, where it covers no word, clear of header and composer. */
export function restOf(x: number, y: number, dragged: Offset): Offset {
  const free = y >= 200 && y <= H - 150;
  return {
    x: Math.abs(x) <= Math.abs(W - x) ? 0 : W,
    y: free ? dragged.y : y <= H - y ? -(H / 2 - 200) : H / 2 - 150,
  };
}

interface Props {
  pet: SharedPet;
  onPress: () => void;
}

/** The pet of the two, over their words. It can be moved aside. */
export default function FloatingPairPet({ pet, onPress }: Props) {
  const { icons } = useAppTheme();
  const [atRight, setAtRight] = useState(false);
  const settle = useCallback((...[x, y, dragged]: Parameters<typeof restOf>) => {
    const rest = restOf(x, y, dragged);
    setAtRight(rest.x > 0);
    return rest;
  }, []);
  const { style, handlers, control, unlessDragged } = useDrag(settle);
  const uri = (pet.state === 'TIRED' && petAssets(pet).tiredImage) || pet.image;
  if (!uri) return null;
  return (
    <Animated.View style={[styles.pet, style]} {...handlers}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Pet của hai bạn"
        {...control}
        onPress={unlessDragged(onPress)}
      >
        <CachedImage source={{ uri }} contentFit="contain" style={styles.picture} />
        <View style={[styles.streak, atRight ? styles.inLeftHalf : styles.inRightHalf]}>
          <Image source={icons.icDoveFirePet} style={styles.fire} />
          <AppText kind="titleS14" color="#FFFFFF" style={styles.days}>
            {pet.streak}
          </AppText>
        </View>
      </TouchableOpacity>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pet: { position: 'absolute', left: -SIZE / 2, bottom: H / 2, width: SIZE, height: SIZE, zIndex: 3 },
  picture: { width: SIZE, height: SIZE },
  streak: {
    position: 'absolute',
    bottom: 8,
    width: 28,
    height: 40,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  // The half that can be seen.
  inLeftHalf: { left: 12 },
  inRightHalf: { right: 12 },
  fire: { ...StyleSheet.absoluteFill, width: 28, height: 40, resizeMode: 'contain' },
  days: {
    fontSize: 12,
    marginBottom: 4,
    textShadowColor: '#B8323A',
    textShadowRadius: 2,
    textShadowOffset: { width: 0, height: 1 },
  },
});

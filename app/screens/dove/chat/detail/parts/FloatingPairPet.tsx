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

/** Where a release leaves the pet: at the nearer side, and clear of the header and the composer. */
export function restOf(x: number, y: number, dragged: Offset): Offset {
  const free = y >= 200 && y <= H - 150;
  return {
    x: Math.abs(x) <= Math.abs(W - x) ? 0 : W - SIZE - 20,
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
  const { style, handlers, control, unlessDragged } = useDrag(restOf);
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
        <View style={styles.streak}>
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
  pet: { position: 'absolute', left: 12, bottom: H / 2, width: SIZE, height: SIZE, zIndex: 3 },
  picture: { width: SIZE, height: SIZE },
  streak: {
    position: 'absolute',
    left: 10,
    bottom: 20,
    width: 28,
    height: 40,
    alignItems: 'center',
    justifyContent: 'flex-end',
    transform: [{ rotate: '-22deg' }],
  },
  fire: { ...StyleSheet.absoluteFill, width: 28, height: 40, resizeMode: 'contain' },
  days: {
    fontSize: 12,
    marginBottom: 4,
    textShadowColor: '#B8323A',
    textShadowRadius: 2,
    textShadowOffset: { width: 0, height: 1 },
  },
});

import { memo } from 'react';
import { Animated, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useDrag, type Offset } from '@/hooks/useDrag';
import CachedImage from '@/platform/cachedImage';
import { useGivesWay } from '@/shared/components/layout/AboveKeyboard';
import AppText from '@/shared/components/text/AppText';
import { petPicture } from '@/store/dove/petAssets';
import type { SharedPet } from '@/store/dove/socialRecords';
import { useAppTheme } from '@/theme/useAppTheme';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const SIZE = 100;

/** Where a release leaves the pet: at the nearer edge, as high as it was put but clear of header and composer. */
export function restOf(x: number, y: number, dragged: Offset): Offset {
  const free = y >= 200 && y <= H - 150;
  return {
    x: Math.abs(x) <= Math.abs(W - x) ? 0 : W - 120,
    y: free ? dragged.y : y <= H - y ? -(H / 2 - 200) : H / 2 - 150,
  };
}

interface Props {
  pet: SharedPet;
  onPress: (pet: SharedPet) => void;
}

/** The pet of the two floats over the messages, where the user puts it. */
function FloatingPairPet({ pet, onPress }: Props) {
  const { icons } = useAppTheme();
  const { style, handlers, control, unlessDragged } = useDrag(restOf);
  // The screen gets lower under a keyboard, and the pet would lie on its header.
  const isTyping = useGivesWay();
  const uri = petPicture(pet);
  if (!uri) return null;
  return (
    <View style={[styles.layer, isTyping && styles.away]}>
      <Animated.View style={[styles.pet, style]} {...handlers}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`Pet của hai bạn, ${pet.streak} ngày`}
          {...control}
          onPress={unlessDragged(() => onPress(pet))}
        >
          <CachedImage source={{ uri }} contentFit="contain" style={styles.picture} />
          <View style={styles.streak}>
            <Image source={icons.icDoveStreak} style={styles.fire} />
            <AppText kind="titleS14" color="#FFFFFF" style={styles.days}>
              {pet.streak}
            </AppText>
          </View>
        </TouchableOpacity>
      </Animated.View>
    </View>
  );
}

export default memo(FloatingPairPet);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 3, pointerEvents: 'box-none' },
  away: { display: 'none' },
  pet: { position: 'absolute', left: 12, bottom: H / 2, width: SIZE, height: SIZE },
  picture: { width: SIZE, height: SIZE },
  streak: {
    position: 'absolute',
    left: 12,
    bottom: 8,
    width: 28,
    height: 40,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  fire: { ...StyleSheet.absoluteFill, width: 28, height: 40, resizeMode: 'contain' },
  // On the flame's bright heart nobody could read it.
  days: {
    minWidth: 18,
    paddingHorizontal: 3,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#A3212B',
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
  },
});

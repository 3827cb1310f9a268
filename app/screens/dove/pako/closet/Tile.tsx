import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View, type ImageRequireSource } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { PANEL } from './panel';

interface Props {
  label: string;
  picture?: string;
  selected: boolean;
  /** The frame's colour while selected. */
  frame: string;
  ground: readonly string[];
  /** Over everything while it can't be taken. */
  lock?: { icon: ImageRequireSource; words?: string } | null;
  /** Nobody knows yet whether it can be taken. */
  isOpen?: boolean;
  onPress: () => void;
  /** Under the picture, as large as the tile. */
  behind?: ReactNode;
  children?: ReactNode;
}

const { tile } = PANEL;
const PICTURE = { width: (tile.width * 2) / 3, height: (tile.height * 2) / 3 };

/** One thing of the closet. What can't be taken yet lies in the dark. */
export default function Tile(props: Props) {
  const { label, picture, selected, frame, ground, lock, isOpen, onPress, behind, children } = props;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={selected}
      disabled={Boolean(lock) || isOpen}
      style={({ pressed }) => [styles.place, pressed && styles.pressed]}
      onPress={onPress}
    >
      <LinearGradient
        colors={[ground[0], ground[1] ?? ground[0]]}
        style={[styles.tile, selected && { borderColor: frame, boxShadow: `0 0 12px ${frame}` }]}
      >
        {behind}
        <CachedImage source={picture} contentFit="contain" style={styles.picture} />
        {children}
        {lock && (
          <View style={styles.veil}>
            <Image source={lock.icon} resizeMode="contain" style={styles.lock} />
            {lock.words ? (
              <AppText color="#FFFFFF" kind="titleS14" numberOfLines={1} style={styles.words}>
                {lock.words}
              </AppText>
            ) : null}
          </View>
        )}
      </LinearGradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: tile,
  pressed: { transform: [{ scale: 0.96 }] },
  tile: {
    flex: 1,
    alignItems: 'center',
    borderRadius: 12,
    borderWidth: 2,
    borderColor: 'rgba(143,180,255,0.4)',
    overflow: 'hidden',
  },
  picture: { position: 'absolute', top: 6, ...PICTURE },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    // The price stands below its words.
    paddingBottom: 18,
    backgroundColor: 'rgba(6,10,58,0.55)',
  },
  lock: { width: 24, height: 24 },
  words: { marginTop: 2, fontSize: 11 },
});

import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Const, IS_SHORT } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import { useAppTheme } from '@/theme/useAppTheme';
import Stamp, { type StampKind } from './Stamp';

export interface GiftCardProps {
  /** Address of the gift's picture. */
  picture?: string;
  stamp?: StampKind | null;
  /** A thing is seen whole; other pictures fill the card. */
  whole?: boolean;
}

/** Short phones need the room for what is below it. */
const HEIGHT = IS_SHORT ? 110 : 168;
const SIDE = 20;
const SHAPE = (Const.fullScreenWidth - 2 * SIDE) / HEIGHT;

/** The picture at the head of a gift's page. */
export default function GiftCard({ picture, stamp, whole }: GiftCardProps) {
  const { colors, images } = useAppTheme();
  /** Of a picture that is seen whole. */
  const [aspectRatio, setAspectRatio] = useState(SHAPE);
  return (
    <View style={[styles.card, { backgroundColor: colors.backgroundPrimary }]}>
      {!(whole && picture) && (
        <Image source={images.imgDefaultAvatar} resizeMode="contain" style={styles.picture} />
      )}
      {whole ? (
        <CachedImage
          source={picture}
          contentFit="contain"
          style={[aspectRatio > SHAPE ? styles.wide : styles.high, { aspectRatio }]}
          onLoad={({ width, height }) => setAspectRatio(width / height)}
        />
      ) : (
        <CachedImage source={picture} style={styles.picture} />
      )}
      {stamp && <Stamp kind={stamp} width={150} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    height: HEIGHT,
    marginHorizontal: SIDE,
    borderRadius: 20,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  wide: { width: '100%', borderRadius: 20 },
  high: { height: '100%', borderRadius: 20 },
});

import { Image, StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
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

/** The picture at the head of a gift's page. */
export default function GiftCard({ picture, stamp, whole }: GiftCardProps) {
  const { colors, images } = useAppTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.backgroundPrimary }]}>
      {!(whole && picture) && (
        <Image source={images.imgDefaultAvatar} resizeMode="contain" style={styles.picture} />
      )}
      {whole && picture && (
        // What a narrow picture leaves free at its sides.
        <Image source={{ uri: picture }} blurRadius={12} resizeMode="cover" style={styles.behind} />
      )}
      <CachedImage source={picture} contentFit={whole ? 'contain' : 'cover'} style={styles.picture} />
      {stamp && <Stamp kind={stamp} width={150} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { height: HEIGHT, marginHorizontal: 20, borderRadius: 20, overflow: 'hidden' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  // Its own edges are blurred, too.
  behind: { position: 'absolute', inset: -24 },
});

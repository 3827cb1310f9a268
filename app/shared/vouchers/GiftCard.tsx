import { Image, StyleSheet, View } from 'react-native';
import { Const, IS_SHORT } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import { useAppTheme } from '@/theme/useAppTheme';
import Stamp, { type StampKind } from './Stamp';
import WholePicture from './WholePicture';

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
  return (
    <View style={[styles.card, { backgroundColor: colors.backgroundPrimary }]}>
      {!(whole && picture) && (
        <Image source={images.imgDefaultAvatar} resizeMode="contain" style={styles.picture} />
      )}
      {whole ? (
        <WholePicture source={picture} shape={SHAPE} />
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
});

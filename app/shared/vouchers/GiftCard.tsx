import { Image, StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { FOLDS } from '../components/layout/folding';
import Stamp, { type StampKind } from './Stamp';

export interface GiftCardProps {
  /** Address of the gift's picture. */
  picture?: string;
  stamp?: StampKind | null;
  /** A thing is seen whole; other pictures fill the card. */
  whole?: boolean;
}

/** Lower on short phones, but the thing stays whole. */
export const GIFT_HEIGHT = FOLDS ? 138 : 168;

/** The picture at the head of a gift's page. */
export default function GiftCard({ picture, stamp, whole }: GiftCardProps) {
  const { colors, images } = useAppTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.backgroundPrimary }]}>
      {!(whole && picture) && (
        <Image source={images.imgDefaultAvatar} resizeMode="contain" style={styles.picture} />
      )}
      {picture ? (
        <CachedImage
          source={{ uri: picture }}
          contentFit={whole ? 'contain' : 'cover'}
          style={styles.picture}
        />
      ) : null}
      {stamp && <Stamp kind={stamp} width={150} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { height: GIFT_HEIGHT, marginHorizontal: 20, borderRadius: 20, overflow: 'hidden' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});

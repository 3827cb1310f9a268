import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import ErrorableImage from '@/theme/ErrorableImage';
import { CARD, GAP, SIDE } from '../parts/layout';

interface Props {
  /** The season's picture, which is the card's ground. */
  picture?: string;
  /** Width to height. */
  ratio: number;
  /** Part of the height that the picture keeps for its title. */
  gap: number;
  /** What the picture says there: between two seasons there is none. */
  title?: string;
  cardRef?: Ref<View>;
  children: ReactNode;
}

/** A card of the home: the season draws it, the app lays its controls on it. */
export default function SeasonCard({ picture, ratio, gap, title, cardRef, children }: Props) {
  const height = CARD / ratio;
  return (
    <View ref={cardRef} collapsable={false} style={[styles.card, !picture && styles.blank, { height }]}>
      <ErrorableImage source={picture} width={CARD} height={height} style={styles.picture} />
      <View style={[styles.head, { height: height * gap }]}>
        {!picture && (
          <AppText kind="titleS16" color="#FFFFFF">
            {title}
          </AppText>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: CARD, marginTop: GAP, marginHorizontal: SIDE, alignItems: 'center' },
  // Until the season has said how it looks.
  blank: { borderRadius: 20, backgroundColor: '#22329E' },
  head: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16 },
  picture: { position: 'absolute', top: 0, left: 0 },
});

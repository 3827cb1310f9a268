import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { FoldingProvider, useFold } from '../components/layout/folding';
import GiftCard, { GIFT_HEIGHT, type GiftCardProps } from './GiftCard';

const AIR = 18;

/** A gift's picture, which short phones fold away, and the tabs below it. */
export default function GiftHead({ children, ...card }: GiftCardProps & { children: ReactNode }) {
  const { folded, fold } = useFold(GIFT_HEIGHT);
  const height = folded.interpolate({ inputRange: [0, 1], outputRange: [GIFT_HEIGHT, 0] });
  // Without it the tabs move up to the sheet's edge.
  const marginBottom = folded.interpolate({ inputRange: [0, 1], outputRange: [0, -AIR] });
  return (
    <FoldingProvider value={fold}>
      <Animated.View style={{ height, marginBottom, overflow: 'hidden' }}>
        <GiftCard {...card} />
      </Animated.View>
      {children}
    </FoldingProvider>
  );
}

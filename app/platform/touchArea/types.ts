import type { Insets } from 'react-native';

/** What a pressable part needs besides its `hitSlop`, so that it is felt beyond its edge. */
export type TouchArea = (props: { hitSlop?: number | Insets | null }) => object;

import type { ViewStyle } from 'react-native';

/**
 * The look of a part whose upper edge lets what scrolls out fade into whatever lies behind it. Null where that costs
 * too much: there the ground's colour is laid over the edge.
 */
export type SoftTop = (height: number, isOn?: boolean) => ViewStyle | null;

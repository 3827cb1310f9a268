import type { ViewStyle } from 'react-native';

/** The second button on a dark ground: white light with a thin rim, beside the pink one or alone. */
export const paleButton = {
  gradient: ['rgba(255,255,255,0.12)', 'rgba(255,255,255,0.32)'],
  borderColor: 'rgba(255,255,255,0.55)',
  shadowColor: 'transparent',
  showInsetShadow: false,
};

/** A dark pane that the ground shines through. */
export const glass: ViewStyle = {
  borderRadius: 20,
  borderWidth: 1.5,
  borderColor: 'rgba(255,255,255,0.24)',
  backgroundColor: 'rgba(16,24,107,0.32)',
};

/** Below white words on a bright picture: they reach 5 : 1 there, even over a white cloud. */
export const wordsPane: ViewStyle = { borderRadius: 20, backgroundColor: 'rgba(22,18,93,0.66)' };

/** Notes on the dark: softer than white, and still easy to read. */
export const NOTE = '#DDE4FF';
/** A thin line between what belongs together. */
export const LINE = 'rgba(255,255,255,0.22)';

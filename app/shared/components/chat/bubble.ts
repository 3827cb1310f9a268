import type { ImageStyle, ViewStyle } from 'react-native';
import type { ThemeColors } from '@/theme/AppTheme';

export type Corners = Pick<
  ViewStyle & ImageStyle,
  | 'borderRadius'
  | 'borderTopLeftRadius'
  | 'borderTopRightRadius'
  | 'borderBottomLeftRadius'
  | 'borderBottomRightRadius'
>;

const ROUND = 12;

export const BUBBLE = {
  /** Below other people's messages. */
  edge: '#B7CDE6',
  /** The assistant's conversation, from top to bottom. */
  ownAI: ['#FFFFFF', '#FFD2ED'] as const,
  AI: ['#FFFFFF', '#D9EDFF'] as const,
};

export const bubbleFill = (colors: ThemeColors, own: boolean): ViewStyle => ({
  backgroundColor: own ? colors.backgroundPrimary : colors.neutral_background,
});

/** Round, but square where the next bubble of the same sender joins. */
export const cornersOf = (own: boolean, joinsUp: boolean, joinsDown: boolean): Corners => ({
  borderTopLeftRadius: !own && joinsUp ? 0 : ROUND,
  borderTopRightRadius: own && joinsUp ? 0 : ROUND,
  borderBottomLeftRadius: !own && joinsDown ? 0 : ROUND,
  borderBottomRightRadius: own && joinsDown ? 0 : ROUND,
});

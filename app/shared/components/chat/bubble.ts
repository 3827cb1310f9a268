import type { ImageStyle, ViewStyle } from 'react-native';
import dayjs from 'dayjs';
import { t } from '@/i18n/i18n';
import type { ThemeColors } from '@/theme/AppTheme';
import { hardEdge } from '@/theme/hardEdge';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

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

/** An own message lies flat until it has arrived. */
export const groundOf = (colors: ThemeColors, own: boolean, isFlat: boolean): ViewStyle => ({
  backgroundColor: own ? colors.backgroundPrimary : colors.neutral_background,
  ...(!isFlat && hardEdge(own ? colors.activeBtnBorder : BUBBLE.edge, 2)),
});

/** "17:03", for own messages "17:03 • Đã gửi". `status`: a key of the texts. */
export const stampOf = (time: string | undefined, status: string) =>
  `${(readDate(time) ?? dayjs(serverNow())).format('HH:mm')}${status && ` • ${t(status)}`}`;

/** Round, but square where the next bubble of the same sender joins. */
export const cornersOf = (own: boolean, joinsUp: boolean, joinsDown: boolean): Corners => ({
  borderTopLeftRadius: !own && joinsUp ? 0 : ROUND,
  borderTopRightRadius: own && joinsUp ? 0 : ROUND,
  borderBottomLeftRadius: !own && joinsDown ? 0 : ROUND,
  borderBottomRightRadius: own && joinsDown ? 0 : ROUND,
});

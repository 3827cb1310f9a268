import type { ViewStyle } from 'react-native';
import type { SoftTop } from './types';

export const softTop: SoftTop = (height) =>
  ({ maskImage: `linear-gradient(transparent, #000 ${height}px)` }) as ViewStyle;

import type { ViewStyle } from 'react-native';
import type { SoftTop } from './types';

export const softTop: SoftTop = (height, isOn = true) =>
  ({
    maskImage: `linear-gradient(transparent ${height / 5}px, #000 ${height}px)`,
    // Off, the soft part lies above the edge.
    maskSize: `100% calc(100% + ${height}px)`,
    maskPosition: `0 ${isOn ? 0 : -height}px`,
    transitionProperty: 'mask-position',
    transitionDuration: '0.12s',
  }) as ViewStyle;

import type { ViewStyle } from 'react-native';
import { hardEdge } from './hardEdge';
import { colorOr, type ThemeColors } from './AppTheme';

interface Look {
  /** The one of several that the user has picked. */
  chosen?: boolean;
  rim?: string;
  edge?: string;
}

/** The light plate that rows, fields and cards are made of: a white face with a pale rim on a hard edge. */
export function plate(colors: ThemeColors, { chosen = false, rim, edge }: Look = {}): ViewStyle {
  const quietRim = colorOr(colors, 'doveSecondaryButtonShadow', colors.border);
  const quietEdge = colorOr(colors, 'passportShadowColorNormal', colors.border);
  return {
    backgroundColor: chosen ? '#FFF7FC' : colors.background,
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: rim ?? (chosen ? colors.primary : quietRim),
    ...hardEdge(edge ?? (chosen ? colors.primary : quietEdge)),
  };
}

/** Takes a plate's rim and edge away, for a row that lies on a plate already. */
export const flat: ViewStyle = {
  backgroundColor: 'transparent',
  borderWidth: 0,
  ...hardEdge('transparent', 0),
};

/** The ground of what can't be changed. */
export const FIXED_GROUND = '#EDF4FC';

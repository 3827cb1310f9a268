import type { Insets, Role, AccessibilityRole } from 'react-native';

interface Given {
  hitSlop?: number | Insets | null;
  role?: Role;
  accessibilityRole?: AccessibilityRole;
  'aria-selected'?: boolean;
  accessible?: boolean;
}

/** What a pressable part needs besides what it is given, so that it is felt beyond its edge and its state is heard. */
export type TouchArea = (props: Given) => object;

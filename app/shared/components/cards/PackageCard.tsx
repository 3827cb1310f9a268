import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import { Styles } from '@/theme/Styles';
import type { PackagePickerProps } from './packagePickerProps';

interface Props extends Pick<PackagePickerProps, 'package' | 'onPress' | 'disabled' | 'selected' | 'style'> {
  /** What it tells, where a button lies inside: a card's own words are its name otherwise. */
  label?: string;
  children: ReactNode;
}

/** What every package lies on. Without `onPress` it is no button. */
export default function PackageCard({
  package: offer,
  onPress,
  disabled,
  selected,
  style,
  label,
  children,
}: Props) {
  const inert = disabled || typeof onPress !== 'function';
  return (
    <TouchableOpacity
      accessibilityRole={inert ? undefined : 'button'}
      accessibilityLabel={inert ? undefined : label}
      aria-selected={selected}
      activeOpacity={0.7}
      disabled={inert}
      style={[
        { borderRadius: 12, backgroundColor: offer.backgroundColor ?? undefined },
        Styles.Layout.shadow,
        style,
      ]}
      onPress={() => onPress?.()}
    >
      {children}
    </TouchableOpacity>
  );
}

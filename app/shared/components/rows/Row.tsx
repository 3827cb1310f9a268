import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import PlateButton from '../buttons/PlateButton';

/** Nothing to show; the number 0 is something. */
export const hasText = (text: string | number | null | undefined) =>
  text !== undefined && text !== null && text !== '';

interface Props {
  onPress?: () => void;
  /** Whether it is the one that was chosen, where it is one of several. */
  'aria-selected'?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A list row. Without `onPress` it is inert, so that a button around it takes the tap. */
export function Row({ onPress, style, children, ...more }: Props) {
  const look = [{ flexDirection: 'row', alignItems: 'center' } as const, style];
  if (typeof onPress !== 'function') return <View style={look}>{children}</View>;
  const Touch = StyleSheet.flatten(style)?.boxShadow ? PlateButton : TouchableOpacity;
  return (
    <Touch accessibilityRole="button" {...more} style={look} onPress={() => onPress()}>
      {children}
    </Touch>
  );
}

export const RowIcon = ({
  source,
  style,
}: {
  source?: ImageSourcePropType | null;
  style: StyleProp<ImageStyle>;
}) =>
  source ? <Image source={source} resizeMode="contain" style={[{ width: 30, height: 30 }, style]} /> : null;

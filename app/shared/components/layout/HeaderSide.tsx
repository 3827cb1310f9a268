import type { ReactNode } from 'react';
import {
  Image,
  Text,
  TouchableOpacity,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  /** Stands in the icon's place. */
  text?: string;
  icon?: ImageSourcePropType;
  width?: number;
  height?: number;
  /** Of the icon. */
  color: string;
  /** What a screen reader says of an icon. */
  label?: string;
  hidden?: boolean;
  hitSlop?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The control at one end of a header: a short text or an icon. */
export default function HeaderSide(props: Props) {
  const { text, icon, width = 24, height = 24, color, hidden = false, onPress } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole={hidden ? undefined : 'button'}
      accessibilityLabel={hidden ? undefined : (props.label ?? text)}
      disabled={hidden}
      hitSlop={props.hitSlop}
      style={props.style}
      onPress={() => onPress?.()}
    >
      {text ? (
        <Text style={[Styles.Text.primary(themeName), { color: colors.headerTextColor }]}>{text}</Text>
      ) : icon && !hidden ? (
        <Image source={icon} resizeMode="contain" style={{ width, height, tintColor: color }} />
      ) : null}
      {props.children}
    </TouchableOpacity>
  );
}

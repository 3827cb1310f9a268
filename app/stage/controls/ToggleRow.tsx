/*
 * Puts a title, an optional icon and a switch in one row. The position comes from the caller and
 * each change goes back to it, so the row itself remembers nothing.
 */
import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import SwitchPill from '@/shared/components/fields/SwitchPill';

interface Props {
  title?: string;
  leftIcon?: ImageSourcePropType;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /**
   * The caller must store what `onPress` reports and pass it back here for the new position to
   * reach the switch.
   */
  value?: boolean;
  /** Gets the new position. */
  onPress?: (value: boolean) => void;
  /**
   * Goes to the switch alone; the title and icon look the same either way.
   */
  disabled?: boolean;
}

/** A label with a switch. */
export default function ToggleRow({ title, leftIcon, titleStyle, style, value, onPress, disabled }: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  // The title serves twice, as the visible text and as the label of the switch, so the two stay
  // the same.
  return (
    <View style={[plate(colors), styles.row, style]}>
      {leftIcon ? <Image source={leftIcon} resizeMode="contain" style={styles.icon} /> : null}
      <Text style={[Styles.Text.primary(themeName), styles.title, titleStyle]}>{title}</Text>
      <SwitchPill label={title} value={value} disabled={disabled} onChange={(next) => onPress?.(next)} />
    </View>
  );
}

/**
 * The title takes the free width, which holds the switch at the right edge.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 16,
  },
  icon: { width: 22, height: 22, marginRight: 12 },
  title: { flex: 1, marginRight: 12 },
});

import {
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { ImageAddress } from '@/platform/cachedImage/types';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  title?: string;
  subtitle?: string;
  /** Before the title, in the size that `iconStyle` gives. */
  icon?: ImageAddress;
  checked?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  highlightColor?: string;
  highlightBackgroudColor?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

const filled = (text: unknown) => typeof text === 'string' && text !== '';

/** A chip that can be chosen: a filter, a time range, an amount. */
export default function CashPicker(props: Props) {
  const { title, subtitle, icon, checked = false, disabled = false } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const ground = checked ? (props.highlightBackgroudColor ?? colors.backgroundPrimary) : colors.cashPickerBg;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-selected={checked}
      disabled={disabled}
      style={[styles.chip, { backgroundColor: ground }, props.style]}
      onPress={() => props.onPress?.()}
    >
      {filled(title) && (
        <View style={styles.row}>
          <CachedImage source={icon} style={props.iconStyle} />
          <Text
            style={[
              Styles.Text.title(themeName),
              styles.title,
              { color: checked ? (props.highlightColor ?? colors.primary) : colors.primaryText },
              disabled && styles.off,
              props.titleStyle,
            ]}
          >
            {title}
          </Text>
        </View>
      )}
      {filled(subtitle) && (
        <Text
          style={[
            Styles.Text.secondary(themeName),
            styles.subtitle,
            props.subtitleStyle,
            disabled && styles.off,
          ]}
        >
          {subtitle}
        </Text>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { lineHeight: 24, textAlign: 'center' },
  subtitle: { lineHeight: 20, fontWeight: '400', textAlign: 'center' },
  off: { opacity: 0.5 },
});

import type { ReactElement } from 'react';
import {
  ActivityIndicator,
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import HighlightTouchable from '../buttons/HighlightTouchable';

interface Props {
  leftIcon?: ImageSourcePropType;
  title?: string | ReactElement;
  /** Usually an amount. */
  subtitle?: string;
  locked?: boolean;
  /** What a tap started is under way: a small ring turns in the arrow's place. */
  busy?: boolean;
  /** Keeps the arrow's place empty. */
  hideRightIcon?: boolean;
  /** For a row that opens: whether it is open. */
  expanded?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  leftIconStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}

/** A card row that leads somewhere: a kind of fee, a shop, a contract. */
export default function FeeRow(props: Props) {
  const { title, subtitle, locked = false, busy = false, hideRightIcon = false, onPress } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  return (
    <HighlightTouchable
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={busy || typeof onPress !== 'function'}
      aria-expanded={props.expanded}
      style={[plate(colors), styles.row, props.style]}
      onPress={onPress && (() => onPress())}
    >
      {props.leftIcon ? (
        <Image source={props.leftIcon} resizeMode="contain" style={[styles.icon, props.leftIconStyle]} />
      ) : null}
      <View style={styles.texts}>
        <Text style={[Styles.Text.primary(themeName), props.titleStyle]}>{title}</Text>
        {typeof subtitle === 'string' && subtitle ? (
          <Text style={[Styles.Text.title(themeName), props.subtitleStyle]}>{subtitle}</Text>
        ) : null}
      </View>
      {locked && (
        <Image
          source={icons.icLock}
          resizeMode="contain"
          style={[styles.mark, styles.lock, { tintColor: colors.primary }]}
        />
      )}
      {busy ? (
        <ActivityIndicator size="small" color={colors.primary} style={styles.mark} />
      ) : hideRightIcon ? (
        <View style={styles.mark} />
      ) : (
        <Image
          source={icons.icArrowRight}
          resizeMode="contain"
          style={[styles.mark, { tintColor: colors.secondary1 }]}
        />
      )}
    </HighlightTouchable>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  icon: { width: 24, height: 24, marginRight: 12 },
  texts: { flex: 1, height: '100%', alignItems: 'flex-start', justifyContent: 'space-evenly' },
  mark: { width: 22, height: 22 },
  lock: { marginRight: 8 },
});

import { useState, type ReactElement } from 'react';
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
import CachedImage from '@/platform/cachedImage';
import type { ImageAddress } from '@/platform/cachedImage/types';
import { device } from '@/platform/device';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import PlateButton from '../buttons/PlateButton';
import Radio from '../fields/Radio';

interface Props {
  title?: string | ReactElement;
  subtitle?: string;
  /** The method's logo. */
  leftIcon?: ImageAddress;
  /** A badge after the title. */
  rightIcon?: ImageSourcePropType;
  /** A strip of logos under the texts. */
  bottomIcon?: ImageSourcePropType;
  checked?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}

/** One way to pay, or one way to get the goods. */
export default function PaymentMethodRow(props: Props) {
  const { title, subtitle, leftIcon, rightIcon, bottomIcon, checked = false, disabled = false } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const [pressed, setPressed] = useState(false);
  return (
    <PlateButton
      accessibilityRole="radio"
      aria-checked={checked}
      activeOpacity={1}
      disabled={disabled}
      style={[
        styles.row,
        plate(colors, { chosen: checked }),
        pressed && { backgroundColor: colors.backgroundPrimary },
        device.os === 'android' && styles.clipped,
        // What was chosen stays readable, also when nothing else can be chosen any more.
        disabled && !checked && styles.off,
        props.style,
      ]}
      onPress={() => props.onPress?.()}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
    >
      <CachedImage source={leftIcon} contentFit="contain" style={styles.logo} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={[Styles.Text.title(themeName), styles.title, props.titleStyle]}>{title}</Text>
          {rightIcon ? <Image source={rightIcon} resizeMode="contain" style={styles.badge} /> : null}
        </View>
        {typeof subtitle === 'string' && subtitle ? (
          <Text style={[Styles.Text.secondary(themeName), props.subtitleStyle]}>{subtitle}</Text>
        ) : null}
        {bottomIcon ? <Image source={bottomIcon} resizeMode="contain" style={styles.strip} /> : null}
      </View>
      <Radio checked={checked} />
    </PlateButton>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16, borderRadius: 12 },
  clipped: { overflow: 'hidden' },
  off: { opacity: 0.5 },
  logo: { width: 32, height: 32, marginRight: 12 },
  texts: { flex: 1, alignItems: 'flex-start', justifyContent: 'space-evenly', gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  badge: { width: 40, height: 40 },
  strip: { width: 200, height: 30 },
});

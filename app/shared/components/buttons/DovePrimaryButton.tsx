import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentType, ReactNode, Ref } from 'react';
import {
  ActivityIndicator,
  Animated,
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type DimensionValue,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { signRoom } from '@/platform/signRoom';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { usePressDepth } from './usePressDepth';

export interface DovePrimaryButtonProps {
  onPress?: () => void;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Two lines at the most, below the button. */
  subtitle?: string;
  subtitleStyle?: StyleProp<TextStyle>;
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  /** How far the face rests above its base. */
  delta?: number;
  /** Replaces the gradient. */
  bgColor?: string;
  gradient?: unknown;
  borderColor?: string;
  shadowColor?: string;
  disabled?: boolean;
  /** What it started is under way: it keeps its look, turns a small ring and takes no tap. */
  busy?: boolean;
  textColorDisabled?: string;
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  /** Artwork over the whole face. */
  banner?: ImageSourcePropType;
  hideBanner?: boolean;
  showInsetShadow?: boolean;
  insetShadowStyle?: StyleProp<ViewStyle>;
  layer1?: ComponentType;
  layer1Style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Makes it a switch in this position. */
  checked?: boolean;
  accessibilityLabel?: string;
  _ref?: Ref<View>;
}

/** The button of the gamified presentation: a lit face on a darker base that it sinks onto while pressed. */
export default function DovePrimaryButton(props: DovePrimaryButtonProps) {
  const { onPress, title, subtitle, width = '100%', height = 44, borderRadius = 44, delta = 0 } = props;
  const { bgColor, borderColor, disabled = false, busy = false, layer1: Layer1 } = props;
  const { colors } = useAppTheme();
  // Its words say what comes next: white ones couldn't be read on the grey.
  const { textColorDisabled = colors.primaryDarkBg } = props;
  const themeName = useThemeName();
  const { offset, handlers } = usePressDepth(delta);

  // A busy one takes no press, and keeps the keys' place: browsers take that from one that is off.
  const inert = !busy && (disabled || typeof onPress !== 'function');
  const shape: ViewStyle = { width, height, borderRadius };
  const gradient = props.gradient ?? colors.primaryBtnGradient;
  const banner = props.hideBanner ? undefined : props.banner;
  const base = disabled ? Colors.dimgray : (props.shadowColor ?? colors.primaryShadow);
  const isLit = Array.isArray(gradient) && !bgColor && !disabled;
  const label: StyleProp<TextStyle> = [
    Styles.Text.titleS14(themeName),
    styles.title,
    { color: disabled ? textColorDisabled : Colors.white },
    // White on the gradient's light end is only read with a shade around it.
    isLit ? styles.edged : null,
    props.titleStyle,
  ];

  return (
    <TouchableOpacity
      ref={props._ref}
      accessibilityRole={props.checked === undefined ? 'button' : 'switch'}
      aria-checked={props.checked}
      accessibilityLabel={props.accessibilityLabel ?? title}
      aria-busy={busy}
      activeOpacity={1}
      disabled={inert}
      // As high as a finger needs it, however low it looks.
      hitSlop={Math.max(5, (44 - height) / 2)}
      style={[styles.touch, busy && styles.busy, props.style, { width, overflow: 'visible' }]}
      onPress={busy ? undefined : () => onPress?.()}
      onPressIn={busy ? undefined : handlers.onPressIn}
      onPressOut={handlers.onPressOut}
    >
      <Animated.View
        style={[
          styles.face,
          shape,
          { backgroundColor: disabled ? Colors.lightgrey : bgColor },
          borderColor ? { borderWidth: 1, borderColor } : null,
          props.icon ? styles.withIcon : null,
          props.layer1Style,
          { transform: [{ translateY: offset }] },
        ]}
      >
        {isLit && (
          <LinearGradient
            colors={[gradient[0] as string, gradient[1] as string]}
            style={[StyleSheet.absoluteFill, { borderRadius }]}
          />
        )}
        {props.showInsetShadow !== false && (
          <View style={[styles.light, { borderRadius }, props.insetShadowStyle]} />
        )}
        {banner && <Image source={banner} resizeMode="contain" style={[styles.banner, { width, height }]} />}
        {props.icon && (
          <Image source={props.icon} resizeMode="contain" style={[styles.icon, props.iconStyle]} />
        )}
        {title ? <Text style={label}>{title}</Text> : null}
        {Layer1 && <Layer1 />}
        {props.children}
        {busy && (
          <ActivityIndicator size="small" color={StyleSheet.flatten(label).color} style={styles.ring} />
        )}
      </Animated.View>
      {/* Below a face that rests flush it would only show as a dark rim. */}
      <View style={[shape, { backgroundColor: (isLit || disabled) && !delta ? 'transparent' : base }]} />
      {subtitle ? (
        <Text
          numberOfLines={2}
          style={signRoom([Styles.Text.primary(themeName), styles.subtitle, props.subtitleStyle])}
        >
          {subtitle}
        </Text>
      ) : null}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  touch: { alignItems: 'center', justifyContent: 'flex-start' },
  busy: { cursor: 'auto' },
  face: {
    position: 'absolute',
    top: 0,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  withIcon: { flexDirection: 'row' },
  // A soft light along the top and right edges.
  light: {
    position: 'absolute',
    inset: 0,
    boxShadow: 'inset -2px 3px 6px rgba(255,255,255,0.45)',
    pointerEvents: 'none',
  },
  banner: { position: 'absolute' },
  icon: { width: 32, height: 32 },
  title: { textAlign: 'center', paddingHorizontal: 12 },
  // Darker than the base: 4.5 : 1 on the gradient's middle.
  edged: { textShadowColor: '#8E1160', textShadowOffset: { width: 0, height: 0 }, textShadowRadius: 4 },
  // Also where two buttons share a short phone's line, it turns beside the words.
  ring: { position: 'absolute', right: 7 },
  subtitle: { marginTop: 12, textAlign: 'center' },
});

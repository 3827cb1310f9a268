import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ComponentType, type ReactNode } from 'react';
import {
  Animated,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type DimensionValue,
  type ImageRequireSource,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { face } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { usePressDepth } from './usePressDepth';

type Source = ImageRequireSource | { uri: string };

interface Props {
  banner?: Source;
  /** Shown while the banner loads. */
  defaultSource?: Source;
  width?: DimensionValue;
  /** Of a picture whose size isn't known yet, its width by its height: see `ErrorableImage`. */
  ratio?: number;
  /** How far the face rests above its base. */
  delta?: number;
  bgColor?: string;
  shadowColor?: string;
  borderRadius?: number;
  gradient?: string[];
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  bannerStyle?: StyleProp<ViewStyle>;
  layer1Style?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  layer1?: ComponentType;
  children?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  accessibilityLabel?: string;
}

/** A layered button whose face is a picture: it is as high as the picture at its width. */
export default function DoveBannerButton(props: Props) {
  const {
    banner,
    width = '100%',
    delta = 4,
    borderRadius = 44,
    gradient,
    title,
    layer1: Layer1,
    onPress,
  } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const { offset, handlers } = usePressDepth(delta);
  const [height, setHeight] = useState(0);
  // The picture's height follows from its width, which a share of the page has only once it is laid out.
  const [measured, setMeasured] = useState(0);
  const across = typeof width === 'number' ? width : measured;
  const inert = props.disabled || typeof onPress !== 'function';

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel ?? title}
      activeOpacity={1}
      disabled={inert}
      style={[styles.touch, props.style, { width }]}
      onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
      onPress={() => onPress?.()}
      {...handlers}
    >
      <Animated.View
        testID="layer1"
        style={[
          styles.face,
          { backgroundColor: props.bgColor ?? colors.bgrbutton, borderRadius },
          props.layer1Style,
          { width, height, transform: [{ translateY: offset }] },
        ]}
      >
        {Array.isArray(gradient) && height > 0 && (
          <LinearGradient colors={[gradient[0], gradient[1]]} style={StyleSheet.absoluteFill} />
        )}
        {across > 0 && (
          <ErrorableImage
            source={banner}
            defaultSource={props.defaultSource}
            width={across}
            ratio={props.ratio}
            style={props.bannerStyle}
            onHeightChange={setHeight}
          />
        )}
        {title ? (
          <Text style={[Styles.Text.primary(themeName), styles.title, props.titleStyle]}>{title}</Text>
        ) : null}
        {Layer1 && <Layer1 />}
        {props.children}
      </Animated.View>
      <View
        testID="layer2"
        style={{ width, height, borderRadius, backgroundColor: props.shadowColor ?? colors.primaryShadow }}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  touch: { alignItems: 'flex-start', overflow: 'visible' },
  face: {
    position: 'absolute',
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  title: { position: 'absolute', color: Colors.white, ...face('semiBold') },
});

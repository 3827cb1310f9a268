/*
 * Draws a button as two plates of equal size, the upper one shifted by a few points.
 * `usePressDepth` supplies the shift, the press progress and the touch handlers; the handlers go
 * on the outer touchable, and the animated values move and fade the upper plate. The outer box is
 * larger than a plate by the shift, so both positions lie inside it.
 */
import {
  Animated,
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { usePressDepth } from '@/shared/components/buttons/usePressDepth';

interface Props {
  /**
   * Size of one plate, not of the whole button, which is larger by the shift.
   */
  width: number;
  height: number;
  /**
   * Distance between the plates at rest, in both directions.
   */
  delta?: number;
  /** The face rests above and left of its plate instead of below and right. */
  reverse?: boolean;
  bgColor?: string;
  borderColor?: string;
  icon?: ImageSourcePropType;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** Two plates, one over the other: the upper one slides onto the lower one while pressed. */
export default function DoveLayerButton(props: Props) {
  const { width, height, delta = 6, reverse = false, icon, title, onPress } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  // `from` gives the side the face rests on: 1 for below and right, -1 for above and left.
  const { offset, progress, handlers } = usePressDepth(delta, { tick: false, from: reverse ? -1 : 1 });
  // The outer box grows by the distance whatever its sign. With a width of 100, a height of 40 and
  // a delta of 6 it is 106 by 46.
  const lift = Math.abs(delta);
  // Shared by both plates, so the face covers the lower one exactly once the shift is gone.
  const plate: ViewStyle = {
    width,
    height,
    backgroundColor: props.bgColor ?? colors.background,
    borderColor: props.borderColor ?? colors.primary,
  };
  // Puts the lower plate in the corner opposite the face: top left normally, bottom right when
  // reversed. The absolute face has no insets, so it starts from the same corner.
  const align = reverse ? 'flex-end' : 'flex-start';
  // The face goes from opaque to the app's usual pressed opacity as progress runs from 0 to 1.
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [1, Const.defaultActiveOpacity] });
  // `activeOpacity` is 1 because the fade belongs to the face alone, and the touchable would
  // otherwise dim both plates. The size comes after `props.style`, so a width or height passed
  // there has no effect. Without an `onPress` function the button is disabled.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      activeOpacity={1}
      disabled={typeof onPress !== 'function'}
      style={[
        styles.touch,
        { alignItems: align, justifyContent: align },
        props.style,
        { width: width + lift, height: height + lift },
      ]}
      onPress={() => onPress?.()}
      {...handlers}
    >
      <View testID="layer2" style={[styles.plate, plate]} />
      <Animated.View
        testID="layer1"
        style={[
          styles.plate,
          styles.face,
          plate,
          { opacity, transform: [{ translateX: offset }, { translateY: offset }] },
        ]}
      >
        {icon && <Image source={icon} resizeMode="contain" style={{ width: width / 2, height: width / 2 }} />}
        {title ? (
          <Text style={[Styles.Text.title(themeName), styles.title, props.titleStyle]}>{title}</Text>
        ) : null}
      </Animated.View>
    </TouchableOpacity>
  );
}

/**
 * The face is absolute so that it overlaps the lower plate and doesn't get stacked below it.
 */
const styles = StyleSheet.create({
  touch: { overflow: 'visible' },
  plate: { borderWidth: 2, borderRadius: 20 },
  face: { position: 'absolute', zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { textAlign: 'center' },
});

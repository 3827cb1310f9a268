/*
 * Raises a bubble from behind its content and lowers it again as show changes. The animated value
 * drives opacity and height together, while gone decides whether the bubble is mounted, so that it
 * can finish sinking before it is removed. The content is measured once in the normal flow, then
 * placed absolutely at that spot, and an empty view of the same size holds its room.
 */
import { useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type LayoutRectangle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  show: boolean;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  width: number;
  height: number;
  /** Between the content and the raised bubble. */
  distance?: number;
  tooltipImage?: ImageSourcePropType;
  onTooltipPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Content with a speech bubble that rises from behind it. */
export default function DoveTooltip(props: Props) {
  const { show, title, width, height, distance = 10, onTooltipPress } = props;
  const { images } = useAppTheme();
  const themeName = useThemeName();
  // Undefined until the first layout; in that first pass the wrapper still lies in the flow, which
  // is what gives the true position.
  const [frame, setFrame] = useState<LayoutRectangle>();
  // A tooltip that is shown from the start stands raised at once, without a rise.
  const [raised] = useState(() => new Animated.Value(show ? 1 : 0));
  const [gone, setGone] = useState(!show);
  // Set during render, so React renders again before it commits and the bubble is there when the
  // effect starts the rise.
  if (show && gone) setGone(false);

  useEffect(() => {
    const run = Animated.timing(raised, {
      toValue: show ? 1 : 0,
      duration: 300,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: nativeDriver,
    });
    // A bubble called back while it sinks has its run stopped: finished is then false, and the old
    // callback does not unmount it.
    run.start(({ finished }) => finished && setGone(!show));
    return () => run.stop();
  }, [raised, show]);

  return (
    <>
      {frame && <View style={{ width: frame.width, height: frame.height }} />}
      <View
        style={[
          styles.wrapper,
          // Out of the flow, so that the bubble lies over what follows.
          frame && { position: 'absolute', left: frame.x, top: frame.y, width: frame.width },
        ]}
        onLayout={({ nativeEvent: { layout } }) => setFrame((known) => known ?? layout)}
      >
        {!gone && (
          <Animated.View
            style={[
              styles.bubble,
              {
                width,
                height,
                opacity: raised,
                transform: [{ translateY: Animated.multiply(raised, -(height + distance)) }],
              },
              props.style,
            ]}
          >
            <TouchableOpacity
              accessibilityRole={onTooltipPress ? 'button' : undefined}
              disabled={typeof onTooltipPress !== 'function'}
              style={styles.fill}
              onPress={() => onTooltipPress?.()}
            >
              <Image
                source={props.tooltipImage ?? images.img_tooltip}
                resizeMode="contain"
                style={{ width, height }}
              />
              <View style={styles.title}>
                <Text style={[Styles.Text.titleS14(themeName), styles.text, props.titleStyle]}>{title}</Text>
              </View>
            </TouchableOpacity>
          </Animated.View>
        )}
        {props.children}
      </View>
    </>
  );
}

/**
 * The bubble starts at the top of the content, behind it by its negative zIndex. With a height of
 * 60 and the default distance it rises by 70, which leaves 10 between its lower edge and the
 * content.
 */
const styles = StyleSheet.create({
  wrapper: { alignItems: 'center', zIndex: 1 },
  bubble: { position: 'absolute', top: 0, zIndex: -1 },
  fill: { flex: 1 },
  title: { position: 'absolute', top: 8, left: 0, right: 0, alignItems: 'center' },
  text: { lineHeight: 20, textAlign: 'center' },
});

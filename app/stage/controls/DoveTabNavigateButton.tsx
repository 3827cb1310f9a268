/*
 * Builds a button from two layers of the same shape: a face with icon and label, and a plain
 * shadow beneath. The press hook supplies an offset that moves the face alone, so the gap between
 * the layers changes with a press. The face is measured at its label, and that size is given to
 * the shadow, which has no text of its own to take it from.
 */
import { useState } from 'react';
import {
  Animated,
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { usePressDepth } from '@/shared/components/buttons/usePressDepth';

interface Props {
  icon: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  bgColor?: string;
  shadowColor?: string;
  delta?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** A round icon with its label in a pill, both raised above a shadow of the same outline. */
export default function DoveTabNavigateButton(props: Props) {
  const { icon, title, onPress, delta = 4 } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  // The handlers tell the hook about the press and the offset comes back from it; the two belong
  // to the same button and must be used together.
  const { offset, handlers } = usePressDepth(delta, { tick: false });
  // Zero until the first layout, so the lower pill has no extent at first. A new title is measured
  // again and the shadow follows.
  const [label, setLabel] = useState({ width: 0, height: 0 });
  // Disc and pill share one colour object in each layer, which makes the two parts read as a
  // single outline.
  const face = { backgroundColor: props.bgColor ?? colors.bgrbutton };
  const shadow = { backgroundColor: props.shadowColor ?? colors.primaryShadow };
  return (
    <TouchableOpacity
      accessibilityRole="tab"
      accessibilityLabel={title}
      activeOpacity={1}
      hitSlop={5}
      disabled={props.disabled || typeof onPress !== 'function'}
      style={props.style}
      onPress={() => onPress?.()}
      {...handlers}
    >
      <Animated.View
        testID="layer1"
        style={[styles.column, styles.face, { transform: [{ translateY: offset }] }]}
      >
        <View style={[styles.disc, face]}>
          <Image source={icon} resizeMode="contain" style={[styles.icon, props.iconStyle]} />
        </View>
        <View
          style={[styles.pill, face]}
          onLayout={({ nativeEvent: { layout } }) => setLabel({ width: layout.width, height: layout.height })}
        >
          <Text style={[Styles.Text.primaryS12(themeName), styles.title, props.titleStyle]}>{title}</Text>
        </View>
      </Animated.View>
      <View testID="layer2" style={styles.column}>
        <View style={[styles.disc, shadow]} />
        <View style={[styles.pill, shadow, label]} />
      </View>
    </TouchableOpacity>
  );
}

/**
 * The face is absolute and adds no size, so the shadow layer gives the button its height. The pill
 * overlaps the disc by 4: with a label 20 high that makes 48 - 4 + 20 = 64. The zIndex keeps the
 * face on top although it comes first in the tree.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  face: { position: 'absolute', zIndex: 1, left: 0, right: 0 },
  disc: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 36, height: 36 },
  pill: { borderRadius: 20, marginTop: -4, alignItems: 'center', justifyContent: 'center' },
  title: { color: Colors.white, paddingHorizontal: 8 },
});

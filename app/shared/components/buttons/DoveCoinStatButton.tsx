import { useState } from 'react';
import {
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
import { figureSize, figureWidth } from '@/utils/figureSize';

interface Props {
  /** The balance as the caller formatted it. */
  title?: string;
  styleTextTitle?: StyleProp<TextStyle>;
  iconLeft?: ImageSourcePropType;
  imageLeftStyle?: StyleProp<ImageStyle>;
  iconRight?: ImageSourcePropType;
  imageRightStyle?: StyleProp<ImageStyle>;
  hideIconRight?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  accessibilityLabel?: string;
}

/** What an icon takes at its end. */
const LEFT = 26;
const RIGHT = 29;
const SIZE = 14;

/** Figures that would run under an icon stand beside it, smaller where there is no room. */
function fit(title: string, width: number, left: number, right: number): TextStyle | null {
  if (!width || figureWidth(title, SIZE) <= width - 2 * Math.max(left, right)) return null;
  return {
    marginLeft: left,
    marginRight: right,
    fontSize: figureSize(title, width - left - right, SIZE),
  };
}

/** A balance between its currency's icon and a plus. */
export default function DoveCoinStatButton(props: Props) {
  const { title, iconLeft, onPress } = props;
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  const iconRight = props.hideIconRight ? undefined : (props.iconRight ?? icons.icDoveAddCircle);
  const [width, setWidth] = useState(0);
  const disc = StyleSheet.flatten(props.imageRightStyle)?.tintColor;
  return (
    <TouchableOpacity
      hitSlop={7}
      accessibilityRole={onPress ? 'button' : undefined}
      accessibilityLabel={props.accessibilityLabel}
      disabled={typeof onPress !== 'function'}
      style={[styles.row, props.style]}
      onPress={() => onPress?.()}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {iconLeft && (
        <Image source={iconLeft} resizeMode="contain" style={[styles.left, props.imageLeftStyle]} />
      )}
      <Text
        numberOfLines={1}
        style={[
          Styles.Text.titleS14(themeName),
          styles.title,
          fit(title ?? '', width, iconLeft ? LEFT : 8, iconRight ? RIGHT : 8),
          props.styleTextTitle,
        ]}
      >
        {title}
      </Text>
      {iconRight ? (
        <Image
          source={iconRight}
          resizeMode="contain"
          style={[styles.right, { backgroundColor: disc }, props.imageRightStyle, styles.white]}
        />
      ) : (
        <View />
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  left: { position: 'absolute', left: 0, width: 20, height: 20, alignSelf: 'center' },
  title: { flex: 1, textAlign: 'center' },
  right: { position: 'absolute', right: 8, width: 20, height: 20, borderRadius: 10 },
  white: { tintColor: Colors.white },
});

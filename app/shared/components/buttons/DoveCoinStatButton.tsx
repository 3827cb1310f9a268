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

/** A balance between its currency's icon and a plus. */
export default function DoveCoinStatButton(props: Props) {
  const { title, iconLeft, onPress } = props;
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  const iconRight = props.hideIconRight ? undefined : (props.iconRight ?? icons.icDoveAddCircle);
  const disc = StyleSheet.flatten(props.imageRightStyle)?.tintColor;
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'button' : undefined}
      accessibilityLabel={props.accessibilityLabel}
      disabled={typeof onPress !== 'function'}
      style={[styles.row, props.style]}
      onPress={() => onPress?.()}
    >
      {iconLeft && (
        <Image source={iconLeft} resizeMode="contain" style={[styles.left, props.imageLeftStyle]} />
      )}
      <Text numberOfLines={1} style={[Styles.Text.titleS14(themeName), styles.title, props.styleTextTitle]}>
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

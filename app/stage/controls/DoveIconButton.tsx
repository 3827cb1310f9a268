/*
 * Shows an icon with an optional title below it and an optional count at its upper right corner.
 * The whole column is one button, so the title and the count take the press as well.
 */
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
  source: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  /**
   * Also the accessibility label, so a button without a title has none.
   */
  title?: string;
  styleTextTitle?: StyleProp<TextStyle>;
  /** A count; none for 0 and the empty text. */
  badge?: string | number;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

export default function DoveIconButton(props: Props) {
  const { source, title, badge, onPress } = props;
  const { primary } = useAppTheme().colors;
  const themeName = useThemeName();
  // The inner view wraps just the icon, which ties the badge to the icon's corner even when the
  // title is wider. The ternary matters for a badge of 0: with `&&` the bare 0 would land outside
  // a `Text`, which React Native rejects. The text "0" is truthy and does show.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      style={[styles.column, props.style]}
      onPress={() => onPress?.()}
    >
      <View>
        <Image source={source} resizeMode="contain" style={[styles.icon, props.imageStyle]} />
        {badge ? (
          <View style={[styles.badge, { backgroundColor: primary }]}>
            <Text style={[Styles.Text.primaryS12(themeName), styles.count]}>{badge}</Text>
          </View>
        ) : null}
      </View>
      {title ? (
        <Text style={[Styles.Text.primary(themeName), styles.title, props.styleTextTitle]}>{title}</Text>
      ) : null}
    </TouchableOpacity>
  );
}

/**
 * `minWidth` keeps a single digit from making a sliver, and longer counts widen the badge by their
 * text plus 4 on each side.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  icon: { width: 32, height: 32 },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    zIndex: 1,
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 12,
    alignItems: 'center',
  },
  count: { fontSize: 10, color: Colors.white },
  title: { textAlign: 'center' },
});

/*
 * Puts a title between two optional icons in a row that passes on the press.
 */
import {
  StyleSheet,
  Text,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { Row, RowIcon } from '@/shared/components/rows/Row';

interface Props {
  /**
   * Handed to `RowIcon` even when undefined, as is `iconRight`; there is no check for a missing
   * icon here.
   */
  iconLeft?: ImageSourcePropType;
  title?: string;
  iconRight?: ImageSourcePropType;
  styleTitle?: StyleProp<TextStyle>;
  styleIconLeft?: StyleProp<ImageStyle>;
  styleIconRight?: StyleProp<ImageStyle>;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A text between two icons, each of which may be missing. */
export default function DoveCellIconText(props: Props) {
  const themeName = useThemeName();
  // In each array the caller's style comes last, so it can replace the margins and the text style.
  return (
    <Row onPress={props.onPress} style={props.style}>
      <RowIcon source={props.iconLeft} style={[styles.left, props.styleIconLeft]} />
      <Text style={[Styles.Text.title(themeName), styles.title, props.styleTitle]}>{props.title}</Text>
      <RowIcon source={props.iconRight} style={[styles.right, props.styleIconRight]} />
    </Row>
  );
}

/**
 * The gaps of 5 belong to the icons and not to the text. The title may shrink, so a long one gives
 * way to the icons.
 */
const styles = StyleSheet.create({
  left: { marginRight: 5 },
  title: { flexShrink: 1 },
  right: { marginLeft: 5 },
});

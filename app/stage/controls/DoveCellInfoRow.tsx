/*
 * Shows an icon, a title over a subtitle, and an optional text at the right end, all in one
 * pressable row. The texts in the middle take the spare width, which is what moves the last text
 * to the end.
 */
import {
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { hasText, Row, RowIcon } from '@/shared/components/rows/Row';

interface Props {
  leftIcon?: ImageSourcePropType;
  title?: string;
  subTitle?: string;
  /**
   * May be a number, so `hasText` decides whether it is shown; a plain truthiness test would drop
   * 0.
   */
  rightText?: string | number;
  styleTitle?: StyleProp<TextStyle>;
  styleSubTitle?: StyleProp<TextStyle>;
  styleTextRight?: StyleProp<TextStyle>;
  styleIconLeft?: StyleProp<ImageStyle>;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An icon, two lines and a short text at the end. */
export default function DoveCellInfoRow(props: Props) {
  const { title, subTitle, rightText } = props;
  const { border } = useAppTheme().colors;
  const themeName = useThemeName();
  // The theme's border colour serves as the row's fill here, and `props.style` can override it.
  // Title and subtitle are rendered even when undefined, as empty texts.
  return (
    <Row onPress={props.onPress} style={[styles.row, { backgroundColor: border }, props.style]}>
      <RowIcon source={props.leftIcon} style={[styles.left, props.styleIconLeft]} />
      <View style={styles.texts}>
        <Text style={[Styles.Text.title(themeName), props.styleTitle]}>{title}</Text>
        <Text style={[Styles.Text.secondaryS14(themeName), props.styleSubTitle]}>{subTitle}</Text>
      </View>
      {hasText(rightText) ? (
        <Text style={[Styles.Text.title(themeName), styles.right, props.styleTextRight]}>{rightText}</Text>
      ) : null}
    </Row>
  );
}

/**
 * `flex: 1` on the texts also makes long lines wrap inside the middle column.
 */
const styles = StyleSheet.create({
  row: { justifyContent: 'space-between', padding: 10 },
  left: { marginRight: 10 },
  texts: { flex: 1 },
  right: { marginLeft: 10 },
});

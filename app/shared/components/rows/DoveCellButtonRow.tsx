import {
  StyleSheet,
  Text,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { Row, RowIcon } from './Row';

interface Props {
  iconLeft?: ImageSourcePropType;
  title?: string;
  /** The arrow when absent; null for none. */
  iconRight?: ImageSourcePropType | null;
  styleTitle?: StyleProp<TextStyle>;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A menu entry. */
export default function DoveCellButtonRow(props: Props) {
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  const iconRight = props.iconRight === undefined ? icons.icDoveRightArrow : props.iconRight;
  return (
    <Row onPress={props.onPress} style={[styles.row, props.style]}>
      <RowIcon source={props.iconLeft} style={styles.left} />
      <Text style={[Styles.Text.primary(themeName), styles.title, props.styleTitle]}>{props.title}</Text>
      <RowIcon source={iconRight} style={styles.right} />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 10, paddingVertical: 20 },
  left: { marginRight: 10 },
  title: { flex: 1, marginRight: 12 },
  right: { width: 24, height: 24 },
});

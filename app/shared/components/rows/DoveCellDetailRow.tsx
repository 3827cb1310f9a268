import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { hasText, Row } from './Row';

interface Props {
  title?: string;
  textLeft?: string;
  textRight?: string | number;
  /** The caller's own inset: the row adds none at its sides. */
  pad?: boolean;
  styleTextLeft?: StyleProp<TextStyle>;
  styleTextRight?: StyleProp<TextStyle>;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A label and its value. */
export default function DoveCellDetailRow(props: Props) {
  const { title, textLeft, textRight, pad = false } = props;
  const themeName = useThemeName();
  return (
    <Row onPress={props.onPress} style={[styles.row, !pad && styles.inset, props.style]}>
      <View style={styles.left}>
        {title ? <Text style={[Styles.Text.title(themeName), props.styleTextLeft]}>{title}</Text> : null}
        {textLeft ? (
          <Text style={[Styles.Text.secondaryS14(themeName), props.styleTextLeft]}>{textLeft}</Text>
        ) : null}
      </View>
      {hasText(textRight) ? (
        <Text style={[Styles.Text.title(themeName), styles.right, props.styleTextRight]}>{textRight}</Text>
      ) : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'space-between', paddingVertical: 10 },
  inset: { paddingHorizontal: 10 },
  left: { marginRight: 10 },
  // An e-mail address is one long word: it takes a second line.
  right: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
});

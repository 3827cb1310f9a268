import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { signRoom } from '@/platform/signRoom';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { Row } from './Row';

interface Props {
  leftIcon?: ImageSourcePropType;
  leftTitle?: string;
  leftSubtitle?: string;
  /** The amount, as it is to be read. */
  rightTitle?: string;
  rightSubtitle?: string;
  /** A disc behind the icon, for a row that stands alone. It takes no room. */
  ground?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  leftIconStyle?: StyleProp<ImageStyle>;
  leftTitleStyle?: StyleProp<TextStyle>;
  leftSubtitleStyle?: StyleProp<TextStyle>;
  rightTitleStyle?: StyleProp<TextStyle>;
  rightSubtitleStyle?: StyleProp<TextStyle>;
}

const filled = (text: unknown) => typeof text === 'string' && text !== '';

/** One charge or payment: what and when on the left, how much on the right. */
export default function FeeDetailRow(props: Props) {
  const { leftTitle, leftSubtitle, rightTitle, rightSubtitle } = props;
  const themeName = useThemeName();
  const note = Styles.Text.secondary(themeName);
  // Below an amount alone the second line may run on.
  const isAlone = !filled(rightSubtitle);
  const amount = (
    <Text
      numberOfLines={1}
      style={signRoom([Styles.Text.title(themeName), styles.line, props.rightTitleStyle])}
    >
      {rightTitle}
    </Text>
  );
  return (
    <Row onPress={props.onPress} style={[styles.row, props.style]}>
      <View style={styles.icon}>
        {props.ground ? <View style={[styles.ground, { backgroundColor: props.ground }]} /> : null}
        {props.leftIcon ? (
          <Image source={props.leftIcon} resizeMode="contain" style={[styles.icon, props.leftIconStyle]} />
        ) : null}
      </View>
      <View style={[styles.texts, styles.left]}>
        <View style={styles.first}>
          <Text
            numberOfLines={1}
            style={signRoom([Styles.Text.primary(themeName), styles.line, styles.fill, props.leftTitleStyle])}
          >
            {leftTitle}
          </Text>
          {isAlone && amount}
        </View>
        {filled(leftSubtitle) && (
          <Text
            numberOfLines={1}
            style={signRoom([note, styles.line, styles.second, props.leftSubtitleStyle])}
          >
            {leftSubtitle}
          </Text>
        )}
      </View>
      {!isAlone && (
        <View style={[styles.texts, styles.right]}>
          {amount}
          <Text
            numberOfLines={1}
            style={signRoom([note, styles.line, styles.second, props.rightSubtitleStyle])}
          >
            {rightSubtitle}
          </Text>
        </View>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', height: 60 },
  icon: { width: 24, height: 24 },
  ground: { position: 'absolute', inset: -7, borderRadius: 12 },
  texts: { height: '100%', paddingVertical: 6, justifyContent: 'space-between' },
  first: { flexDirection: 'row', gap: 6 },
  fill: { flex: 1 },
  left: { flex: 1, marginLeft: 16 },
  right: { marginLeft: 6, alignItems: 'flex-end' },
  line: { lineHeight: 20 },
  second: { marginTop: 4 },
});

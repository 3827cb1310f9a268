/*
 * Shows one ranked entry as a card: the place in a bubble, then the avatar with name and subtitle,
 * then the points in a pill. Values are drawn as given; neither the place nor the points are
 * computed here. The colours are fixed in the styles, so the card looks the same in every theme
 * unless the caller's styles change it.
 */
import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { Row, RowIcon } from '@/shared/components/rows/Row';

interface Props {
  /** The place; no bubble for 0. */
  number?: number;
  /**
   * The default avatar stands in when this is null or undefined.
   */
  source?: ImageSourcePropType;
  title: string;
  subtitle?: string;
  numPoint: string | number;
  styleTextTitle?: StyleProp<TextStyle>;
  styleTextSubTitle?: StyleProp<TextStyle>;
  /**
   * Applies to both the place and the points, so a colour or size set here changes the two
   * together.
   */
  styleTextNumber?: StyleProp<TextStyle>;
  /**
   * Placed before `styles.points`, unlike the other style props. It can add a margin, but a
   * background or padding given here loses to the pill's own.
   */
  styleButtonRight?: StyleProp<ViewStyle>;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One place of a ranking. */
export default function DoveCellRankRow(props: Props) {
  const { number, title, subtitle, numPoint, styleTextNumber } = props;
  const { images, icons } = useAppTheme();
  const themeName = useThemeName();
  const { shadow } = Styles.Layout;
  // The place uses a ternary and not `&&`, because `0 && …` yields 0, and React Native fails on a
  // bare number outside a `Text`. The same form leaves out an empty subtitle.
  return (
    <Row onPress={props.onPress} style={[shadow, styles.card, props.style]}>
      {number ? (
        <View style={[styles.place, shadow]}>
          <Text style={[Styles.Text.title(themeName), styles.number, styleTextNumber]}>{number}</Text>
        </View>
      ) : null}
      <View style={styles.middle}>
        <Image source={props.source ?? images.imgDefaultAvatar} style={styles.avatar} />
        <View style={styles.texts}>
          <Text style={[Styles.Text.title(themeName), styles.title, props.styleTextTitle]}>{title}</Text>
          {subtitle ? (
            <Text style={[Styles.Text.primaryH20(themeName), styles.dark, props.styleTextSubTitle]}>
              {subtitle}
            </Text>
          ) : null}
        </View>
      </View>
      <View style={[props.styleButtonRight, styles.points]}>
        <Text style={[Styles.Text.title(themeName), styles.dark, styleTextNumber]}>{numPoint}</Text>
        <RowIcon source={icons.icPoint} style={styles.icon} />
      </View>
    </Row>
  );
}

/**
 * A radius of 25 on a side of 50 makes the bubble and the avatar full circles. `middle` takes the
 * spare width and its texts may shrink, so a long name doesn't push the points out.
 */
const styles = StyleSheet.create({
  card: { padding: 10, justifyContent: 'space-between', backgroundColor: '#fff', borderRadius: 10 },
  place: {
    width: 50,
    height: 50,
    borderRadius: 25,
    marginRight: 2,
    backgroundColor: '#ccc',
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { color: '#fff', fontSize: 20 },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 50, height: 50, borderRadius: 25, marginRight: 5 },
  texts: { flexShrink: 1 },
  title: { color: '#000', fontSize: 18 },
  dark: { color: '#000' },
  points: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 2,
    borderColor: 'red',
    backgroundColor: '#ccc',
    borderRadius: 50,
    paddingHorizontal: 10,
    paddingVertical: 8,
  },
  icon: { borderRadius: 25, marginLeft: 10 },
});

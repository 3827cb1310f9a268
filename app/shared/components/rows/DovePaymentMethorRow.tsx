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
import { face } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import Radio from '../fields/Radio';
import SwitchPill from '../fields/SwitchPill';
import { Row } from './Row';
import AppText from '../text/AppText';

interface Props {
  title?: string;
  subtitle?: string;
  iconLeft?: ImageSourcePropType;
  heightIconLeft?: number;
  widthIconLeft?: number;
  /** Counts for both icons. */
  imageLeftStyle?: StyleProp<ImageStyle>;
  iconRight?: ImageSourcePropType;
  /** Taken for older callers; nothing follows from it. */
  imageRightStyle?: StyleProp<ImageStyle>;
  /** Draws a switch in the position of `value`. */
  switchs?: boolean;
  value?: boolean;
  /** Draws a circle that `checked` fills. */
  right?: boolean;
  checked?: boolean;
  textRight?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  styleTextTitle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  styleTextRight?: StyleProp<TextStyle>;
}

/** The content of a layered button that works as a row: settings, ways to pay, numbers, friends. */
export default function DovePaymentMethorRow(props: Props) {
  const { title, subtitle, iconLeft, iconRight, textRight, widthIconLeft = 20, heightIconLeft = 20 } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  return (
    <Row
      onPress={props.onPress}
      aria-selected={props.right ? Boolean(props.checked) : undefined}
      style={[styles.row, props.style]}
    >
      <View style={styles.left}>
        {iconLeft ? (
          <Image
            source={iconLeft}
            resizeMode="contain"
            style={[styles.iconLeft, { width: widthIconLeft, height: heightIconLeft }, props.imageLeftStyle]}
          />
        ) : null}
        <View style={styles.texts}>
          <AppText even kind="titleS14" style={[styles.title, props.styleTextTitle]}>
            {title}
          </AppText>
          {subtitle ? (
            <Text style={[Styles.Text.secondary(themeName), props.subtitleStyle]}>{subtitle}</Text>
          ) : null}
        </View>
      </View>
      {props.switchs && <SwitchPill value={props.value} />}
      {iconRight ? (
        <Image source={iconRight} resizeMode="contain" style={[styles.iconRight, props.imageLeftStyle]} />
      ) : null}
      {props.right && <Radio checked={props.checked} />}
      {textRight ? (
        <Text
          style={[
            Styles.Text.title(themeName),
            styles.textRight,
            { color: colors.primary },
            props.styleTextRight,
          ]}
        >
          {textRight}
        </Text>
      ) : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'space-between', gap: 8 },
  left: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  iconLeft: { alignSelf: 'center', marginRight: 12 },
  texts: { flexShrink: 1 },
  title: { flexShrink: 1 },
  iconRight: { width: 25, height: 25, alignSelf: 'center' },
  textRight: face('medium'),
});

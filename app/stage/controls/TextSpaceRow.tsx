/*
 * Lays out a label and its value in a row, with an optional icon at either end. The row has one
 * handler, and the right icon may have its own; without it, the icon lets touches through to the
 * row. Both texts start from the same theme style, and the caller's styles come last, so they win
 * over the defaults.
 */
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { Row } from '@/shared/components/rows/Row';

interface Props {
  leftText?: string;
  leftIcon?: ImageSourcePropType;
  leftTextStyle?: StyleProp<TextStyle>;
  leftIconStyle?: StyleProp<ImageStyle>;
  /**
   * The value. With a right icon that has its own handler, the spoken label of that icon is
   * `leftText`, not this.
   */
  rightText?: string;
  rightIcon?: ImageSourcePropType;
  rightTextStyle?: StyleProp<TextStyle>;
  rightIconStyle?: StyleProp<ImageStyle>;
  onPress?: () => void;
  /** Without it a tap on the right icon is one on the row. */
  rightIconPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A label and its value. */
export default function TextSpaceRow(props: Props) {
  const { leftIcon, rightIcon, rightIconPress } = props;
  const { colors } = useAppTheme();
  // The hook is called inside the argument, but on every render, as hooks must be.
  const text = Styles.Text.primary(useThemeName());
  // Null when there is no picture, which also leaves out the touchable around it, so no empty
  // target stands at the row's end.
  const icon = rightIcon ? (
    <Image source={rightIcon} resizeMode="contain" style={[styles.icon, props.rightIconStyle]} />
  ) : null;
  return (
    <Row onPress={props.onPress} style={[plate(colors), styles.row, props.style]}>
      {leftIcon ? (
        <Image
          source={leftIcon}
          resizeMode="contain"
          style={[styles.icon, styles.left, props.leftIconStyle]}
        />
      ) : null}
      <Text style={[text, styles.label, props.leftTextStyle]}>{props.leftText}</Text>
      <Text style={[text, styles.value, props.rightTextStyle]}>{props.rightText}</Text>
      {icon && (
        <TouchableOpacity
          accessibilityRole={rightIconPress ? 'button' : undefined}
          accessibilityLabel={rightIconPress ? props.leftText : undefined}
          disabled={typeof rightIconPress !== 'function'}
          hitSlop={10}
          style={[styles.right, typeof rightIconPress !== 'function' && styles.passes]}
          onPress={() => rightIconPress?.()}
        >
          {icon}
        </TouchableOpacity>
      )}
    </Row>
  );
}

/**
 * The label grows but does not shrink, and it stops at half of the row; the value gives way and
 * wraps instead. `passes` is what lets a touch on an icon without a handler fall through, as
 * disabling the touchable alone would still have it catch the touch.
 */
const styles = StyleSheet.create({
  row: { width: '100%', paddingHorizontal: 12, paddingVertical: 16 },
  icon: { width: 22, height: 22 },
  left: { marginRight: 20 },
  label: { flexGrow: 1, flexShrink: 0, maxWidth: '50%' },
  value: { flexShrink: 1, marginLeft: 12, textAlign: 'right' },
  right: { marginLeft: 12 },
  passes: { pointerEvents: 'none' },
});

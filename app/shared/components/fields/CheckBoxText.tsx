import { isValidElement, type ReactElement, type ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { device } from '@/platform/device';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

/** A tick that nobody can take away is neither pink nor blue: those can be touched. */
const FIXED = { face: '#C9DCF2', tick: '#3D5F8F' };
const isIos = device.os === 'ios';

const wordsOf = (node: ReactNode): string => {
  if (Array.isArray(node)) return node.map(wordsOf).join('');
  if (isValidElement<{ children?: ReactNode }>(node)) return wordsOf(node.props.children);
  return typeof node === 'string' ? node : '';
};

interface Props {
  checked?: boolean;
  /** A dash instead of the tick: some of what the box stands for is chosen. */
  halfChecked?: boolean;
  /** An element may hold links. */
  text?: string | ReactElement;
  /** What it is called where its words stand elsewhere. */
  label?: string;
  /** Gets the opposite of `checked`. */
  onValueChange?: (checked: boolean) => void;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A tick box with its sentence. */
export default function CheckBoxText(props: Props) {
  const { checked = false, halfChecked, text, disabled = false } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const isFixed = disabled && (checked || halfChecked);
  const ink = isFixed ? FIXED.tick : colors.secondary1;
  const free = disabled ? styles.closed : { borderColor: colors.primary };
  const touch = {
    activeOpacity: Const.defaultActiveOpacity,
    disabled,
    onPress: () => props.onValueChange?.(!checked),
  };
  const tick = {
    ...touch,
    accessibilityRole: 'checkbox',
    accessibilityLabel: wordsOf(text) || props.label,
    'aria-checked': halfChecked ? 'mixed' : checked,
  } as const;
  const row = { hitSlop: 15, style: [styles.row, props.style] };
  const box = (
    <View style={[styles.box, isFixed ? styles.fixed : free]}>
      {halfChecked ? (
        <View style={[styles.dash, { backgroundColor: ink }]} />
      ) : checked ? (
        <Image source={icons.icTick} resizeMode="contain" style={[styles.tick, { tintColor: ink }]} />
      ) : null}
    </View>
  );
  const sentence = text ? (
    <Text style={[Styles.Text.secondary(themeName), styles.text, disabled && styles.off, props.textStyle]}>
      {text}
    </Text>
  ) : null;

  if (!isValidElement(text))
    return (
      <TouchableOpacity {...tick} {...row}>
        {box}
        {sentence}
      </TouchableOpacity>
    );
  // A screen reader takes a box as one thing, without the links in it: here they stand beside it.
  return (
    <TouchableOpacity accessible={false} {...touch} {...row}>
      <TouchableOpacity {...tick}>{box}</TouchableOpacity>
      {sentence}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'visible' },
  box: {
    width: 22,
    height: 22,
    borderRadius: 6,
    borderWidth: 1.2,
    alignItems: 'center',
    justifyContent: 'center',
    ...(isIos && { backgroundColor: 'white' }),
  },
  closed: { borderColor: FIXED.face, ...(isIos && { opacity: 0.5 }) },
  fixed: { borderColor: FIXED.face, backgroundColor: FIXED.face },
  tick: { width: 12, height: 12 },
  dash: { width: 12, height: 2, borderRadius: 1 },
  text: { flexShrink: 1, marginLeft: 9, lineHeight: 18 },
  off: { opacity: 0.5 },
});

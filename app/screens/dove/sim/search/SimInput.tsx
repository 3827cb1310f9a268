import { useEffect, useRef, useState } from 'react';
import {
  Pressable,
  StyleSheet,
  TextInput,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';

type Digit = string | null | undefined;

interface Props {
  /** Number of boxes. */
  length: number;
  /** Stands in an empty box. */
  placeholderCharacter: string;
  initialValues: Digit[];
  /** Gets one entry for each box, an empty one as undefined. */
  onValueChange: (values: Digit[]) => void;
  /** Empties all boxes as it turns true. */
  clearInput?: boolean;
  /** Room before each box. */
  margins?: number[];
  placeholderColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A row of boxes for one digit each. They change by keys only: what is pasted is left out. */
export default function SimInput(props: Props) {
  const { length, placeholderCharacter, initialValues, clearInput = false, margins } = props;
  const { colors } = useAppTheme();
  const [values, setValues] = useState(() =>
    Array.from({ length }, (_, i): Digit => initialValues[i] || undefined),
  );
  const [focused, setFocused] = useState<number | null>(null);
  const boxes = useRef<(TextInput | null)[]>([]);
  const last = useRef(0);
  /** Some keyboards of phone browsers name no key: then the text tells what was typed. */
  const known = useRef(false);

  const report = useEffectEvent((now: Digit[]) => props.onValueChange(now));
  useEffect(() => report(values), [values]);

  const wasCleared = useRef(clearInput);
  useEffect(() => {
    if (clearInput && !wasCleared.current) setValues(Array.from({ length }, () => undefined));
    wasCleared.current = clearInput;
  }, [clearInput, length]);

  const put = (i: number, digit: Digit) => setValues((now) => now.map((old, at) => (at === i ? digit : old)));

  const press = (i: number, key: string) => {
    if (key === 'Backspace') {
      if (values[i]) put(i, undefined);
      else if (i > 0) boxes.current[i - 1]?.focus();
    } else if (/^\d$/.test(key)) {
      put(i, key);
      if (i < length - 1) boxes.current[i + 1]?.focus();
      else boxes.current[i]?.blur();
    }
  };

  return (
    <Pressable
      accessible={false}
      style={[styles.row, props.style]}
      onPress={() => boxes.current[last.current]?.focus()}
    >
      {values.map((digit, i) => (
        <View
          key={i}
          style={[plate(colors, { chosen: focused === i }), styles.box, { marginLeft: margins?.[i] }]}
        >
          <TextInput
            ref={(box) => {
              boxes.current[i] = box;
            }}
            accessibilityLabel={`Ô thứ ${i + 4} của số`}
            keyboardType="number-pad"
            autoComplete="off"
            selectTextOnFocus
            value={digit ?? ''}
            placeholder={placeholderCharacter}
            placeholderTextColor={props.placeholderColor ?? colors.secondary1}
            selectionColor={colors.primary}
            style={[Styles.Text.titleS20(), styles.digit, props.textStyle]}
            onKeyPress={({ nativeEvent: { key } }) => {
              known.current = key === 'Backspace' || key.length === 1;
              if (known.current) press(i, key);
            }}
            onChangeText={(text) => {
              if (!known.current) press(i, text ? text.replace(digit ?? '', '') : 'Backspace');
              known.current = false;
            }}
            onFocus={() => {
              last.current = i;
              setFocused(i);
            }}
            onBlur={() => setFocused((now) => (now === i ? null : now))}
          />
        </View>
      ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5 },
  box: { flex: 1, maxWidth: 42, height: 42, borderRadius: 9 },
  digit: {
    flex: 1,
    minWidth: 0,
    width: '100%',
    padding: 0,
    textAlign: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});

import { useState, type RefObject } from 'react';
import {
  StyleSheet,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { device } from '@/platform/device';
import { Styles } from '@/theme/Styles';
import { noRing } from '@/theme/noRing';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

const WIDTH = 35.65;
const GAP = 12;

interface Props {
  inputRef: RefObject<TextInput | null>;
  length: number;
  code: string;
  focused: boolean;
  errorColor?: string | null;
  highlightColor: string;
  onChange: (code: string) => void;
  onFocusChange: (focused: boolean) => void;
  /** What a screen reader says of it. */
  label?: string;
  boxStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Boxes for a short code. One field lies over them all, so that the phone can fill in the code from the message. */
export default function PinBoxes(props: Props) {
  const { inputRef, length, code, focused, errorColor, highlightColor, onChange, onFocusChange } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const next = Math.min(code.length, length - 1);
  const end = code.length;
  // A click would leave the caret between the boxes, where the next key goes nowhere: it belongs behind the code.
  const [, putBack] = useState(0);
  const caret = { start: end, end };

  const change = (text: string) => {
    const digits = text.replace(/\D/g, '');
    // Typing on after the last box, as after a refusal, begins another code.
    const begins = code.length === length && digits.length > length && digits.startsWith(code);
    onChange((begins ? digits.slice(length) : digits).slice(0, length));
  };
  return (
    <View style={styles.row}>
      {Array.from({ length }, (_, i) => {
        const here = focused && i === next;
        return (
          <View
            key={i}
            style={[
              styles.box,
              { borderColor: errorColor ?? (here ? highlightColor : colors.secondary1) },
              props.boxStyle,
            ]}
          >
            <Text style={[Styles.Text.titleS18(themeName), props.textStyle]}>{code[i] ?? ''}</Text>
            {here && !code[i] && <View style={[styles.cursor, { backgroundColor: highlightColor }]} />}
          </View>
        );
      })}
      <TextInput
        ref={inputRef}
        accessibilityLabel={props.label ?? 'Mã OTP'}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        caretHidden
        inputMode="numeric"
        keyboardType="number-pad"
        selection={caret}
        value={code}
        style={styles.input}
        onBlur={() => onFocusChange(false)}
        onChangeText={change}
        onSelectionChange={({ nativeEvent: { selection } }) => {
          if (selection.start !== end || selection.end !== end) putBack((times) => times + 1);
        }}
        onFocus={() => onFocusChange(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    alignSelf: 'center',
  },
  box: {
    width: WIDTH,
    height: 40,
    borderRadius: 12,
    borderWidth: device.os === 'ios' ? 1.2 : 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cursor: { position: 'absolute', width: 1.5, height: 18 },
  // It takes the touches and the typing; the boxes show what it holds.
  input: {
    position: 'absolute',
    inset: 0,
    opacity: 0.011,
    color: 'transparent',
    ...noRing,
    fontSize: 16,
  },
});

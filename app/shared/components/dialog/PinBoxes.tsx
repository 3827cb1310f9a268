import type { RefObject } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { device } from '@/platform/device';
import { Styles } from '@/theme/Styles';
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
}

/** Boxes for a short code. One field lies over them all, so that the phone can fill in the code from the message. */
export default function PinBoxes(props: Props) {
  const { inputRef, length, code, focused, errorColor, highlightColor, onChange, onFocusChange } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const next = Math.min(code.length, length - 1);
  return (
    <View style={[styles.row, { width: length * WIDTH + (length - 1) * GAP }]}>
      {Array.from({ length }, (_, i) => {
        const here = focused && i === next;
        return (
          <View
            key={i}
            style={[styles.box, { borderColor: errorColor ?? (here ? highlightColor : colors.border) }]}
          >
            <Text style={Styles.Text.titleS18(themeName)}>{code[i] ?? ''}</Text>
            {here && !code[i] && <View style={[styles.cursor, { backgroundColor: highlightColor }]} />}
          </View>
        );
      })}
      <TextInput
        ref={inputRef}
        accessibilityLabel="Mã OTP"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        caretHidden
        inputMode="numeric"
        keyboardType="number-pad"
        maxLength={length}
        selectTextOnFocus
        value={code}
        style={styles.input}
        onBlur={() => onFocusChange(false)}
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, length))}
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
    justifyContent: 'space-between',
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
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontSize: 16,
  },
});

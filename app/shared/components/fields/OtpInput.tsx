import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

export interface OtpInputRef {
  focusField: (index: number) => void;
}

interface Props {
  pinCount?: number;
  code?: string;
  onCodeChange?: (code: string) => void;
  onCodeFilled?: (code: string) => void;
  /** Empties the boxes when it turns true. */
  clearInput?: boolean;
  onFocus?: () => void;
  myRef?: Ref<OtpInputRef>;
  errorMessage?: string;
  boxHighLightColor?: string;
  backgroundColor?: string;
  height?: number;
  marginHorizontal?: number;
}

const GAP = 10;

/** Boxes for a short code of digits, with an error under them. One field lies over all of them. */
export default function OtpInput(props: Props) {
  const { pinCount = 6, clearInput = false, errorMessage, height = 70, marginHorizontal = 10 } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const field = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  const code = (props.code ?? '').slice(0, pinCount);
  const [own, setOwn] = useState(code);
  // Without a caller that holds it, the code lives here.
  const shown = props.code === undefined ? own : code;
  const highlight = props.boxHighLightColor ?? colors.primary;
  const next = Math.min(shown.length, pinCount - 1);

  const change = (text: string) => {
    const digits = text.replace(/\D/g, '').slice(0, pinCount);
    if (digits === shown) return;
    setOwn(digits);
    props.onCodeChange?.(digits);
    if (digits.length === pinCount) props.onCodeFilled?.(digits);
  };
  const clear = useEffectEvent(() => change(''));
  useEffect(() => {
    if (clearInput) clear();
  }, [clearInput]);

  useImperativeHandle(props.myRef, () => ({ focusField: () => field.current?.focus() }), []);

  return (
    <View style={{ backgroundColor: props.backgroundColor }}>
      <View style={[styles.row, { height, marginHorizontal }]}>
        <View style={styles.boxes}>
          {Array.from({ length: pinCount }, (_, i) => {
            const here = focused && i === next;
            const borderColor = errorMessage ? colors.error : here ? highlight : colors.border;
            return (
              <View key={i} style={[styles.box, { borderColor }]}>
                <Text style={Styles.Text.primary(themeName)}>{shown[i] ?? ''}</Text>
                {here && !shown[i] && <View style={[styles.cursor, { backgroundColor: highlight }]} />}
              </View>
            );
          })}
          <TextInput
            ref={field}
            accessibilityLabel={`Mã ${pinCount} số`}
            caretHidden
            inputMode="numeric"
            keyboardType="number-pad"
            maxLength={pinCount}
            value={shown}
            style={styles.input}
            onChangeText={change}
            onBlur={() => setFocused(false)}
            onFocus={() => {
              setFocused(true);
              props.onFocus?.();
            }}
          />
        </View>
      </View>
      {errorMessage ? (
        <Text accessibilityRole="alert" style={[Styles.Text.error(themeName), styles.error]}>
          {errorMessage}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center' },
  boxes: { flexDirection: 'row', gap: GAP },
  box: {
    width: 36,
    height: 40,
    borderWidth: 2,
    borderRadius: 8,
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  cursor: { position: 'absolute', width: 1.5, height: 18 },
  input: {
    position: 'absolute',
    inset: 0,
    opacity: 0.011,
    color: 'transparent',
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontSize: 16,
  },
  error: { textAlign: 'center', marginBottom: 5 },
});

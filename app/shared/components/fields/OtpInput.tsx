import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import PinBoxes from '../dialog/PinBoxes';
import Spoken from '../text/Spoken';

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

  const change = (text: string) => {
    if (text === shown) return;
    setOwn(text);
    props.onCodeChange?.(text);
    if (text.length === pinCount) props.onCodeFilled?.(text);
  };
  const clear = useEffectEvent(() => change(''));
  useEffect(() => {
    if (clearInput) clear();
  }, [clearInput]);

  useImperativeHandle(props.myRef, () => ({ focusField: () => field.current?.focus() }), []);

  return (
    <View style={{ backgroundColor: props.backgroundColor }}>
      <View style={[styles.row, { height, marginHorizontal }]}>
        <PinBoxes
          inputRef={field}
          label={`Mã ${pinCount} số`}
          length={pinCount}
          code={shown}
          focused={focused}
          errorColor={errorMessage ? colors.error : undefined}
          highlightColor={props.boxHighLightColor ?? colors.primary}
          boxStyle={styles.box}
          textStyle={Styles.Text.primary(themeName)}
          onChange={change}
          onFocusChange={(next) => {
            setFocused(next);
            if (next) props.onFocus?.();
          }}
        />
      </View>
      {errorMessage ? (
        <Spoken kind="error" style={styles.error}>
          {errorMessage}
        </Spoken>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 36, borderWidth: 2, borderRadius: 8, backgroundColor: 'white' },
  error: { textAlign: 'center', marginBottom: 5 },
});

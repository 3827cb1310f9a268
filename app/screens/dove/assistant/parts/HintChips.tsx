import { useRef } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import Strip from '@/shared/components/layout/Strip';
import AppText from '@/shared/components/text/AppText';
import { useConfig } from '@/store/app/selectors';
import { hardEdge } from '@/theme/hardEdge';
import { elapsed } from '@/utils/elapsed';
import { parsed } from '@/utils/parsed';

/** What users may ask with one tap: a list, or the text of one. */
export function useHints(): string[] {
  const hints = parsed(useConfig().chatgpt_message_hints);
  return Array.isArray(hints)
    ? hints.filter((one): one is string => typeof one === 'string' && one !== '')
    : [];
}

interface Props {
  hints: string[];
  disabled: boolean;
  onPress: (hint: string) => void;
}

/** A tap on the same hint that follows so soon (ms) is the impatient second one, though the answer may be there already. */
const IMPATIENT = 600;

export default function HintChips({ hints, disabled, onPress }: Props) {
  const last = useRef({ hint: '', at: -Infinity });
  if (!hints.length) return null;
  const press = (hint: string) => {
    const isSecond = hint === last.current.hint && elapsed() - last.current.at < IMPATIENT;
    if (isSecond) return;
    last.current = { hint, at: elapsed() };
    onPress(hint);
  };
  return (
    <Strip below={9}>
      {hints.map((hint) => (
        <TouchableOpacity
          key={hint}
          accessibilityRole="button"
          accessibilityLabel={hint}
          disabled={disabled}
          hitSlop={6}
          style={[styles.chip, disabled && styles.resting]}
          onPress={() => press(hint)}
        >
          <AppText numberOfLines={1}>{hint}</AppText>
        </TouchableOpacity>
      ))}
    </Strip>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: 32,
    justifyContent: 'center',
    // With more, a phone of 390 shows of the third one nothing but its rim.
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: '#CFE3F5',
    backgroundColor: '#FFFFFF',
    ...hardEdge('#B7CDE6', 2),
  },
  resting: { opacity: 0.5 },
});

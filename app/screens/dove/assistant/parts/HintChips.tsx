import { StyleSheet, TouchableOpacity } from 'react-native';
import Strip from '@/shared/components/layout/Strip';
import AppText from '@/shared/components/text/AppText';
import { useConfig } from '@/store/app/selectors';
import { hardEdge } from '@/theme/hardEdge';
import { isJSONStringified } from '@/utils/isJSONStringified';

/** What users may ask with one tap: a list, or the text of one. */
export function useHints(): string[] {
  const given: unknown = useConfig().chatgpt_message_hints;
  const hints: unknown = isJSONStringified(given) ? JSON.parse(given) : given;
  return Array.isArray(hints)
    ? hints.filter((one): one is string => typeof one === 'string' && one !== '')
    : [];
}

interface Props {
  hints: string[];
  disabled: boolean;
  onPress: (hint: string) => void;
}

export default function HintChips({ hints, disabled, onPress }: Props) {
  if (!hints.length) return null;
  return (
    <Strip below={14}>
      {hints.map((hint) => (
        <TouchableOpacity
          key={hint}
          accessibilityRole="button"
          accessibilityLabel={hint}
          disabled={disabled}
          style={[styles.chip, disabled && styles.resting]}
          onPress={() => onPress(hint)}
        >
          <AppText numberOfLines={1}>{hint}</AppText>
        </TouchableOpacity>
      ))}
    </Strip>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 18,
    borderWidth: 1.5,
    borderColor: '#CFE3F5',
    backgroundColor: '#FFFFFF',
    ...hardEdge('#B7CDE6', 2),
  },
  resting: { opacity: 0.5 },
});

import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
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
    <View>
      <Strip below={9}>
        {hints.map((hint) => (
          <TouchableOpacity
            key={hint}
            accessibilityRole="button"
            accessibilityLabel={hint}
            disabled={disabled}
            hitSlop={6}
            style={[styles.chip, disabled && styles.resting]}
            onPress={() => onPress(hint)}
          >
            <AppText numberOfLines={1}>{hint}</AppText>
          </TouchableOpacity>
        ))}
      </Strip>
      <LinearGradient colors={FADE} start={LEFT} end={RIGHT} style={styles.fade} />
    </View>
  );
}

/** More follow: the last one in sight fades into the panel's edge, wherever that cuts it. */
const FADE = ['#FFFFFF00', '#FFFFFF'] as const;
const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

const styles = StyleSheet.create({
  chip: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: '#CFE3F5',
    backgroundColor: '#FFFFFF',
    ...hardEdge('#B7CDE6', 2),
  },
  fade: { position: 'absolute', right: -20, top: 0, bottom: 0, width: 36, pointerEvents: 'none' },
  resting: { opacity: 0.5 },
});

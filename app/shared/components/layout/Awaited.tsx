import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import type { Known } from '@/store/known/useKnown';
import { glass } from '@/theme/night';
import NotLoaded from './NotLoaded';

interface Props {
  /** What the server hasn't said yet: `useKnown(...)` of each. */
  waits: Known[];
  /** All of it, in the middle of a sentence. */
  what: string;
  /** Said in its place when there is none: an answer without it is an answer, too. */
  none?: string;
  /** Guests may see it, too. */
  open?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** On the night sky, in the place of what nobody knows yet: a ring, or why it doesn't come and a second try. */
export default function Awaited({ waits, what, none, open, style }: Props) {
  const missing = waits.filter(({ sure }) => !sure);
  return (
    <View pointerEvents="box-none" style={[styles.place, style]}>
      {missing.some(({ failed }) => failed) ? (
        <NotLoaded what={what} open={open} again={() => missing.forEach(({ again }) => again())} />
      ) : missing.length ? (
        <ActivityIndicator accessibilityLabel="Đang tải" size="large" color="#FFFFFF" />
      ) : (
        none && (
          <View style={[glass, styles.none]}>
            <AppText color="#FFFFFF" center>
              {none}
            </AppText>
          </View>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, justifyContent: 'center', padding: 20 },
  none: { padding: 16 },
});

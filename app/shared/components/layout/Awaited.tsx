import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Known } from '@/store/known/useKnown';
import NotLoaded from './NotLoaded';

interface Props {
  /** What the server hasn't said yet: `useKnown(...)` of each. */
  waits: Known[];
  /** All of it, in the middle of a sentence. */
  what: string;
  /** Guests may see it, too. */
  open?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** On the night sky, in the place of what nobody knows yet: a ring, or why it doesn't come and a second try. */
export default function Awaited({ waits, what, open, style }: Props) {
  const missing = waits.filter(({ sure }) => !sure);
  return (
    <View pointerEvents="box-none" style={[styles.place, style]}>
      {missing.some(({ failed }) => failed) ? (
        <NotLoaded what={what} open={open} again={() => missing.forEach(({ again }) => again())} />
      ) : (
        <ActivityIndicator accessibilityLabel="Đang tải" size="large" color="#FFFFFF" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ place: { flexGrow: 1, justifyContent: 'center', padding: 20 } });

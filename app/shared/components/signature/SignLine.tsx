import { StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';

/** Only the name is to be seen. */
const PALE = '#8DBBE3';

/** The line to sign on. It lies over the pad, so it never gets into the signature's picture. */
export default function SignLine({ words }: { words?: string }) {
  return (
    <View style={styles.place}>
      {words ? null : <AppText style={[styles.cross, { color: PALE }]}>✕</AppText>}
      <View style={[styles.line, { borderColor: PALE }]} />
      {words ? (
        <AppText kind="secondaryS14" center style={styles.words}>
          {words}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 24, right: 24, bottom: 52, pointerEvents: 'none' },
  cross: { fontSize: 18 },
  line: { borderTopWidth: 1.5, borderStyle: 'dashed' },
  words: { position: 'absolute', top: 8, left: 0, right: 0 },
});

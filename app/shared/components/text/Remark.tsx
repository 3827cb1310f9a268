import { Image, StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from './AppText';

const INK = '#9E0038';

/** What the user had better know before they go on. */
export default function Remark({ children }: { children: string }) {
  const { icons } = useAppTheme();
  return (
    <View style={styles.row}>
      <Image source={icons.icInfo} style={styles.sign} />
      <AppText kind="secondary18" color={INK} style={styles.words}>
        {children}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginTop: 14 },
  sign: { width: 18, height: 18, tintColor: INK },
  words: { flex: 1 },
});

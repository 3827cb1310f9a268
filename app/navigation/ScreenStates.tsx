import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

const NIGHT = '#1B2A9E';

/** While a screen's code is on its way. */
export function ScreenLoading() {
  return (
    <View style={styles.page}>
      <ActivityIndicator color="#FFFFFF" accessibilityLabel="Đang tải" />
    </View>
  );
}

/** A screen whose code didn't arrive, or that broke while it drew. */
export function ScreenFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.page}>
      <Text style={styles.title}>Ôi, màn hình này chưa mở được</Text>
      <Text style={styles.text}>Bạn kiểm tra mạng rồi thử lại nhé.</Text>
      <Pressable accessibilityRole="button" style={styles.button} onPress={onRetry}>
        <Text style={styles.label}>Thử lại</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: NIGHT },
  title: { color: '#FFFFFF', fontSize: 18, fontWeight: '600', textAlign: 'center' },
  text: { color: '#D6DDFF', fontSize: 14, textAlign: 'center', marginTop: 8 },
  button: {
    marginTop: 24,
    paddingHorizontal: 28,
    paddingVertical: 12,
    borderRadius: 44,
    backgroundColor: '#FFFFFF',
  },
  label: { color: '#D6197F', fontSize: 16, fontWeight: '600' },
});

import { useNavigation, useRoute } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';

/** Stands on every route whose screen isn't built yet: its name and a way back. */
export default function PlaceholderScreen() {
  const { name } = useRoute();
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" style={styles.name}>
        {name}
      </Text>
      <Text style={styles.text}>Màn hình này đang được xây dựng.</Text>
      {navigation.canGoBack() && (
        <Pressable accessibilityRole="button" style={styles.button} onPress={navigation.goBack}>
          <Text style={styles.label}>Quay lại</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: '#1B2A9E' },
  name: { color: '#FFFFFF', fontSize: 18, fontWeight: '600', textAlign: 'center' },
  text: { color: '#D6DDFF', fontSize: 14, marginTop: 8 },
  button: {
    marginTop: 24,
    paddingHorizontal: 28,
    paddingVertical: 12,
    borderRadius: 44,
    backgroundColor: '#FFFFFF',
  },
  label: { color: '#D6197F', fontSize: 16, fontWeight: '600' },
});

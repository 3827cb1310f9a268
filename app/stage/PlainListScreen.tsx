import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';

const rowsOf = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

/** Names and words without any looks: `npm run bench` holds the app's own lists against it. */
export default function PlainListScreen() {
  const [count, setCount] = useState(0);
  return (
    <View style={styles.full}>
      <View style={styles.buttons}>
        {[0, 200, 2000].map((one) => (
          <Text key={one} accessibilityRole="button" style={styles.button} onPress={() => setCount(one)}>
            {`${one} rows`}
          </Text>
        ))}
      </View>
      {count > 0 && (
        <FlatList
          style={styles.full}
          data={rowsOf(count)}
          keyExtractor={String}
          renderItem={({ item }) => (
            <View style={styles.row}>
              <Text>{`Friend ${item}`}</Text>
              <Text>{`Said last: see you at ${item % 24} o'clock`}</Text>
            </View>
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  buttons: { flexDirection: 'row' },
  button: { padding: 16 },
  row: { height: 60, justifyContent: 'center', paddingHorizontal: 20 },
});

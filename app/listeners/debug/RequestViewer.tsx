import { useState, useSyncExternalStore } from 'react';
import { FlatList, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { recorder, type RecordedRequest } from '@/services/recorder/recorder';
import { formatTime } from '@/utils/formatTime';
import { prettyJson } from '@/utils/prettyJson';

const colorOf = (status: number) => (status >= 200 && status < 400 ? '#7BE0A5' : '#FF9A9A');
const resultOf = ({ status, duration }: RecordedRequest) => `${status || 'mất kết nối'} · ${duration} ms`;
const timeOf = ({ startedAt }: RecordedRequest) => formatTime(startedAt, 'HH:mm:ss');

function Section({ title, text }: { title: string; text: string }) {
  if (!text) return null;
  return (
    <View style={styles.section}>
      <Text style={styles.faint}>{title}</Text>
      <Text selectable style={styles.code}>
        {prettyJson(text)}
      </Text>
    </View>
  );
}

function Details({ request, onBack }: { request: RecordedRequest; onBack: () => void }) {
  return (
    <ScrollView style={styles.fill} contentContainerStyle={styles.page}>
      <TouchableOpacity accessibilityRole="button" onPress={onBack} style={styles.back}>
        <Text style={styles.link}>‹ Danh sách</Text>
      </TouchableOpacity>
      <Text selectable style={styles.url}>
        {`${request.method} ${request.url}`}
      </Text>
      <Text style={{ color: colorOf(request.status) }}>{`${timeOf(request)} · ${resultOf(request)}`}</Text>
      <Section title="Request headers" text={request.requestHeaders} />
      <Section title="Request body" text={request.requestBody} />
      <Section title="Response headers" text={request.responseHeaders} />
      <Section title="Response body" text={request.responseBody} />
    </ScrollView>
  );
}

/** Every recorded request, the newest first; a tap opens one. */
export default function RequestViewer() {
  const requests = useSyncExternalStore(recorder.onChange, recorder.requests);
  const [open, setOpen] = useState<RecordedRequest | null>(null);
  if (open) return <Details request={open} onBack={() => setOpen(null)} />;
  return (
    <FlatList
      style={styles.fill}
      contentContainerStyle={styles.page}
      data={[...requests].reverse()}
      keyExtractor={({ id }) => String(id)}
      ListEmptyComponent={<Text style={styles.faint}>Chưa có request nào.</Text>}
      renderItem={({ item }) => (
        <TouchableOpacity accessibilityRole="button" style={styles.row} onPress={() => setOpen(item)}>
          <Text style={{ color: colorOf(item.status) }}>{`${item.method} · ${resultOf(item)}`}</Text>
          <Text numberOfLines={3} style={styles.url}>
            {item.url}
          </Text>
          <Text style={styles.faint}>{timeOf(item)}</Text>
        </TouchableOpacity>
      )}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: 16, gap: 8 },
  row: { padding: 12, gap: 4, borderRadius: 12, backgroundColor: '#232737' },
  url: { color: 'white', fontSize: 13 },
  faint: { color: '#A4ABC4', fontSize: 12 },
  back: { paddingVertical: 8, alignSelf: 'flex-start' },
  link: { color: '#9BC4FF', fontSize: 16 },
  section: { gap: 4, paddingTop: 12 },
  code: { color: '#DDE3F5', fontSize: 12, lineHeight: 16 },
});

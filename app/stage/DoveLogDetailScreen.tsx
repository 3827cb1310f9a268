import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { clipboard } from '@/platform/clipboard';
import { device } from '@/platform/device';
import { saveTextFile } from '@/platform/textFile';
import { Toast } from '@/services/Toast';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import TabBar from '@/shared/components/lists/TabBar';
import { appBridge } from '@/services/appBridge';
import PictureButton from '@/shared/components/buttons/PictureButton';
import type { ApiLogEntry } from '@/store/logger/LoggerSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { prettyJson } from '@/utils/prettyJson';
import { serverNow } from '@/utils/serverTime';

const FIELDS = ['url', 'header', 'request', 'response'] as const;

/** A text that can be marked: an iPhone only lets a field do that. */
function Page({ text }: { text: string }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView style={styles.page}>
      {device.os === 'ios' ? (
        <TextInput multiline editable={false} scrollEnabled={false} value={text} style={styles.text} />
      ) : (
        <Text selectable style={styles.text}>
          {text}
        </Text>
      )}
      <View style={{ height: bottom }} />
    </ScrollView>
  );
}

const tabsOf = ({ method, url, header, request, response }: ApiLogEntry) => [
  { key: 'url', title: 'URL', render: <Page text={`${method} ${url}`} /> },
  { key: 'header', title: 'HEADER', render: <Page text={prettyJson(header)} /> },
  { key: 'params', title: 'PARAMS', render: <Page text={prettyJson(request)} /> },
  { key: 'response', title: 'RESPONSE', render: <Page text={prettyJson(response)} /> },
];

async function save(log: ApiLogEntry) {
  try {
    const name = `${dayjs(serverNow()).format('YYYYMMDDHHmmss')}-${log.id}.txt`;
    Toast.show(`Đã lưu file vào ${await saveTextFile(name, JSON.stringify(log))}`);
  } catch (error) {
    console.warn('[logger]', error);
  }
}

/** One logged call. It stays as it was when it was opened, however the log goes on. */
export default function DoveLogDetailScreen({ route }: ScreenProps<'DoveLogDetailScreen'>) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const [log] = useState(() =>
    appBridge.store?.getState().logger.logs.find(({ id }) => id === route.params.id),
  );
  const [routes] = useState(() => log && tabsOf(log));
  const [index, setIndex] = useState(0);
  useEffect(() => {
    if (!log) NavigatorUtil.goBack();
  }, [log]);
  if (!log) return null;

  const copy = async () => {
    if (await clipboard.setText(log[FIELDS[index]])) Toast.show('Đã sao chép');
  };
  return (
    <DoveBackground>
      <DoveHeader
        headerText="Logs"
        backgroundColor="transparent"
        rightIcon={icons.icCopy}
        rightLabel="Sao chép"
        onPressRightIcon={() => void copy()}
      />
      <View style={[styles.panel, { backgroundColor: colors.background }]}>
        <TabBar routes={routes} onTabChange={setIndex} style={styles.tabs} tabLabelStyle={styles.label} />
      </View>
      <PictureButton
        label="Lưu file"
        icon={icons.icSaveFile}
        iconStyle={styles.icon}
        disc={56}
        style={[styles.save, { bottom: bottom + 20, backgroundColor: colors.primary }]}
        onPress={() => void save(log)}
      />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
  tabs: { flex: 1, height: undefined },
  label: { fontSize: 12 },
  page: { flex: 1, padding: 16 },
  text: { fontSize: 12, lineHeight: 16, color: 'black' },
  save: { position: 'absolute', right: 20 },
  icon: { width: 24, height: 24, tintColor: 'white' },
});

import { StyleSheet, View } from 'react-native';
import type { WebViewProps } from '@/platform/webView';
import DayPage from '@/shared/components/layout/DayPage';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import WebPage from '@/shared/components/web/WebPage';
import { onMessageCT } from '@/utils/onMessageCT';

interface Props extends Pick<WebViewProps, 'incognito' | 'injectedJavaScript'> {
  title: string;
  /** Of the filled page; without it there is nothing to read yet. */
  address: string | null;
  onMessage?: (text: string) => void;
}

/** A document that is served from outside, filled with what is known of who signs it. */
export default function DocumentPage({ title, address, onMessage, ...more }: Props) {
  return (
    <DayPage title={title}>
      {address ? (
        <WebPage
          {...more}
          title={title}
          source={{ uri: address }}
          style={styles.page}
          onMessage={(text) => {
            onMessageCT(text);
            onMessage?.(text);
          }}
        />
      ) : (
        <View style={styles.page}>
          <ListEmptyComponent message="Chưa có bản xem trước. Bạn thử lại sau nhé!" />
        </View>
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/navigation/params';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import WebPage from '@/shared/components/web/WebPage';
import { onMessageCT } from '@/utils/onMessageCT';
import Ground from './Ground';

const NOTHING = '<h1>Không có dữ liệu</h1>';

/** One of the documents, as its own page. */
export default function DetailTermScreen({ route }: ScreenProps<'DetailTermScreen'>) {
  const { title = '', link } = route.params ?? {};
  const { bottom } = useSafeAreaInsets();
  return (
    <Ground>
      <DoveHeader
        headerText={title.replace('\n', ' ')}
        backgroundColor="transparent"
        titleStyle={styles.title}
      />
      <DaySheet style={{ paddingBottom: bottom }}>
        <WebPage
          title={title}
          source={link ? { uri: link } : { html: NOTHING }}
          onMessage={onMessageCT}
          style={styles.page}
        />
      </DaySheet>
    </Ground>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 18 }, page: { flex: 1 } });

import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useList } from '@/hooks/useList';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import Header from '@/shared/components/layout/Header';
import ServerList from '@/shared/components/lists/ServerList';
import TabBar from '@/shared/components/lists/TabBar';
import DoveCellButtonRow from '@/shared/components/rows/DoveCellButtonRow';
import { useAppTheme } from '@/theme/useAppTheme';
import { sleep } from '@/utils/sleep';

const WHITE = ['white', 'white'];
const PAGE = 12;

type Fate = 'full' | 'grid' | 'empty' | 'failing' | 'endless';

/** A server that sends 40 rows, none, or every second page. */
function useRows(fate: Fate) {
  const [tries] = useState({ count: 0 });
  return useList(async (from = 0) => {
    await sleep(fate === 'endless' ? 1e9 : 700);
    if (fate === 'failing' && tries.count++ % 2 === 0) return null;
    if (fate === 'empty') return { rows: [] };
    const rows = Array.from({ length: PAGE }, (_, i) => ({ id: from + i }));
    return { rows, next: from < 36 ? from + PAGE : undefined };
  });
}

function Rows({ fate }: { fate: Fate }) {
  const { icons } = useAppTheme();
  return (
    <ServerList
      open
      list={useRows(fate)}
      rowHeight={52}
      section={fate === 'empty' ? undefined : ({ id }) => `${21 - Math.floor(id / 5)}/12/2026`}
      row={({ id }) => <DoveCellButtonRow iconLeft={icons.icBarCode} title={`Giao dịch ${id + 1}`} />}
    />
  );
}

function Grid() {
  const { colors } = useAppTheme();
  return (
    <ServerList
      open
      list={useRows('grid')}
      columns={2}
      gap={12}
      rowHeight={160}
      row={({ id }) => (
        <View style={[styles.card, { backgroundColor: colors.backgroundPrimary }]}>
          <Text>{`Quà ${id + 1}`}</Text>
        </View>
      )}
    />
  );
}

/** Everything that can happen to a list from the server. */
export default function TestListScreen() {
  return (
    <DoveBackground gradients={WHITE}>
      <Header headerText="Test danh sách" />
      <TabBar
        tabBarScrollEnabled
        style={styles.tabs}
        tabStyle={styles.tab}
        routes={[
          { key: 'full', title: 'Đầy', render: <Rows fate="full" /> },
          { key: 'grid', title: 'Lưới', render: Grid },
          { key: 'empty', title: 'Trống', render: <Rows fate="empty" /> },
          { key: 'failing', title: 'Lỗi', render: <Rows fate="failing" /> },
          { key: 'endless', title: 'Đang tải mãi', render: <Rows fate="endless" /> },
        ]}
      />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1, height: undefined, backgroundColor: 'white' },
  tab: { minWidth: 100 },
  card: { height: 160, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});

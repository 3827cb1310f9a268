import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import TabBar from '@/shared/components/lists/TabBar';

interface Props<Type extends string> {
  titles: string[];
  types: Type[];
  tab: (type: Type) => ReactElement;
}

/** All of a history, what came in, and what went out. Only a tap changes the tab: its list is made anew. */
export default function GainTabs<Type extends string>({ titles, types, tab }: Props<Type>) {
  return (
    <TabBar
      softEdge
      sceneSwipeEnabled={false}
      style={styles.tabs}
      tabBarStyle={styles.row}
      routes={types.map((type, i) => ({
        key: type,
        title: titles[i],
        render: tab(type),
      }))}
    />
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1, height: undefined },
  row: { marginHorizontal: 20 },
});

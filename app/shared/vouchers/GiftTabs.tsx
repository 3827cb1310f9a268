import { StyleSheet } from 'react-native';
import TabBar, { type TabBarProps } from '@/shared/components/lists/TabBar';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

/** The tabs below a gift's picture, down to the screen's lower edge. */
export default function GiftTabs(props: TabBarProps) {
  const { colors } = useAppTheme();
  return (
    <TabBar
      softEdge
      tabBarScrollEnabled
      style={styles.tabs}
      tabBarStyle={styles.row}
      tabStyle={styles.tab}
      indicatorContainerStyle={{ backgroundColor: colors.doveSecondaryButtonBg }}
      customRenderLabel={({ route: { title }, focused }) => (
        <AppText kind={focused ? 'titleS14' : 'primary'} color={focused ? 'primaryShadow' : undefined} center>
          {title}
        </AppText>
      )}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  // All that the screen leaves: else what stands at a tab's foot lies below its edge.
  tabs: { flex: 1, height: 'auto', marginTop: 12 },
  row: { paddingHorizontal: 20 },
  // Few of them share the width.
  tab: { flexGrow: 1 },
});

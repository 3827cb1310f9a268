import { createElement, isValidElement, useMemo, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import SoftEdge from '@/shared/components/layout/SoftEdge';
import TabBar, { type TabBarProps } from '@/shared/components/lists/TabBar';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

/** The tabs below a gift's picture, down to the screen's lower edge. */
export default function GiftTabs({ routes, ...props }: TabBarProps) {
  const { colors } = useAppTheme();
  const pages = useMemo(
    () =>
      routes?.map(({ render, ...route }) => ({
        ...route,
        render: render && (
          <SoftEdge>{isValidElement(render) ? render : createElement(render as ComponentType)}</SoftEdge>
        ),
      })),
    [routes],
  );
  return (
    <TabBar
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
      routes={pages}
    />
  );
}

const styles = StyleSheet.create({
  // All that the screen leaves: else what stands at a tab's foot lies below its edge.
  tabs: { flex: 1, height: 'auto', marginTop: 12 },
  row: { paddingHorizontal: 20 },
  tab: { width: 150 },
});

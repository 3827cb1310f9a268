import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import TabBar from '@/shared/components/lists/TabBar';
import type { BillMonth } from './params';
import HistoryScreen from './parts/HistoryScreen';
import UsageList from './parts/UsageList';

const DoveSmsUsageTab = (month: BillMonth) => <UsageList kind="sms" {...month} />;
const DoveServiceUsageTab = (month: BillMonth) => <UsageList kind="service" {...month} />;

/** The messages and the other services of one bill month. */
export default function DoveServiceUsageScreen({ route }: ScreenProps<'DoveServiceUsageScreen'>) {
  return (
    <HistoryScreen title={t('Service usage detail')}>
      <TabBar
        softEdge
        style={styles.tabs}
        tabBarStyle={styles.row}
        routes={[
          { key: 'tab-sms', title: t('SMS usage'), render: <DoveSmsUsageTab {...route.params} /> },
          {
            key: 'tab-service',
            title: t('Service usage'),
            render: <DoveServiceUsageTab {...route.params} />,
          },
        ]}
      />
    </HistoryScreen>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1, height: undefined },
  row: { marginTop: 8, marginHorizontal: 20 },
});

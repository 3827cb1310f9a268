import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import SoftEdge from '@/shared/components/layout/SoftEdge';
import DateRangeSheet from './parts/DateRangeSheet';
import DovePackageUsageTab from './parts/DovePackageUsageTab';
import DoveZorbitUsage from './parts/DoveZorbitUsage';
import HistoryScreen from './parts/HistoryScreen';
import PillTabs from './parts/PillTabs';
import { useDateRange } from './parts/useDateRange';
import { useFreshHistory } from './parts/useFreshHistory';

const tabs = [DovePackageUsageTab, DoveZorbitUsage];

/** What the account paid for packages, and what became of the Zorbit. */
export default function DoveTransactionScreen() {
  const [selected, setSelected] = useState(0);
  const range = useDateRange();
  useFreshHistory();
  const Tab = tabs[selected];
  return (
    <>
      <HistoryScreen title={t('Shop history')} onFilter={range.open}>
        <View style={styles.pills}>
          <PillTabs titles={[t('Account'), t('Zorbit')]} selected={selected} onSelect={setSelected} />
        </View>
        <SoftEdge>
          <Tab {...range.applied} />
        </SoftEdge>
      </HistoryScreen>
      <DateRangeSheet range={range} />
    </>
  );
}

const styles = StyleSheet.create({ pills: { paddingTop: 20 } });

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/hooks/useRequest';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import BalanceCard from './parts/BalanceCard';
import DateRangeSheet from './parts/DateRangeSheet';
import DoveCoinUsage from './parts/DoveCoinUsage';
import DoveZorbitUsage from './parts/DoveZorbitUsage';
import HistoryScreen from './parts/HistoryScreen';
import PillTabs from './parts/PillTabs';
import { useDateRange } from './parts/useDateRange';
import { useFreshHistory } from './parts/useFreshHistory';

const names = ['Coin', 'Zorbit'];
const tabs = [DoveCoinUsage, DoveZorbitUsage];

/** The user's coins and Zorbit: how many there are, and how they came and went. */
export default function DoveCoinHistoryScreen({ route }: ScreenProps<'DoveCoinHistoryScreen'>) {
  const { params } = route;
  const [selected, setSelected] = useState(0);
  const range = useDateRange();
  useFreshHistory();

  // Each move to this screen may name the tab; a name that it doesn't know changes nothing.
  useRequest(params, () => {
    const wanted = names.indexOf(params?.tab ?? '');
    if (wanted >= 0) setSelected(wanted);
  });

  const Tab = tabs[selected];
  return (
    <>
      <HistoryScreen
        title={t('Usage history')}
        onFilter={range.open}
        card={<BalanceCard unit={selected ? 'zorbit' : 'coin'} />}
      >
        <View style={styles.pills}>
          <PillTabs titles={names.map((name) => t(name))} selected={selected} onSelect={setSelected} />
        </View>
        <Tab {...range.applied} />
      </HistoryScreen>
      <DateRangeSheet swift range={range} />
    </>
  );
}

const styles = StyleSheet.create({ pills: { marginBottom: 12 } });

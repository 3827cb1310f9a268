import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import HistoryScreen from './parts/HistoryScreen';
import UsageList from './parts/UsageList';

/** The mobile data of one bill month. */
export default function DoveDataUsageScreen({ route }: ScreenProps<'DoveDataUsageScreen'>) {
  return (
    <HistoryScreen title={t('Data usage detail')}>
      <UsageList kind="data" renews {...route.params} />
    </HistoryScreen>
  );
}

import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import HistoryScreen from './parts/HistoryScreen';
import UsageList from './parts/UsageList';

/** The calls of one bill month. */
export default function DoveCallUsageScreen({ route }: ScreenProps<'DoveCallUsageScreen'>) {
  return (
    <HistoryScreen title={t('Call usage detail')}>
      <UsageList kind="call" renews {...route.params} />
    </HistoryScreen>
  );
}

import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import HistoryScreen from './parts/HistoryScreen';
import UsageList from './parts/UsageList';

/** The packages of one bill month. */
export default function DovePackageUsageScreen({ route }: ScreenProps<'DovePackageUsageScreen'>) {
  return (
    <HistoryScreen title={t('Package usage detail')}>
      <UsageList kind="package" renews {...route.params} />
    </HistoryScreen>
  );
}

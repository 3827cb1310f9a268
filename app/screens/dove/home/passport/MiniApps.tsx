import { useMemo, useState } from 'react';
import { TouchableOpacity } from 'react-native';
import { t } from '@/i18n/i18n';
import { launchMiniApp } from '@/navigation/links/launchMiniApp';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveMiniappTray from '@/shared/components/items/DoveMiniappTray';
import AppText from '@/shared/components/text/AppText';
import { useInReview } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';
import { MiniAppActions, type MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { useMiniApps, useRecentSearch } from '@/store/miniApps/selectors';
import { once } from '@/utils/once';
import { recordCTEvent } from '@/utils/recordCTEvent';
import TabSection from '../parts/TabSection';
import { orderMiniApps } from './orderMiniApps';

/** The tray stays as it is until the app has opened. */
const REORDER = 1000;

/** Partner apps that open inside of this one. */
export default function MiniApps() {
  const dispatch = useAppDispatch();
  const inReview = useInReview();
  const apps = useMiniApps();
  const recent = useRecentSearch();
  const [opening, setOpening] = useState<MiniAppRecord['appId'] | null>(null);
  const open = ({ appId }: MiniAppRecord) =>
    void once('mini app', async () => {
      setOpening(appId);
      await launchMiniApp(appId, { consent: 'ask' }).finally(() => setOpening(null));
    });
  const ordered = useMemo(() => orderMiniApps(apps ?? [], recent), [apps, recent]);
  if (inReview || !ordered.length) return null;
  return (
    <TabSection
      title={t('miniapp_title')}
      more={
        <TouchableOpacity
          accessibilityRole="link"
          hitSlop={12}
          onPress={() => NavigatorUtil.navigate('DoveListMiniAppScreen')}
        >
          <AppText color="titleColorTab-DovePassportScreen" style={{ textDecorationLine: 'underline' }}>
            {t('See all')}
          </AppText>
        </TouchableOpacity>
      }
    >
      <DoveMiniappTray
        miniapps={ordered}
        distance={40}
        busyId={opening}
        style={{ marginTop: 6 }}
        onMiniappPress={(app) => {
          recordCTEvent('trangchu_velkor muon mau', { ung_dung: app.name });
          setTimeout(() => dispatch(MiniAppActions.updateRecentSearch(app)), REORDER);
          open(app);
        }}
      />
    </TabSection>
  );
}

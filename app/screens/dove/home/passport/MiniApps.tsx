import { useMemo } from 'react';
import { TouchableOpacity } from 'react-native';
import { t } from '@/i18n/i18n';
import { useMiniAppLaunch } from '@/navigation/links/useMiniAppLaunch';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveMiniappTray from '@/shared/components/items/DoveMiniappTray';
import AppText from '@/shared/components/text/AppText';
import { useInReview } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';
import { MiniAppActions } from '@/store/miniApps/MiniAppSlice';
import { useMiniApps, useRecentSearch } from '@/store/miniApps/selectors';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { sameId } from '@/utils/sameId';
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
  const { opening, launch } = useMiniAppLaunch({ consent: 'ask' });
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
          if (sameId(app.appId, opening)) return;
          recordCTEvent('trangchu_velkor muon mau', { ung_dung: app.name });
          setTimeout(() => dispatch(MiniAppActions.updateRecentSearch(app)), REORDER);
          void launch(app.appId);
        }}
      />
    </TabSection>
  );
}

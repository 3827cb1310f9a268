import { useEffect, useMemo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { Package } from '@/services/api/PackageApi';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DayPage from '@/shared/components/layout/DayPage';
import MainBar from '@/shared/components/layout/MainBar';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import { usePackageList } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { sameId } from '@/utils/sameId';
import { getColorDivider, inkOf } from './packageLines';
import PackageFacts, { FactsAwaited } from './PackageFacts';
import PackageHead from './PackageHead';
import { usePackageActions } from './usePackageActions';
import { usePackageDetail } from './usePackageDetail';

export interface PackagePageParams {
  id?: string | number;
  code?: string | null;
  ref?: string;
  /** Offers the registration. */
  register?: boolean;
  /** It is picked for something else here: neither registered nor cancelled. */
  choosable?: boolean;
}

interface Props extends Pick<
  Parameters<typeof usePackageActions>[0],
  'missionCommunityId' | 'registeredTitle' | 'onRegistered'
> {
  params?: PackagePageParams;
  /** What it costs in stars, when it is had for them. */
  stars?: { star?: number | string };
  /** In the place of the package's usual head; what the catalogue lists stands there first. */
  head?: (pack: Package | undefined) => ReactNode;
  /** Stands below everything else. */
  more?: (pack: Package | null, canRegister: boolean) => ReactNode;
}

/** What the school contest gives for it. */
function Reward({ pack }: { pack: Package }) {
  const ink = inkOf(pack, useAppTheme().colors.primary);
  const { communityReward: reward } = pack;
  if (!reward) return null;
  return (
    <View style={[styles.reward, { backgroundColor: getColorDivider(ink, 1) }]}>
      <AppText color="secondaryText">Phần thưởng</AppText>
      <AppText kind="titleS16" style={{ color: ink }}>
        {`${reward.point ?? 0} điểm  |  ${reward.spin ?? 0} lượt quay`}
      </AppText>
    </View>
  );
}

/** One package with all that it holds, to register or to cancel. */
export default function PackagePage({ params = {}, stars, head, more, ...registration }: Props) {
  const { id, ref, register = false, choosable = false } = params;
  const { missionCommunityId } = registration;
  const code = params.code?.toUpperCase() || null;
  const { pack, failed, reload } = usePackageDetail({ id, code, missionCommunityId });
  const list = usePackageList();
  const listed = useMemo(
    () => list.flat().find((one) => (code ? one.code === code : sameId(one.id, id))),
    [list, code, id],
  );
  const actions = usePackageActions({ pack, ref, ...registration });

  useEffect(() => {
    if (code) recordCTEvent('dichvu_kh_chon_goicuoc', { ma_goi: code });
  }, [code]);

  const canRegister = register && Boolean(pack?.id) && !(pack?.registered && pack.cancelOld);
  const isRegistered = Boolean(pack?.registered);
  return (
    <DayPage title={t('Package Detail')}>
      {failed && !pack ? (
        <LoadFailed open message="Chưa xem được gói cước này" onAgain={reload} />
      ) : (
        <ScrollPage
          picture={pack && 'headset'}
          contentContainerStyle={styles.content}
          bar={
            (canRegister || isRegistered) &&
            !choosable && (
              <MainBar beside={canRegister && isRegistered}>
                {canRegister && (
                  <DovePrimaryButton
                    delta={4}
                    title={t('Register')}
                    busy={actions.busy}
                    onPress={actions.register}
                  />
                )}
                {isRegistered && (
                  <DoveNegativeButton delta={4} title={t('unRegister')} onPress={actions.cancel} />
                )}
              </MainBar>
            )
          }
        >
          {head ? (
            head(pack ?? listed)
          ) : (
            <PackageHead pack={pack} listed={listed} stars={stars} isAlone={!register || !more} />
          )}
          {pack && <Reward pack={pack} />}
          {pack ? <PackageFacts pack={pack} /> : <FactsAwaited listed={listed} />}
          {pack?.guide ? (
            <AppText kind="secondary18" center style={styles.guide}>
              {pack.guide}
            </AppText>
          ) : null}
          {more?.(pack, canRegister)}
        </ScrollPage>
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  reward: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 20,
  },
  guide: { fontStyle: 'italic', paddingHorizontal: 12 },
});

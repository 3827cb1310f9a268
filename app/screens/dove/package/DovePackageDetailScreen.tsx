import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import type { Package } from '@/services/api/PackageApi';
import { rowsOf } from '@/services/http/rowsOf';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveGradientPackagePicker from '@/shared/components/cards/DoveGradientPackagePicker';
import { getDoveGradientPickerHeight } from '@/shared/components/cards/packageHeights';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import PackageFacts from '@/shared/packages/PackageFacts';
import { usePackageActions } from '@/shared/packages/usePackageActions';
import { usePackageDetail } from '@/shared/packages/usePackageDetail';
import { recordCTEvent } from '@/utils/recordCTEvent';
import PackageHead from './parts/PackageHead';

/** The step of buying a SIM that picks a package. */
const PACKAGE_STEP = 'DoveSearchSubscriberScreen_step1';

/** One package: to register, to cancel, or to choose for a new SIM. */
export default function DovePackageDetailScreen({
  route,
  navigation,
}: ScreenProps<'DovePackageDetailScreen'>) {
  const { id, ref, register = false, choosable = false, exchangeQozStar } = route.params ?? {};
  const code = route.params?.code?.toUpperCase() || null;
  const { pack, failed, reload } = usePackageDetail({ id, code });
  const actions = usePackageActions({ pack, ref });

  useEffect(() => {
    if (code) recordCTEvent('dichvu_kh_chon_goicuoc', { ma_goi: code });
  }, [code]);

  const canRegister = register && Boolean(pack?.id) && !(pack?.registered && pack.cancelOld);
  const others = canRegister ? rowsOf<Package>(pack?.others, 'id') : [];
  const height = Math.max(0, ...others.map(getDoveGradientPickerHeight));

  /** The order's wizard lies below: it gets the package, and what stands above it closes. */
  const choose = () =>
    navigation.dispatch({
      type: 'NAVIGATE_DEPRECATED',
      payload: { name: PACKAGE_STEP, params: { chosenPackageId: pack?.id }, merge: true },
    });

  return (
    <DoveBackground>
      <DoveHeader headerText={t('Package Detail')} backgroundColor="transparent" />
      <DaySheet>
        {failed && !pack ? (
          <View style={styles.missing}>
            <ListEmptyComponent message="Chưa xem được gói cước này" style={styles.notice} />
            <DoveNegativeButton delta={4} width={160} title="Thử lại" onPress={reload} />
          </View>
        ) : (
          <ScrollView contentContainerStyle={styles.content}>
            <PackageHead pack={pack} stars={exchangeQozStar} />
            {pack && <PackageFacts pack={pack} />}
            {pack?.guide ? (
              <AppText kind="secondary18" center style={styles.guide}>
                {pack.guide}
              </AppText>
            ) : null}
            {canRegister && !choosable && (
              <DovePrimaryButton
                delta={4}
                title={t('Register')}
                busy={actions.busy}
                onPress={actions.register}
              />
            )}
            {Boolean(pack?.registered) && !choosable && (
              <DoveNegativeButton delta={4} title={t('unRegister')} onPress={actions.cancel} />
            )}
            {others.length > 0 && (
              <View>
                <SectionTitle>{t('extend')}</SectionTitle>
                <ScrollView
                  horizontal
                  showsHorizontalScrollIndicator={false}
                  style={styles.strip}
                  contentContainerStyle={styles.others}
                >
                  {others.map((other) => (
                    <DoveGradientPackagePicker
                      key={other.id}
                      package={other}
                      style={[styles.other, { height }]}
                      onPress={() =>
                        NavigatorUtil.gotoDoveDetailPackage(navigation, other.id, true, false, true)
                      }
                    />
                  ))}
                </ScrollView>
              </View>
            )}
            {choosable && (
              <DovePrimaryButton delta={4} title={t('Choose')} disabled={!pack} onPress={choose} />
            )}
          </ScrollView>
        )}
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20, paddingBottom: 40, gap: 14 },
  guide: { fontStyle: 'italic', paddingHorizontal: 12 },
  missing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  notice: { flexGrow: 0, height: 'auto' },
  strip: { marginHorizontal: -20 },
  others: { paddingHorizontal: 20, paddingBottom: 8, gap: 12 },
  other: { width: 300 },
});

import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import type { Package } from '@/services/api/PackageApi';
import { rowsOf } from '@/services/http/rowsOf';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveGradientPackagePicker from '@/shared/components/cards/DoveGradientPackagePicker';
import { getDoveGradientPickerHeight } from '@/shared/components/cards/packageHeights';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import Strip from '@/shared/components/layout/Strip';
import PackagePage from '@/shared/packages/PackagePage';

/** The step of buying a SIM that picks a package. */
const PACKAGE_STEP = 'DoveSearchSubscriberScreen_step1';

/** One package: to register, to cancel, or to choose for a new SIM. */
export default function DovePackageDetailScreen({
  route,
  navigation,
}: ScreenProps<'DovePackageDetailScreen'>) {
  const { choosable, exchangeQozStar, ref } = route.params ?? {};

  /** The order's wizard lies below: it gets the package, and what stands above it closes. */
  const choose = (pack: Package | null) =>
    navigation.dispatch({
      type: 'NAVIGATE_DEPRECATED',
      payload: { name: PACKAGE_STEP, params: { chosenPackageId: pack?.id }, merge: true },
    });

  /** It counts for whoever has sent the subscriber here, too. */
  const openOther = (id: Package['id']) =>
    NavigatorUtil.replace('DovePackageDetailScreen', { id, code: null, register: true, ref }, navigation);

  const more = (pack: Package | null, canRegister: boolean) => {
    const others = canRegister ? rowsOf<Package>(pack?.others, 'id') : [];
    const height = Math.max(0, ...others.map(getDoveGradientPickerHeight));
    return (
      <>
        {others.length > 0 && (
          <View>
            <SectionTitle>{t('extend')}</SectionTitle>
            <Strip below={8}>
              {others.map((other) => (
                <DoveGradientPackagePicker
                  key={other.id}
                  package={other}
                  style={[styles.other, { height }]}
                  onPress={() => openOther(other.id)}
                />
              ))}
            </Strip>
          </View>
        )}
        {choosable && (
          <DovePrimaryButton delta={4} title={t('Choose')} disabled={!pack} onPress={() => choose(pack)} />
        )}
      </>
    );
  };
  return <PackagePage params={route.params} stars={exchangeQozStar} more={more} />;
}

const styles = StyleSheet.create({
  // The next one looks in at the edge.
  other: { width: Math.min(300, Const.fullScreenWidth - 60) },
});

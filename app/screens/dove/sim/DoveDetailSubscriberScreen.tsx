import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useContext, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { NumberPackage, ServiceRecord } from '@/services/api/SubscriberApi';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PictureButton from '@/shared/components/buttons/PictureButton';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import MainBar from '@/shared/components/layout/MainBar';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import DoveTabListPackage from '@/shared/components/lists/DoveTabListPackage';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import ListLoading from '@/shared/components/lists/ListLoading';
import AppText from '@/shared/components/text/AppText';
import { fetchConfig } from '@/store/app/operations';
import { useSwitch } from '@/store/app/selectors';
import { useKnown } from '@/store/known/useKnown';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import { priceText } from '@/utils/priceText';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { once } from '@/utils/once';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { sameId } from '@/utils/sameId';
import ESimDeviceSheet from './package/ESimDeviceSheet';
import { lockNumber } from './package/lockNumber';
import { packagesPrice, servicesPrice } from './package/numberOffer';
import PriceSum from './package/PriceSum';
import ServiceList from './package/ServiceList';
import { useNumberOffer } from './package/useNumberOffer';
import type { SimSteps } from './params';
import GlowCard from '@/shared/components/cards/GlowCard';
import { simPrice } from './parts/prices';
import { Partner } from './parts/Partner';
import { toStep } from './parts/toStep';

type Props = BottomTabScreenProps<SimSteps, 'DoveSearchSubscriberScreen_step1'>;

/** The partner whose users come for one number with one package. */
const PARTNER = 'rudivo';
const LOCK = 'lock number';

/** The second step of buying a SIM: what goes with the number. The way on reserves it. */
export default function DoveDetailSubscriberScreen({ navigation, route }: Props) {
  const from = useContext(Partner);
  const { chosenPackageId, chosenServiceId } = route.params ?? {};
  const { icons, colors } = useAppTheme();
  const { sim, choice, status, choose, switchESim, reload } = useNumberOffer(route.params, from);
  const { packages, services } = choice;
  // One that was ticked can still be unticked.
  const noESim = useSwitch('is_esim_disabled') && !sim.is_eSim;
  const [showsDevices, setShowsDevices] = useState(false);
  const busy = useBusy(LOCK);
  const fade = useTopFade();
  const goesOn = useGoesOn(fade.list);
  const later = useLaterMove();
  const isPartner = from === PARTNER;
  // Whether there are eSIMs, the configuration says.
  const config = useKnown(fetchConfig);
  const isLoading = status === 'loading' || !(config.here || config.failed);

  // Their white panels lie on a white sheet: a rim tells where they end.
  const { borderColor } = plate(colors);
  const card = useMemo(() => ({ borderWidth: 1.5, borderColor }), [borderColor]);

  const choosePackage = (chosen: NumberPackage) => {
    choose({ packages: [chosen] });
    recordCTEvent('dichvu_kh_chon_goicuoc', { ma_goi: chosen.code });
  };
  const toggleService = (service: ServiceRecord) => {
    const others = services.filter(({ id }) => !sameId(id, service.id));
    choose({ services: others.length < services.length ? others : [...services, service] });
  };

  // The package's own page gives back what was chosen there.
  const takeChosen = useEffectEvent(() => {
    if (chosenPackageId) {
      navigation.setParams({ chosenPackageId: null });
      const chosen = sim.listPackage.find(({ id }) => sameId(id, chosenPackageId));
      if (chosen) choosePackage(chosen);
    }
    if (chosenServiceId) {
      navigation.setParams({ chosenServiceId: null });
      const chosen = sim.listService.find(({ id }) => sameId(id, chosenServiceId));
      if (chosen && !services.includes(chosen)) choose({ services: [...services, chosen] });
    }
  });
  useEffect(() => takeChosen(), [chosenPackageId, chosenServiceId]);

  const latest = useRef({ sim, choice });
  latest.current = { sim, choice };
  const submit = () =>
    once(LOCK, async () => {
      void buildEvent('muasim_step4', { package_name: packages[0]?.code });
      const { msisdn } = sim;
      // Whoever has gone back meanwhile may be choosing another number.
      const wanted = () =>
        navigation.isFocused() && latest.current.sim.msisdn === msisdn ? latest.current : null;
      if (await lockNumber(msisdn, wanted)) later(() => toStep('DoveSearchSubscriberScreen_step2'));
    });

  const prices = {
    sim: simPrice(sim),
    packages: packagesPrice(packages),
    services: servicesPrice(services),
  };
  const total = prices.sim + prices.packages + prices.services;
  const chosenIds = packages.map(({ id }) => id);

  const price = (
    <AppText kind="titleS20" style={styles.price}>
      {priceText(prices.sim)}
    </AppText>
  );

  const numberCard = (
    <GlowCard style={styles.number}>
      <View style={styles.row}>
        <AppText kind="titleS24" color="primaryDarkBg">
          {formatPhoneNumber(sim.msisdn)}
        </AppText>
        {noESim && price}
      </View>
      {!noESim && (
        <View style={styles.row}>
          <CheckBoxText
            text={t('eSIM')}
            textStyle={{ fontSize: 14, color: colors.primaryText }}
            checked={Boolean(sim.is_eSim)}
            disabled={status !== 'ready'}
            onValueChange={(on) => {
              if (on) void buildEvent('muasim_step3');
              switchESim();
            }}
          />
          <PictureButton
            label="Danh sách thiết bị hỗ trợ eSIM"
            icon={icons.icInfo}
            iconStyle={[styles.info, { tintColor: colors.secondary1 }]}
            hitSlop={12}
            onPress={() => setShowsDevices(true)}
          />
          {price}
        </View>
      )}
    </GlowCard>
  );

  const partnerHead = (
    <View style={styles.partner}>
      <AppText center>Bạn đã chọn số:</AppText>
      <AppText center kind="titleS18" color="primary">
        {formatPhoneNumber(sim.msisdn)}
      </AppText>
      <AppText center>Số này yêu cầu sử dụng gói cước sau:</AppText>
    </View>
  );

  return (
    <View style={styles.screen}>
      <ScrollView
        {...goesOn.page}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {isPartner ? partnerHead : numberCard}
        {isLoading && <ListLoading columns={1} rows={3} height={130} gap={12} style={styles.loading} />}
        {status === 'failed' && (
          <View style={styles.failed}>
            <ListEmptyComponent
              isSpoken
              message="Chưa xem được gói cước của số này"
              messageStyle={{ color: colors.secondaryText }}
              style={styles.notice}
            />
            <DoveNegativeButton delta={4} width={160} title="Thử lại" onPress={reload} />
          </View>
        )}
        {sim.newListPackage.length > 0 && !isLoading && (
          <View>
            {!isPartner && <SectionTitle need={packages.length > 0}>{t('Hot deal packages')}</SectionTitle>}
            <DoveTabListPackage
              packageLists={sim.newListPackage}
              action="radio"
              packageStyle={card}
              selectedIds={chosenIds}
              disabledActionIds={chosenIds}
              onPress={(offer: NumberPackage) => {
                recordCTEvent('trangchu_chitietgoi', { ma_goi: offer.packageCode });
                NavigatorUtil.gotoDoveDetailPackage(undefined, offer.id, false, true);
              }}
              onActionPress={choosePackage}
            />
          </View>
        )}
        {sim.listService.length > 0 && !isLoading && (
          <View>
            <SectionTitle>{t('And many add-ons services')}</SectionTitle>
            <ServiceList services={sim.listService} chosen={services} onToggle={toggleService} />
          </View>
        )}
      </ScrollView>
      <TopFade height={24} opacity={fade.opacity} />
      {goesOn.sign}
      <MainBar>
        <PriceSum
          parts={[
            { label: 'SIM', amount: prices.sim },
            ...(packages.length ? [{ label: 'Gói cước', amount: prices.packages }] : []),
            ...(services.length ? [{ label: 'Dịch vụ', amount: prices.services }] : []),
          ]}
          total={total}
        />
        <DovePrimaryButton
          delta={4}
          title={isPartner ? `${t('Checkout')} ${priceText(total)}` : t('Checkout')}
          disabled={status !== 'ready' || isLoading}
          busy={busy}
          onPress={() => void submit()}
        />
      </MainBar>
      <ESimDeviceSheet visible={showsDevices} onClose={() => setShowsDevices(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 20 },
  number: {
    borderRadius: 12,
    gap: 10,
    paddingTop: 16,
    paddingBottom: 16,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  price: { marginLeft: 'auto' },
  info: { width: 20, height: 20 },
  partner: { gap: 6, paddingVertical: 10 },
  loading: { marginTop: 20, paddingBottom: 4 },
  failed: { alignItems: 'center', gap: 16, paddingVertical: 40 },
  notice: { flexGrow: 0, height: 'auto' },
});

import { useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState, type ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { useScrollToEnd } from '@/hooks/useScrollToEnd';
import { useStepAside } from '@/hooks/useStepAside';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import type { Package } from '@/services/api/PackageApi';
import DoveGradientPackagePicker from '@/shared/components/cards/DoveGradientPackagePicker';
import DovePackagePicker from '@/shared/components/cards/DovePackagePicker';
import { getDoveGradientPickerHeight } from '@/shared/components/cards/packageHeights';
import Awaited from '@/shared/components/layout/Awaited';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveRenderDelay from '@/shared/components/layout/DoveRenderDelay';
import { useClockShade } from '@/shared/components/layout/useClockShade';
import DoveTabListPackage, { heightOfPackages } from '@/shared/components/lists/DoveTabListPackage';
import { shelvesOf, trimPackage } from '@/shared/packages/packageShelves';
import { usePackageRow } from '@/shared/packages/usePackageRow';
import { useSimActivation } from '@/shared/useSimActivation';
import { AccountActions } from '@/store/account/AccountSlice';
import { fetchConfig, getPackages } from '@/store/app/operations';
import { useHotPackageList, usePackageList } from '@/store/app/selectors';
import { useMyCoin } from '@/store/dove/balances';
import { useGetPassportBanner, useStoreBanner, useStoreBg } from '@/store/dove/season';
import { useDoveConfig, useMyPassport, useTopupZorbitRewards } from '@/store/dove/selectors';
import { useAppDispatch } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import type { HomeTabs } from '../params';
import DoveAssistantFloatButton from '../parts/DoveAssistantFloatButton';
import Dusk from '../parts/Dusk';
import TabEnd from '../parts/TabEnd';
import { CARD, SIDE } from '../parts/layout';
import Plates from '../parts/Plates';
import Poster from '../parts/Poster';
import TabSection from '../parts/TabSection';
import UtilityPages, { type Utility } from '../parts/UtilityPages';
import StoreBalances from './StoreBalances';

const { fullScreenWidth: W } = Const;
/** The ring of a pull turns this long: the balances come when they come. */
const TURN = 2000;
const OFFER = 200;
/** Of the offers' pictures. */
const OFFER_RATIO = 200 / 72;
const BANNER_RATIO = 350 / 82;
/** One and a part of the next are in view: more stand behind them. */
const TOPPING = Math.round((W - SIDE - 10) / 1.36);
/** What a card casts below itself. */
const BELOW = 8;
/** Of what the list of packages keeps free below its cards, besides the phone's own bar: the next heading follows. */
const SPARE = 20;
const PACKAGE = Math.min(300, W - 20);
/** The room of the tabs above the main packages. */
const TABS = 70;

const openPackage = ({ id }: Package) => NavigatorUtil.gotoDoveDetailPackage(undefined, id, true, false);
const buySim = () => NavigatorUtil.goToDoveMuaSim();

interface ShelfProps {
  title: string;
  /** Of its cards, for the plates that hold their places. */
  size: { width: number; height: number };
  /** The cards are drawn so much later than the page (ms). */
  delay: number;
  /** Between the cards. */
  gap?: number;
  children: ReactElement[];
}

/** A row of cards that runs off the edge. */
function Shelf({ title, size, delay, gap = 10, children }: ShelfProps) {
  const plates = <Plates {...size} />;
  return (
    <TabSection title={title}>
      {children.length ? (
        <DoveRenderDelay delay={delay} until={plates}>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={[styles.shelf, { gap }]}
            style={styles.row}
          >
            {children}
          </ScrollView>
        </DoveRenderDelay>
      ) : (
        plates
      )}
    </TabSection>
  );
}

function Banner({ picture, label, onPress }: { picture?: string; label: string; onPress?: () => void }) {
  if (!picture) return null;
  return (
    <Poster
      picture={picture}
      width={CARD}
      ratio={BANNER_RATIO}
      label={label}
      role="link"
      style={styles.banner}
      onPress={onPress}
    />
  );
}

function useStoreUtilities(): Utility[] {
  const { icons } = useAppTheme();
  const activate = useSimActivation();
  return [
    { title: t('buy_sim'), icon: icons.icDoveBuySim, onPress: buySim },
    ...(activate ? [{ title: t('ActiveSim'), icon: icons.icDoveActiveSim, onPress: activate }] : []),
    {
      title: t('store_list'),
      icon: icons.icDoveList,
      onPress: () => NavigatorUtil.navigate('DoveStorePickerScreen'),
    },
    {
      title: t('Lookup order'),
      icon: icons.icDoveTruck,
      onPress: () => NavigatorUtil.gotoDoveLookupOrderScreen(),
    },
  ];
}

/** Sums whose top-up earns Zorbit. The picture of each says how much. */
function TopUpOffers() {
  const offers = useTopupZorbitRewards();
  const { here, failed } = useKnown(fetchConfig);
  if (!offers.length && (here || failed)) return null;
  return (
    <Shelf
      title="Nạp tiền nhận Zorbit"
      delay={250}
      gap={12}
      size={{ width: OFFER, height: OFFER / OFFER_RATIO }}
    >
      {offers.map(({ amount, zorbit, bg }, i) => (
        <Poster
          key={i}
          picture={bg}
          width={OFFER}
          ratio={OFFER_RATIO}
          label={`Nạp ${formatCurrency(amount)}, nhận ${formatCurrency(zorbit, true)} Zorbit`}
          role="button"
          onPress={() => NavigatorUtil.topUpOwn({ card: 'bank', amount })}
        />
      ))}
    </Shelf>
  );
}

function HotPackages() {
  const packages = useHotPackageList().map(trimPackage);
  const { here, failed } = useKnown(getPackages);
  if (!packages.length && (here || failed)) return null;
  const height = packages.length ? Math.max(...packages.map(getDoveGradientPickerHeight)) : 194;
  return (
    <Shelf title={`${t('Hot packages')} 🔥`} delay={350} size={{ width: PACKAGE, height }}>
      {packages.map((offer) => (
        <DoveGradientPackagePicker
          key={offer.id}
          package={offer}
          style={styles.card}
          onPress={() => openPackage(offer)}
        />
      ))}
    </Shelf>
  );
}

/** The packages that a number lives on, by how long they run. */
function MainPackages({ packages, chosen }: { packages: Package[][]; chosen?: (string | number)[] }) {
  const known = useKnown(getPackages);
  const row = usePackageRow({ chosen, bar: useAppTheme().colors.progressBarGradient });
  const { bottom } = useSafeAreaInsets();
  const height = TABS + heightOfPackages(packages[0] ?? [], { horizontal: true, useGradient: true });
  return (
    <TabSection title={t('Main packages')}>
      {!packages.length && !known.here && (
        <Awaited open waits={[known]} what="các gói cước" style={styles.awaited} />
      )}
      <DoveRenderDelay
        delay={300}
        until={packages.length ? <Plates width={PACKAGE} height={height} /> : null}
      >
        <DoveTabListPackage
          {...row}
          useGradient
          style={{ marginBottom: -bottom - SPARE }}
          packageLists={packages}
          packageStyle={styles.card}
          onPress={openPackage}
        />
      </DoveRenderDelay>
    </TabSection>
  );
}

function Toppings({ packages }: { packages: Package[] }) {
  if (!packages.length) return null;
  return (
    <Shelf title={t('Topping packages')} delay={350} size={{ width: TOPPING, height: 240 }}>
      {packages.map((offer) => (
        <DovePackagePicker
          key={offer.id}
          package={offer}
          style={styles.topping}
          onPress={() => openPackage(offer)}
        />
      ))}
    </Shelf>
  );
}

/** The shop window: packages, ways to pay for them, and SIMs. */
export default function DoveStoreScreen() {
  const dispatch = useAppDispatch();
  const { params } = useRoute<RouteProp<HomeTabs, 'DoveStoreScreen'>>();
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const background = useStoreBg();
  const banner = useStoreBanner();
  const bannerLink = useDoveConfig()?.DOVE_STORE_BANNER_DEEPLINK as unknown;
  const passportBanner = useGetPassportBanner();
  const passport = useMyPassport();
  const utilities = useStoreUtilities();
  const list = usePackageList();
  const { main, toppings } = useMemo(() => shelvesOf(list), [list]);
  const scroll = useRef<ScrollView>(null);
  const { aside, onScroll } = useStepAside();
  const clock = useClockShade(onScroll);
  // The end lies further down once the packages are there.
  const offers = useKnown(getPackages);
  useScrollToEnd(scroll, offers.here || offers.failed);
  // Not shown here, but loaded anew where it may have changed.
  useMyCoin();

  const [refreshing, setRefreshing] = useState(false);
  const spinner = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(spinner.current), []);
  const refresh = async () => {
    setRefreshing(true);
    spinner.current = setTimeout(() => setRefreshing(false), TURN);
    const { meta } = await dispatch(AccountActions.thunkGetProfile(undefined));
    if (meta.requestStatus === 'fulfilled') void dispatch(LoyaltyAction.loadProfile());
  };

  return (
    <DoveBackground>
      <ScrollView
        ref={scroll}
        {...clock.list}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
        refreshControl={
          passport ? (
            <PullToRefresh
              refreshing={refreshing}
              color={colors.labelColor}
              onRefresh={() => void refresh()}
            />
          ) : undefined
        }
      >
        <ErrorableImage source={background} width={W} style={styles.background} />
        <View style={{ height: top + 8 }} />
        <StoreBalances />
        <Banner
          picture={banner}
          label="Ưu đãi của mùa"
          onPress={typeof bannerLink === 'string' ? () => NavigatorUtil.gotoDeepLink(bannerLink) : undefined}
        />
        {passport === null && (
          <Banner picture={passportBanner} label="Nhận hộ chiếu Velkor" onPress={buySim} />
        )}
        <TabSection title="Tiện ích">
          <UtilityPages items={utilities} />
        </TabSection>
        <TopUpOffers />
        <HotPackages />
        <MainPackages packages={main} chosen={params?.defaultSelectedPackageIds} />
        <Toppings packages={toppings} />
        <TabEnd />
      </ScrollView>
      {clock.shade}
      <Dusk />
      <DoveAssistantFloatButton event="cuahang_chatgpt" aside={aside} />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  awaited: { minHeight: 220 },
  // The last cards end clear of the bar.
  page: { paddingBottom: 28 },
  background: { position: 'absolute', top: 0, left: 0 },
  banner: { marginTop: 16, marginHorizontal: SIDE },
  // The cards' edges need room, the next heading doesn't.
  row: { marginBottom: -BELOW },
  shelf: { paddingHorizontal: SIDE, paddingBottom: BELOW },
  card: { width: PACKAGE },
  topping: { flexGrow: 0, flexShrink: 0, flexBasis: TOPPING },
});

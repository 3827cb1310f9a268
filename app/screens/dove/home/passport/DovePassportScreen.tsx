import { useRoute, type RouteProp } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { useStepAside } from '@/hooks/useStepAside';
import PullToRefresh from '@/platform/refreshControl';
import { useEffectEvent } from '@/platform/useEffectEvent';
import Awaited from '@/shared/components/layout/Awaited';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveRenderDelay from '@/shared/components/layout/DoveRenderDelay';
import { useClockShade } from '@/shared/components/layout/useClockShade';
import { AccountActions } from '@/store/account/AccountSlice';
import { initPackages } from '@/store/account/operations';
import { useProfiles, useRegisteredPackages, useVelkorUser } from '@/store/account/selectors';
import { useInReview } from '@/store/app/selectors';
import { useMyCoin, useMyZorbit } from '@/store/dove/balances';
import { usePassportBg } from '@/store/dove/season';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useMyPassport } from '@/store/dove/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { thunkGetFeatureSubscriber } from '@/store/subscriber/operations';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { recordCTEvent } from '@/utils/recordCTEvent';
import type { HomeTabs } from '../params';
import DoveAssistantFloatButton from '../parts/DoveAssistantFloatButton';
import Dusk from '../parts/Dusk';
import TabEnd from '../parts/TabEnd';
import TabHeader from '../parts/TabHeader';
import TabSection from '../parts/TabSection';
import UtilityPages from '../parts/UtilityPages';
import DovePromotionTray from '../promotions/DovePromotionTray';
import { useTourRecord } from '../shell/useTour';
import { useTourTarget } from '../shell/useTourTarget';
import { reachedThreshold } from './allowances';
import ConfiguredBanner from './ConfiguredBanner';
import CurrentPackages from './CurrentPackages';
import { FeaturedNumber, GuestBanner } from './GuestOffers';
import MiniApps from './MiniApps';
import PassportBlock, { PassportAwaited } from './PassportBlock';
import PassportCheck from './PassportCheck';
import PromotionAccounts from './PromotionAccounts';
import { usePassportUtilities } from './usePassportUtilities';
import { usePromotions } from './usePromotions';

const { fullScreenWidth: W } = Const;
const EVENT = 'hochieu_chatgpt';
/** The ring of a pull turns this long: the balances come when they come. */
const TURN = 2000;

/** The guided tour's targets on this tab, and the scrolls that bring them into sight. */
function useTourOnPassport(scrollTo: (y: number) => void, there: { block: boolean; packages: boolean }) {
  const { showingTooltip } = useTourRecord();
  const start = useRef<View>(null);
  const block = useRef<View>(null);
  const packages = useRef<View>(null);
  useTourTarget('Step_9', block, { direction: 'up', horizontal: 'left', isThere: there.block });
  const findPackages = useTourTarget('Step_10', packages, {
    direction: 'up',
    horizontal: 'left',
    middle: true,
    isThere: there.packages,
  });
  const follow = useEffectEvent(() => {
    if (showingTooltip === 'Step_9') scrollTo(0);
    // The passport may have come since, and pushed them down.
    else if (showingTooltip === 'Step_10')
      start.current?.measureInWindow((_, top) => findPackages((distance) => scrollTo(distance - top)));
  });
  useEffect(() => follow(), [showingTooltip]);
  return { start, block, packages };
}

/** The subscriber's account: what they can spend, what their packages still hold, and where to go with it. */
export default function DovePassportScreen() {
  const dispatch = useAppDispatch();
  const { params } = useRoute<RouteProp<HomeTabs, 'DovePassportScreen'>>();
  const { colors } = useAppTheme();
  const background = usePassportBg();
  const isSubscriber = useVelkorUser();
  const inReview = useInReview();
  const passport = useMyPassport();
  const hasPassport = Boolean(passport);
  const isWithout = passport === null;
  const [mascot, loyalty] = [useKnown(thunkGetDoveUser), useKnown(loadProfile)];
  const askAgain = () => {
    if (!mascot.here) mascot.again();
    if (!loyalty.here) loyalty.again();
  };
  const profiles = useProfiles();
  const packages = useRegisteredPackages();
  const inUse = useKnown(isSubscriber ? initPackages : null);
  const zorbit = useMyZorbit();
  // Whoever comes here first, by a link, has a passport as well: it comes with the mascot.
  useMyCoin();
  const featured = useAppSelector(({ subscriber }) => subscriber.listFeatureSubscriber?.[0]);
  const promotions = usePromotions();
  const [hidden, setHidden] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const { aside, onScroll } = useStepAside();
  const clock = useClockShade(onScroll);
  const scrollTo = (y: number) => scroll.current?.scrollTo({ y, animated: true });
  const tour = useTourOnPassport(scrollTo, { block: hasPassport, packages: packages.length > 0 });

  const [main, extra] = useMemo(() => {
    const accounts = Array.isArray(profiles) ? profiles : [];
    const isMain = ({ type }: { type?: unknown }) => String(type) === '1';
    return [accounts.find(isMain), accounts.filter((one) => !isMain(one))];
  }, [profiles]);

  const loadNumbers = useCallback(async () => {
    setRefreshing(true);
    await dispatch(thunkGetFeatureSubscriber({ sizeOfPage: 50 }));
    setRefreshing(false);
  }, [dispatch]);
  const loadFirst = useEffectEvent(() => {
    if (isWithout) void loadNumbers();
  });
  useEffect(() => loadFirst(), [isWithout]);

  useEffect(() => {
    for (const { packageCode } of reachedThreshold(packages))
      recordCTEvent('Data_Threshold_Reached', { package_name: packageCode });
  }, [packages]);

  const spinner = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(spinner.current), []);
  const refresh = () => {
    if (isWithout) return void loadNumbers();
    setRefreshing(true);
    spinner.current = setTimeout(() => setRefreshing(false), TURN);
    void dispatch(AccountActions.thunkGetProfile(undefined));
    void dispatch(AccountActions.initAccount());
  };

  /** Balances that are shown are fresh ones; the main account's come from the network itself. */
  const toggle = useCallback(
    (forceUpdate?: true) => {
      setHidden(!hidden);
      if (hidden) void dispatch(AccountActions.thunkGetProfile(forceUpdate));
    },
    [hidden, dispatch],
  );
  const toggleMain = useCallback(() => toggle(true), [toggle]);
  const toggleExtra = useCallback(() => toggle(), [toggle]);

  const [trayTop, setTrayTop] = useState(0);
  useEffect(() => {
    if (params?.scrollToPromotion && trayTop) scroll.current?.scrollTo({ y: trayTop, animated: true });
  }, [params, trayTop]);

  return (
    // The night behind the page's round corners is the one that the page begins with.
    <DoveBackground fromTop>
      <PassportCheck />
      <ScrollView
        ref={scroll}
        {...clock.list}
        showsVerticalScrollIndicator={false}
        style={styles.page}
        refreshControl={<PullToRefresh refreshing={refreshing} color={colors.primary} onRefresh={refresh} />}
      >
        <View ref={tour.start} collapsable={false} />
        <ErrorableImage source={background} width={W} style={styles.background} />
        <TabHeader title={t('Passport')} />
        {passport && (
          <PassportBlock
            passport={passport}
            until={main?.expireDate}
            zorbit={zorbit}
            hidden={hidden}
            onToggle={toggleMain}
            blockRef={tour.block}
          />
        )}
        {passport === undefined && (
          <PassportAwaited again={mascot.failed || loyalty.failed ? askAgain : undefined} />
        )}
        {passport === null && featured?.msisdn ? <FeaturedNumber msisdn={String(featured.msisdn)} /> : null}
        <GuestBanner />
        {isSubscriber && extra.length > 0 && (
          <PromotionAccounts accounts={extra} hidden={hidden} onToggle={toggleExtra} />
        )}
        <TabSection title="Tiện ích">
          <UtilityPages items={usePassportUtilities(EVENT)} arrows />
        </TabSection>
        <ConfiguredBanner />
        {packages.length > 0 && <CurrentPackages packages={packages} listRef={tour.packages} />}
        {isSubscriber && !packages.length && !inUse.here && (
          <TabSection title={t('Current packages')}>
            <Awaited waits={[inUse]} what="các gói đang dùng" style={styles.awaited} />
          </TabSection>
        )}
        {!inReview && promotions.length > 0 && (
          <DoveRenderDelay>
            <DovePromotionTray
              promotions={promotions}
              style={styles.tray}
              titleStyle={{ color: colors['titleColorTab-DovePassportScreen'] }}
              onLayout={({ nativeEvent: { layout } }) => setTrayTop(layout.y)}
            />
          </DoveRenderDelay>
        )}
        <DoveRenderDelay>
          <MiniApps />
        </DoveRenderDelay>
        <TabEnd />
      </ScrollView>
      {clock.shade}
      <Dusk />
      <DoveAssistantFloatButton event={EVENT} aside={aside} />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  background: { position: 'absolute', top: 0, left: 0 },
  tray: { marginTop: 24 },
  // As high as the cards that take its place.
  awaited: { height: 174 },
});

import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useLasting } from '@/hooks/useLasting';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import { signRoom } from '@/platform/signRoom';
import { useEffectEvent } from '@/platform/useEffectEvent';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DriftingSky from '@/shared/components/layout/DriftingSky';
import DoveRenderDelay from '@/shared/components/layout/DoveRenderDelay';
import { useClockShade } from '@/shared/components/layout/useClockShade';
import { hasBegun } from '@/store/dove/begunMissions';
import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { useLogged, useMyName } from '@/store/account/selectors';
import { useInReview } from '@/store/app/selectors';
import { useBoxShopGiftBoxs, useMyCoin, useMyZorbit } from '@/store/dove/balances';
import { useDoveConfig, useMyPako } from '@/store/dove/selectors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { isValidNumber } from '@/utils/isValidNumber';
import { settleAll } from '@/utils/settleAll';
import type { HomeTabs } from './params';
import CareTiles from './mascot/CareTiles';
import DoveHomeHeader from './header/DoveHomeHeader';
import DovePetV2 from '@/shared/components/mascot/DovePetV2';
import DoveSideMenu from './header/DoveSideMenu';
import FloatButton from './promotions/FloatButton';
import Gallery from './promotions/Gallery';
import Dusk from './parts/Dusk';
import TabEnd, { useMusicRoom } from './parts/TabEnd';
import { isHomeInView } from './parts/isHomeInView';
import { layoutOf } from './parts/layout';
import MissionCards from './missions/MissionCards';
import MascotStage from './mascot/MascotStage';
import { openBoxShop } from './promotions/openMiniApp';
import Scene from './parts/Scene';
import Night from './mascot/Night';
import { useCounter } from './header/useCounter';
import { useFlinch } from './mascot/useFlinch';
import { useHomeLoads } from './parts/useHomeLoads';
import { useHomePrompts } from './parts/useHomePrompts';
import { useMascotCare } from './mascot/useMascotCare';
import { useTourTarget } from './shell/useTourTarget';
import { useUnreadCount } from './header/useUnreadCount';
import { useUsableVouchers } from '@/shared/vouchers/useUsableVouchers';
import { useTourRecord } from './shell/useTour';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const AT_TOP = ['Step_1', 'Step_2', 'Step_3', 'Step_4', 'Step_5'];

const goTo = {
  coins: () => NavigatorUtil.navigate('DoveCoinHistoryScreen'),
  zorbit: () => NavigatorUtil.navigate('DoveCoinHistoryScreen', { tab: 'Zorbit' }),
  notifications: () => NavigatorUtil.navigate('DoveNotificationListScreen'),
  seasonMap: () => NavigatorUtil.navigate('DoveSeasonMaps'),
  ranking: () => NavigatorUtil.navigate('DoveRankRaceScreen'),
  vouchers: () => NavigatorUtil.navigate('DoveVoucherScreen'),
};

/** How much of its level the mascot has behind it. */
const progressOf = ({ exp, Level }: ReturnType<typeof useMyPako>) => {
  if (![exp, Level?.expStart, Level?.expEnd].every(isValidNumber)) return 0;
  const range = Level!.expEnd - Level!.expStart;
  return range > 0 ? Math.min(1, Math.max(0, (Number(exp) - Level!.expStart) / range)) : 0;
};

/** The tour's targets on this screen, and the scrolls that bring them into sight. */
function useTourOnHome(scrollTo: (y: number) => void) {
  const record = useTourRecord();
  const refs = {
    tiles: useRef<View>(null),
    coin: useRef<View>(null),
    zorbit: useRef<View>(null),
    boxes: useRef<View>(null),
    vouchers: useRef<View>(null),
    journey: useRef<View>(null),
  };
  useTourTarget('Step_1', refs.tiles, { direction: 'up', horizontal: 'left' });
  useTourTarget('Step_2', refs.coin, { direction: 'down', horizontal: 'left' });
  useTourTarget('Step_3', refs.zorbit, { direction: 'down', horizontal: 'right' });
  useTourTarget('Step_4', refs.boxes, { direction: 'up', horizontal: 'right' });
  useTourTarget('Step_5', refs.vouchers, { direction: 'up', horizontal: 'right' });
  const findJourney = useTourTarget('Step_6', refs.journey, {
    direction: 'up',
    horizontal: 'left',
    middle: true,
  });
  const { showingTooltip } = record;

  const before = useRef(showingTooltip);
  const follow = useEffectEvent(() => {
    const hasEnded = Boolean(before.current) && !showingTooltip;
    before.current = showingTooltip;
    if (showingTooltip === 'Step_6') findJourney(scrollTo);
    else if (hasEnded || AT_TOP.some((step) => showingTooltip?.includes(step))) scrollTo(0);
  });
  useEffect(() => follow(), [showingTooltip]);

  return refs;
}

/** The mascot's room: care, balances, the season's journey and the day's missions. */
export default function DoveHomeScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<HomeTabs, 'DoveHomeScreen'>>();
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const { top } = useSafeAreaInsets();
  const logged = useLogged();
  const inReview = useInReview();
  const pako = useMyPako();
  const coin = useMyCoin();
  const promotions = useBoxShopGiftBoxs();
  const boxShopId = useDoveConfig()?.MINIAPP_ID_BOX_SHOP as unknown;
  const isToFeed = useAppSelector(({ dove }) => hasBegun(dove, 'FEED_PAKO_JOURNEY'));
  const music = useMusicRoom();
  const layout = useMemo(() => layoutOf(logged, top, music), [logged, top, music]);
  const care = useMascotCare(coin);
  const touch = useFlinch();
  const { openBoxes } = useLasting({
    openBoxes: () => void openBoxShop(boxShopId, promotions, pako.passportType),
  });
  const scroll = useRef<ScrollView>(null);
  const clock = useClockShade();
  const scrollTo = (y: number) => scroll.current?.scrollTo({ y, animated: true });
  const refs = useTourOnHome(scrollTo);
  const [refreshing, setRefreshing] = useState(false);
  useHomeLoads();
  useHomePrompts(coin);

  useWhileOnTop(() => {
    if (!isHomeInView() || !params?.scrollToTop) return;
    scrollTo(0);
    navigation.setParams({ scrollToTop: false } as never);
  }, [params]);
  useEffect(() => {
    // The feed tile must be in sight for the mission that needs it.
    if (isToFeed && isHomeInView()) scroll.current?.scrollTo({ y: 0, animated: true });
  }, [isToFeed]);

  const refresh = async () => {
    setRefreshing(true);
    await settleAll<unknown>([
      dispatch(thunkGetDoveUser()),
      dispatch(AccountActions.thunkGetProfile(undefined)),
      dispatch(LoyaltyAction.loadProfile()),
    ]);
    setRefreshing(false);
  };

  return (
    <DoveBackground>
      <ScrollView
        ref={scroll}
        {...clock.list}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
        refreshControl={
          logged ? (
            <PullToRefresh
              refreshing={refreshing}
              color={colors.labelColor}
              onRefresh={() => void refresh()}
            />
          ) : undefined
        }
      >
        <Scene top={layout.sceneTop} />
        <DriftingSky of="season" top={layout.skyTop} />
        <Night />
        <MascotStage
          layout={layout}
          top={top}
          showAwakeTalk={care.showAwakeTalk}
          showFullTalk={care.showFullTalk}
          touched={touch.style}
        />
        <View style={{ height: top + 8 }} />
        <DoveHomeHeader
          coin={useCounter(coin)}
          zorbit={useCounter(useMyZorbit())}
          layout={layout}
          expProgress={progressOf(pako)}
          levelCode={pako.Level?.levelCode}
          loggedIn={logged}
          layoutStep2Ref={refs.coin}
          layoutStep3Ref={refs.zorbit}
          onCoinPress={goTo.coins}
          onZorbitPress={goTo.zorbit}
        />
        <DoveSideMenu
          topOffset={top + 8 + layout.coinBtnHeight + 24}
          countUnReadNoti={useUnreadCount()}
          boxShopsTurns={(promotions ?? []).reduce((sum, { turn }) => sum + (Number(turn) || 0), 0)}
          availableVouchers={useUsableVouchers() ?? 0}
          inReview={inReview}
          layoutStep4Ref={refs.boxes}
          layoutStep5Ref={refs.vouchers}
          onNotiPress={goTo.notifications}
          onSeasonMapPress={goTo.seasonMap}
          onRankRacePress={goTo.ranking}
          onBoxesPress={openBoxes}
          onVoucherPress={goTo.vouchers}
        />
        {pako.petUserId ? <DovePetV2 petUserId={pako.petUserId} style={styles.pet} /> : null}
        <View style={[styles.name, { height: layout.nameHeight }]}>
          <Text
            numberOfLines={1}
            style={signRoom([
              Styles.Text.title(themeName),
              styles.words,
              { color: colors.doveHomeNameColor },
            ])}
          >
            {useMyName()}
          </Text>
        </View>
        <View style={{ height: layout.stageHeight }}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Pako"
            style={[styles.touch, layout.touch]}
            onPress={touch.flinch}
          />
        </View>
        <CareTiles {...care.tiles} layout={layout} rowRef={refs.tiles} />
        <Gallery />
        <DoveRenderDelay>
          <MissionCards journeyRef={refs.journey} />
        </DoveRenderDelay>
        <TabEnd />
      </ScrollView>
      {clock.shade}
      <Dusk />
      <FloatButton />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  // The season's place may be longer than what stands in it.
  page: { minHeight: '100%', overflow: 'hidden' },
  touch: { position: 'absolute', alignSelf: 'center' },
  pet: { position: 'absolute', top: H / 3, left: W / 8, zIndex: 1 },
  // Clear of the buttons at the right.
  name: { alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: 64 },
  // Where the stage is low, a cloud stands behind them.
  words: { textShadowColor: '#2B2580', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 4 },
});

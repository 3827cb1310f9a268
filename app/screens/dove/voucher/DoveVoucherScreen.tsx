import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useList } from '@/hooks/useList';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import DaySheet, { DAY_EDGE, DAY_RADIUS, DayLight } from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import Strip from '@/shared/components/layout/Strip';
import TopFade from '@/shared/components/layout/TopFade';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import { giftPicture } from '@/shared/vouchers/giftPicture';
import { useCommunityEnabled } from '@/store/app/selectors';
import { useVoucherBanner } from '@/store/dove/season';
import { useDoveConfig } from '@/store/dove/selectors';
import { useLogged } from '@/store/account/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useHeard } from '@/store/known/useKnown';
import { LoyaltyAction, type LoyaltyGift } from '@/store/loyalty/LoyaltySlice';
import { thunkGetTeleVoucher } from '@/store/loyalty/operations';
import { askSteadily } from '@/store/known/askSteadily';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { afterInteractions } from '@/utils/afterInteractions';
import DoveCardCatalogueGift from './parts/DoveCardCatalogueGift';
import MyVouchersCard from './parts/MyVouchersCard';
import OfferTile from './parts/OfferTile';
import { openGift } from './parts/openGift';

const WIDTH = Const.fullScreenWidth - 40;
const CARD = Const.fullScreenWidth - 50;
const BANNER = WIDTH / 3;
const SUGGESTED = 7;

const FAILED = 'Chưa tải được voucher.\nBạn thử lại sau ít phút nhé.';
const idOf = ({ giftId }: LoyaltyGift) => giftId;

const openMine = () => NavigatorUtil.navigate('CommunityMyGiftsScreen');

/** Where Zorbit is spent: what the user has, data vouchers, and gifts that they may like. */
export default function DoveVoucherScreen() {
  const dispatch = useAppDispatch();
  const { colors, images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { teleVouchers, voucherDicts } = useAppSelector(({ loyalty }) => loyalty);
  const logged = useLogged();
  const data = useHeard('thunkGetTeleVoucher');
  const banner = useVoucherBanner();
  const link = useDoveConfig()?.DOVE_VOUCHER_BANNER_DEEPLINK;
  const hasContest = useCommunityEnabled();
  const [isPinned, setPinned] = useState(false);
  const gifts = useList<LoyaltyGift>(
    async () => {
      const reply = await dispatch(
        LoyaltyAction.loadVoucherInCategory({ catId: null, page: 0, limit: 10 }),
      ).unwrap();
      return isSuccess(reply) ? { rows: rowsOf<LoyaltyGift>(reply.gifts, 'giftId') } : null;
    },
    { rows: voucherDicts.null?.gifts, idOf },
  );

  useEffect(() => {
    askSteadily(thunkGetTeleVoucher);
    const loads = [
      () => askSteadily(LoyaltyAction.loadProfile),
      () => askSteadily(LoyaltyAction.thunkGetDanhSachQua),
      () => askSteadily(LoyaltyAction.loadMyGifts),
    ].map(afterInteractions);
    return () => loads.forEach((one) => one.cancel());
  }, []);

  const nothing = () => {
    if (gifts.status === 'loading') return <ListLoading rows={3} height={84} style={styles.loading} />;
    if (gifts.status === 'failed') return <LoadFailed message={FAILED} onAgain={() => void gifts.again()} />;
    return <ListEmptyComponent style={styles.empty} messageStyle={{ color: colors.secondaryText }} />;
  };

  return (
    <DoveBackground>
      <DoveHeader headerText="Voucher" backgroundColor="transparent" />
      <View style={styles.page}>
        {isPinned && <DayLight />}
        <View style={[styles.window, isPinned && styles.pinned]}>
          <ScrollView
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) =>
              setPinned(nativeEvent.contentOffset.y >= (banner ? ABOVE : 0) + DAY_EDGE)
            }
            contentContainerStyle={styles.scroll}
          >
            <View style={[styles.ground, banner ? styles.belowBanner : null]}>
              <DaySheet style={[styles.sheet, { paddingBottom: bottom + 20 }]}>
                {banner ? <View style={styles.room} /> : null}
                <MyVouchersCard width={WIDTH} onPress={openMine} />
                {hasContest && (
                  <TouchableOpacity
                    accessibilityRole="button"
                    accessibilityLabel="Kho quà của tôi"
                    activeOpacity={0.8}
                    style={styles.contest}
                    onPress={openMine}
                  >
                    <ErrorableImage source={images.img_bts2024_voucher_store_banner} width={WIDTH} />
                  </TouchableOpacity>
                )}
                {teleVouchers !== undefined && teleVouchers.length > 0 && (
                  <>
                    <SectionTitle>Ưu đãi data</SectionTitle>
                    <Strip>
                      {teleVouchers.map((offer) => (
                        <OfferTile key={offer.code} offer={offer} />
                      ))}
                    </Strip>
                  </>
                )}
                {logged && !teleVouchers && !data.here && !data.failed && (
                  <>
                    <SectionTitle>Ưu đãi data</SectionTitle>
                    <ListLoading rows={1} columns={2} height={100} />
                  </>
                )}
                <View style={styles.suggested}>
                  <SectionTitle
                    end={
                      <TouchableOpacity
                        accessibilityRole="button"
                        hitSlop={12}
                        onPress={() => NavigatorUtil.navigate('DoveListingVoucherScreen')}
                      >
                        <AppText kind="titleS14" color="primaryShadow">
                          {t('See all')}
                        </AppText>
                      </TouchableOpacity>
                    }
                  >
                    Đề xuất cho bạn
                  </SectionTitle>
                </View>
                <View style={styles.gifts}>
                  {gifts.rows.slice(0, SUGGESTED).map((gift) => (
                    <DoveCardCatalogueGift
                      key={gift.giftId}
                      point={gift.point}
                      title={gift.title}
                      thumbnail={giftPicture(gift)}
                      expire={gift.expireDuration}
                      width={CARD}
                      onPress={() => openGift(gift)}
                    />
                  ))}
                  {!gifts.rows.length && nothing()}
                </View>
              </DaySheet>
            </View>
            {banner ? (
              <DoveBannerButton
                accessibilityLabel="Ưu đãi nổi bật"
                banner={{ uri: banner }}
                width={WIDTH}
                ratio={3}
                delta={0}
                borderRadius={20}
                // Until its picture is here.
                bgColor={colors.doveSecondaryButtonBg}
                shadowColor="transparent"
                style={styles.banner}
                onPress={
                  typeof link === 'string' && link ? () => NavigatorUtil.gotoDeepLink(link) : undefined
                }
              />
            ) : null}
          </ScrollView>
          {isPinned && <TopFade />}
        </View>
      </View>
    </DoveBackground>
  );
}

/** The banner stands out above the sheet's edge, which begins half a banner below the header. */
const ABOVE = BANNER / 2 - DAY_EDGE;

const styles = StyleSheet.create({
  page: { flex: 1 },
  window: { flex: 1, marginTop: DAY_EDGE, overflow: 'hidden' },
  // The sheet has come up to the header: its edge stays there.
  pinned: { borderTopLeftRadius: DAY_RADIUS, borderTopRightRadius: DAY_RADIUS },
  scroll: { flexGrow: 1 },
  ground: { flexGrow: 1 },
  belowBanner: { marginTop: ABOVE },
  banner: { position: 'absolute', top: ABOVE - BANNER / 4, left: 20 },
  room: { height: BANNER * 0.75 - 6 },
  sheet: { paddingHorizontal: 20, paddingTop: 20 },
  contest: { marginTop: 14 },
  // Its ends stand over those of the cards.
  suggested: { paddingHorizontal: (WIDTH - CARD) / 2 },
  gifts: { alignItems: 'center', gap: 14 },
  loading: { width: CARD },
  empty: { flexGrow: 0, height: 'auto', paddingVertical: 20 },
});

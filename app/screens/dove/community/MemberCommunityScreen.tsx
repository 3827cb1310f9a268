import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Image, ImageBackground, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useToday } from '@/hooks/useToday';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import DoveAvatarPicker from '@/shared/components/avatar/DoveAvatarPicker';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import AppText from '@/shared/components/text/AppText';
import ScreenName from '@/shared/components/text/ScreenName';
import { useMyName, useMyPhoneNumber } from '@/store/account/selectors';
import {
  useCommunityConfig,
  useCommunityRewards,
  useHallOfFameMember,
  useMyCommunity,
  useWeeklyPromotions,
} from '@/store/community/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import CommunityMissionProgressBar2025 from './parts/CommunityMissionProgressBar2025';
import ContestGround from './parts/ContestGround';
import GiftForTopSchool from './parts/GiftForTopSchool';
import HomeAwaited from './parts/HomeAwaited';
import HomeGround from './parts/HomeGround';
import { INNER, PANEL, units, WIDTH } from './parts/measures';
import MemberReward from './parts/MemberReward';
import MyPoints from './parts/MyPoints';
import RoundButtons, { type RoundButton } from './parts/RoundButtons';
import SchoolRankTab2025 from './parts/SchoolRankTab2025';
import { useFittingHome } from './parts/useFittingHome';
import { useHomeButtons } from './parts/useHomeButtons';
import { useMemberLoads } from './parts/useMemberLoads';
import { useShortRefresh } from './parts/useShortRefresh';
import { currentWeekIndex } from './parts/weeks';

/** What is on this week: a link with whom it is for, and its banner. */
function usePromotion() {
  // Weeks end with a day.
  useToday();
  const weeks = useWeeklyPromotions();
  const phone = useMyPhoneNumber();
  const promotion = weeks[currentWeekIndex(weeks)];
  if (!promotion || promotion.disabled) return null;
  const { deepLink = '', bannerImg } = promotion;
  const address = phone ? `${deepLink}&phone=${phone}` : deepLink;
  return { banner: bannerImg, open: () => NavigatorUtil.gotoDeepLink(address) };
}

function Door({ picture, width, label, onPress }: DoorProps) {
  const { images } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label.replace('\n', ' ')}
      onPress={onPress}
    >
      <ImageBackground
        source={images.viz2025_home_bgr_button}
        resizeMode="stretch"
        imageStyle={styles.face}
        style={styles.door}
      >
        <ErrorableImage source={images[picture]} width={units(width)} style={styles.doorPicture} />
        <AppText kind="titleS14" color="#FFFFFF">
          {label}
        </AppText>
      </ImageBackground>
    </TouchableOpacity>
  );
}
interface DoorProps {
  picture: 'viz2025_home_my_gift_store' | 'viz2025_home_point_history';
  width: number;
  label: string;
  onPress: () => void;
}

/** Of the mountain above the student's face: on most phones it leaves the way to the missions in view. */
const viewOf = (top: number) =>
  Math.max(
    72,
    Math.min(
      (Const.fullScreenHeight * 306) / 812 - top - 120,
      Const.floor - top - Const.fullScreenWidth - 260,
    ),
  );

/** The contest home of a student: points, stages, rewards, and who leads. */
export default function MemberCommunityScreen() {
  const { images, icons, colors } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const membership = useMyCommunity();
  const school = membership?.VELKOR_COMMUNITY_SCHOOL;
  const name = useMyName();
  const config = useCommunityConfig();
  const memberRewards = useCommunityRewards('MEMBER');
  const schoolRewards = useCommunityRewards('SCHOOL');
  const week = currentWeekIndex(useHallOfFameMember());
  const promotion = usePromotion();
  const focused = useIsFocused();
  const awaited = useFittingHome('MemberCommunityScreen');
  const loadAll = useMemberLoads('MemberCommunityScreen');
  const refresh = useShortRefresh(loadAll);

  // The first drawing holds no more than what is in view.
  const [ready, setReady] = useState(false);
  useEffect(() => setReady(true), []);

  const buttons = useHomeButtons();
  const turns: RoundButton[] = promotion
    ? [{ icon: 'icVIZ2025icTurn', label: 'Lượt quay', count: membership?.totalTurn, onPress: promotion.open }]
    : [];

  if (awaited) return <HomeAwaited membership={awaited} />;
  return (
    <ContestGround>
      <ScreenName>{t('back_to_school')}</ScreenName>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...refresh} color={colors.primary} />}
      >
        <HomeGround address={config.img_bts2024_home_bg_registed} otherwise={images.viz2025_home_bgr} />
        <DoveHeader headerText="" backgroundColor="transparent" />
        <RoundButtons top={top + 50} buttons={[...buttons, ...turns]} />
        <View style={{ height: viewOf(top) }} />
        <View style={styles.disc}>
          <DoveAvatarPicker size={97} />
        </View>
        <AppText kind="titleS18" color="#FFFFFF" numberOfLines={1} center style={styles.name}>
          {name}
        </AppText>
        <TouchableOpacity
          accessibilityRole="button"
          style={styles.toSchool}
          onPress={() => NavigatorUtil.navigate('CommunityMySchoolScreen')}
        >
          <View style={styles.school}>
            <AppText kind="titleS14" color="#FFFFFF" numberOfLines={1} style={styles.schoolName}>
              {school?.name}
            </AppText>
            <Image source={icons.icArrowRight} resizeMode="contain" style={styles.arrow} />
          </View>
        </TouchableOpacity>
        <AppText color="#FFFFFF" center style={styles.label}>
          {week < 0 ? 'Điểm tích lũy' : `Điểm tích lũy Tuần ${week + 1}`}
        </AppText>
        <MyPoints value={membership?.point} />
        <View style={styles.doors}>
          <Door
            picture="viz2025_home_my_gift_store"
            width={64}
            label={'Kho quà\ncủa tôi'}
            onPress={() => NavigatorUtil.navigate('CommunityMyGiftsScreen')}
          />
          <Door
            picture="viz2025_home_point_history"
            width={59}
            label={'Lịch sử\ntích điểm'}
            onPress={() => NavigatorUtil.navigate('CommunityPointHistoriesScreen')}
          />
        </View>

        {ready && (
          <View style={[styles.section, styles.first]}>
            <ErrorableImage source={images.viz2025_home_title_mission} width={units(195)} />
            <CommunityMissionProgressBar2025 width={WIDTH - 46} />
            <LinearGradient
              colors={['rgba(255,255,255,0.22)', 'rgba(255,255,255,0.06)']}
              style={styles.panel}
            >
              <View>
                <AppText kind="titleS16" color="#FFFFFF">
                  Tích điểm ngay thuii!!
                </AppText>
                <DovePrimaryButton
                  title="Thực hiện ngay"
                  width={151}
                  height={32}
                  style={styles.go}
                  onPress={() => NavigatorUtil.navigate('CommunityMyMissionScreen')}
                />
              </View>
              <Image source={icons.viz2025_home_icon_tich_diem} resizeMode="contain" style={styles.collect} />
            </LinearGradient>
          </View>
        )}
        {promotion?.banner && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Khuyến mãi trong tuần"
            style={styles.banner}
            onPress={promotion.open}
          >
            <ErrorableImage source={{ uri: promotion.banner }} width={INNER} />
          </TouchableOpacity>
        )}
        <MemberReward
          memberRewards={memberRewards}
          imgTitle={images.viz2025_home_title_remain_gift}
          remainingQuantity
        />
        <GiftForTopSchool schoolRewards={schoolRewards} isHideHeader />
        <View style={[styles.section, styles.leaders]}>
          <ErrorableImage source={images.viz2025_home_top_school_header} width={units(195)} />
        </View>
        <SchoolRankTab2025 scrollEnabled={false} isFocused={focused} wantLimit={20} />
        <DovePrimaryButton
          title="Khám phá Xếp hạng nào"
          width={INNER}
          style={styles.ranking}
          onPress={() => NavigatorUtil.navigate('CommunityRankScreen', { schoolId: school?.schoolId })}
        />
        <View style={{ height: bottom + 32 }} />
      </ScrollView>
    </ContestGround>
  );
}

const DOOR = (INNER - 16) / 2;

const styles = StyleSheet.create({
  disc: {
    width: 105,
    height: 105,
    borderRadius: 53,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  // The road of the mountain runs behind it.
  name: {
    marginTop: 10,
    marginHorizontal: 20,
    textShadowColor: 'rgba(22,18,93,0.9)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  // As high as a finger needs it.
  toSchool: { alignSelf: 'center', height: 44, justifyContent: 'center', marginTop: 2 },
  school: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: INNER,
    minHeight: 30,
    gap: 4,
    paddingHorizontal: 14,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.4)',
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  schoolName: { flexShrink: 1 },
  arrow: { width: 16, height: 16, tintColor: '#FFFFFF' },
  label: { marginTop: 8 },
  doors: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 20, marginTop: 8 },
  door: {
    width: DOOR,
    minHeight: 72,
    paddingHorizontal: 8,
    paddingBottom: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  face: { height: '100%' },
  doorPicture: { maxHeight: 64 },
  section: { alignItems: 'center', gap: 12, marginTop: 32 },
  // The rays of the prizes run out above it.
  leaders: { marginTop: 10 },
  // Short phones, too, show how far one has come.
  first: { marginTop: 20 },
  panel: {
    width: INNER,
    height: 88,
    marginTop: -4,
    paddingLeft: 18,
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.2)',
    backgroundColor: PANEL,
  },
  go: { marginTop: 8 },
  // Beside the words there is less room than it takes on narrow phones: its free corner lies over them.
  collect: { position: 'absolute', right: 0, bottom: -1, width: 139, height: 96 },
  banner: { alignSelf: 'center', marginTop: 16, borderRadius: 16, overflow: 'hidden' },
  ranking: { alignSelf: 'center', marginTop: 24 },
});

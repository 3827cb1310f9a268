import { useIsFocused } from '@react-navigation/native';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { CommunityApi } from '@/services/api/CommunityApi';
import DoveAvatarPicker from '@/shared/components/avatar/DoveAvatarPicker';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import TextGradient from '@/shared/components/contest/TextGradient';
import AppText from '@/shared/components/text/AppText';
import { useMyName } from '@/store/account/selectors';
import { useHallOfFameMember, useMyCommunity, useWeeklyPromotions } from '@/store/community/selectors';
import type { IconName } from '@/theme/AppTheme';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { INNER, WIDTH } from '@/screens/dove/community/parts/measures';
import { points } from '@/screens/dove/community/parts/points';
import { useMemberLoads } from '@/screens/dove/community/parts/useMemberLoads';
import { currentWeekIndex } from '@/screens/dove/community/parts/weeks';
import CommunityMissionProgressBar from './parts/CommunityMissionProgressBar';
import DoublePoints from './parts/DoublePoints';
import EarlierHome from './parts/EarlierHome';
import GiveAway from './parts/GiveAway';
import { GOLDEN } from './parts/golden';
import SchoolRankTab from './parts/SchoolRankTab';
import { useAnswer } from './parts/useAnswer';

/** What the route of this home was called. Its loads run only there. */
const ROUTE = 'CommunityScreen';

/** The points of the week that is on, else all of them. */
function usePoints() {
  const focused = useIsFocused();
  const membership = useMyCommunity();
  const weeks = useHallOfFameMember();
  const index = currentWeekIndex(weeks);
  const week = weeks[index];
  const isHere = focused && GlobalSettings.activeScreen === ROUTE;
  const ofWeek = useAnswer(isHere && Boolean(week), week?.startTime ?? '', () =>
    CommunityApi.myCommnunityPointByDate({ from: week?.startTime, to: week?.endTime }),
  );
  return {
    caption: week ? `Điểm tích lũy Tuần ${index + 1}` : 'Điểm tích lũy',
    point: week ? ofWeek : membership?.point,
  };
}

const DOORS: [title: string, icon: IconName, open: () => void][] = [
  ['Thu thập Voucher', 'icBts2024Voucher', () => NavigatorUtil.navigate('CommunityGiftStoreScreen')],
  ['Kho quà của tôi', 'icBts2024Reward', () => NavigatorUtil.navigate('CommunityMyGiftsScreen')],
  [
    'Lịch sử tích điểm',
    'icBts2024PointHistory',
    () => NavigatorUtil.navigate('CommunityPointHistoriesScreen'),
  ],
];

/** The home of a student: points, missions, gifts, and who leads. */
export default function EarlierMemberCommunityScreen() {
  const { images, icons, colors } = useAppTheme();
  const themeName = useThemeName();
  const focused = useIsFocused();
  const membership = useMyCommunity();
  const name = useMyName();
  const { caption, point } = usePoints();
  const weeks = useWeeklyPromotions();
  const promotion = weeks[currentWeekIndex(weeks)];
  return (
    <EarlierHome onRefresh={useMemberLoads(ROUTE)}>
      <View style={styles.disc}>
        <DoveAvatarPicker size={94} />
      </View>
      <AppText kind="titleS18" color="#FFFFFF" center numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      <TouchableOpacity
        accessibilityRole="button"
        style={styles.school}
        onPress={() => NavigatorUtil.navigate('CommunityMySchoolScreen')}
      >
        <AppText kind="titleS14" color="#FFFFFF" numberOfLines={1} style={styles.schoolName}>
          {membership?.VELKOR_COMMUNITY_SCHOOL?.name}
        </AppText>
        <Image source={icons.icArrowRight} resizeMode="contain" style={styles.arrow} />
      </TouchableOpacity>
      <AppText color="#FFFFFF" center style={styles.caption}>
        {caption}
      </AppText>
      <TextGradient {...GOLDEN} text={points(point)} style={[Styles.Text.title(themeName), styles.points]} />
      <View style={styles.doors}>
        {DOORS.map(([title, icon, open]) => (
          <DovePrimaryButton
            key={icon}
            width={DOOR}
            height={104}
            borderRadius={16}
            delta={2}
            gradient={colors.bts2024NavGradient}
            accessibilityLabel={title}
            onPress={open}
          >
            <Image source={icons[icon]} resizeMode="contain" style={styles.door} />
            <AppText kind="titleS14" color="#FFFFFF" center style={styles.doorName}>
              {title}
            </AppText>
          </DovePrimaryButton>
        ))}
      </View>

      <ErrorableImage source={images.img_bts2024_mission_head} width={WIDTH} style={styles.heading} />
      <View style={styles.progress}>
        <CommunityMissionProgressBar width={INNER} />
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Nhiệm vụ tiếp theo"
        style={styles.banner}
        onPress={() => NavigatorUtil.navigate('CommunityMyMissionScreen')}
      >
        <ErrorableImage source={images.img_bts2024_mission_next_banner} width={INNER} />
      </TouchableOpacity>
      <GiveAway />
      <DoublePoints />

      <ErrorableImage source={images.img_bts2024_bxh_head_1} width={WIDTH} style={styles.heading} />
      <SchoolRankTab isFocused={focused} hideMySchool scrollEnabled={false} />
      <TouchableOpacity
        accessibilityRole="link"
        hitSlop={20}
        style={styles.ranking}
        onPress={() => NavigatorUtil.navigate('CommunityRankScreen')}
      >
        <AppText color="#FFFFFF" center style={styles.underlined}>
          Bảng xếp hạng
        </AppText>
      </TouchableOpacity>
      {promotion && !promotion.disabled && promotion.bannerImg && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Khuyến mãi trong tuần"
          style={styles.banner}
          onPress={() => promotion.deepLink && NavigatorUtil.gotoDeepLink(promotion.deepLink)}
        >
          <ErrorableImage source={{ uri: promotion.bannerImg }} width={WIDTH} />
        </TouchableOpacity>
      )}
      <View style={styles.end} />
    </EarlierHome>
  );
}

const DOOR = (INNER - 24) / 3;

const styles = StyleSheet.create({
  disc: {
    width: 100,
    height: 100,
    borderRadius: 50,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  name: { alignSelf: 'center', maxWidth: 240, marginTop: 8 },
  school: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: 280,
    minHeight: 32,
    gap: 4,
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  schoolName: { flexShrink: 1 },
  arrow: { width: 20, height: 20, tintColor: '#FFFFFF' },
  caption: { marginTop: 12 },
  points: { fontSize: 32, lineHeight: 44, textAlign: 'center' },
  doors: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 20, marginTop: 12 },
  door: { width: 44, height: 44 },
  doorName: { marginTop: 6, lineHeight: 18, paddingHorizontal: 6 },
  heading: { marginTop: 24 },
  progress: { alignSelf: 'center', paddingRight: 8 },
  banner: { alignSelf: 'center', marginTop: 20 },
  ranking: { alignSelf: 'center', marginTop: 12 },
  underlined: { textDecorationLine: 'underline' },
  end: { height: 60 },
});

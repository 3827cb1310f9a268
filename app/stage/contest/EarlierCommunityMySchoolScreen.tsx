import { useMemo } from 'react';
import { ImageBackground, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import { CommunityApi } from '@/services/api/CommunityApi';
import TextGradient from '@/shared/components/contest/TextGradient';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import AppText from '@/shared/components/text/AppText';
import { useAvatar, useMyName } from '@/store/account/selectors';
import type { RankedStudent } from '@/store/community/records';
import { useHallOfFameSchool, useMyCommunity } from '@/store/community/selectors';
import { useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { UNKNOWN } from '@/utils/balanceText';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import { INNER, WIDTH } from '@/screens/dove/community/parts/measures';
import { points } from '@/screens/dove/community/parts/points';
import RoundPicture from '@/screens/dove/community/parts/RoundPicture';
import { nameOf, studentOf } from '@/screens/dove/community/parts/students';
import { useClassmates } from '@/screens/dove/community/parts/useClassmates';
import { useSchoolLoads } from '@/screens/dove/community/parts/useSchoolLoads';
import { useShortRefresh } from '@/screens/dove/community/parts/useShortRefresh';
import { weekOf } from '@/screens/dove/community/parts/weeks';
import { GOLDEN } from './parts/golden';
import Ranking from './parts/Ranking';

const readStudent = (row: RankedStudent) => ({
  name: nameOf(row),
  point: row.point,
  picture: studentOf(row).avatar,
});

/** One of the school's two places, and the way to the ranking that it comes from. */
function Place({ picture, rank, label, tabIndex }: PlaceProps) {
  const { images } = useAppTheme();
  const place = rank === undefined || rank < 0 ? '-' : `Top ${rank + 1}`;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${place}`}
      onPress={() => NavigatorUtil.navigate('CommunityRankScreen', { tabIndex })}
    >
      <ImageBackground source={images[picture]} resizeMode="stretch" style={styles.place}>
        <AppText kind="titleS24" color="#FFFFFF" style={styles.shade}>
          {place}
        </AppText>
        <AppText kind="titleS14" color="#FFFFFF" style={styles.shade}>
          {label}
        </AppText>
      </ImageBackground>
    </TouchableOpacity>
  );
}
interface PlaceProps {
  picture: 'img_bts2024_my_school_btn_final' | 'img_bts2024_my_school_btn_this_week';
  rank?: number;
  label: string;
  tabIndex: number;
}

/** The user's school on its badge, its places, and its best students. */
export default function EarlierCommunityMySchoolScreen() {
  const { images, colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const themeName = useThemeName();
  const membership = useMyCommunity();
  const school = membership?.VELKOR_COMMUNITY_SCHOOL;
  const members = useAppSelector(({ community }) => community.mySchoolNumMember);
  const finalRank = useAppSelector(({ community }) => community.mySchoolRankFinal);
  const weekRank = useAppSelector(({ community }) => community.mySchoolRankThisWeek);
  const weeks = useHallOfFameSchool();
  const { weekIndex, from, to } = weekOf(weeks);
  const week = useMemo(() => ({ weekIndex, from, to }), [weekIndex, from, to]);
  const refresh = useShortRefresh(useSchoolLoads(week));
  const name = useMyName();
  const picture = useAvatar();
  const schoolId = membership?.schoolId;
  const { list, mine } = useClassmates(schoolId, CommunityApi.getRankMemberInSchool, {
    waits: schoolId === undefined,
  });

  return (
    <ContestGround>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...refresh} color={colors.primary} />}
      >
        <DoveHeader headerText="Thông tin trường" backgroundColor="transparent" />
        <View style={styles.logo}>
          <RoundPicture
            address={school?.image}
            otherwise={images.img_bts2024_default_school}
            size={65}
            bareOtherwise
          />
        </View>
        <View style={styles.badge}>
          <ErrorableImage source={images.img_bts2024_my_school_badge} width={INNER} />
          <ErrorableImage
            source={images.img_bts2024_my_school_badge_bottom}
            width={WIDTH - 20}
            style={styles.stars}
          />
          <View style={styles.words}>
            <AppText kind="titleS18" color="#FFFFFF" center numberOfLines={2} style={styles.shade}>
              {school?.name}
            </AppText>
            <AppText color="#FFFFFF" style={styles.members}>{`${members ?? UNKNOWN} thành viên`}</AppText>
          </View>
        </View>
        <TextGradient
          {...GOLDEN}
          text={points(school?.point)}
          style={[Styles.Text.title(themeName), styles.points]}
        />
        <View style={styles.places}>
          <Place
            picture="img_bts2024_my_school_btn_final"
            rank={school && finalRank}
            label="Chung cuộc"
            tabIndex={0}
          />
          <Place
            picture="img_bts2024_my_school_btn_this_week"
            rank={weekRank?.weekIndex === weekIndex ? weekRank.weekRank : undefined}
            label="Tuần này"
            tabIndex={1}
          />
        </View>
        <ErrorableImage source={images.img_bts2024_my_school_member_rank_head} width={WIDTH} />
        <Ranking
          list={list}
          read={readStudent}
          of="member"
          own={mine ? { name, picture, point: mine.point, rank: mine.rank } : null}
          weekly
          pages
        />
        <View style={{ height: bottom + 20 }} />
      </ScrollView>
    </ContestGround>
  );
}

const PLACE = INNER / 2 - 12;

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginTop: 8, marginBottom: -20, zIndex: 1 },
  badge: { alignSelf: 'center' },
  stars: { position: 'absolute', bottom: -20, left: -10 },
  words: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', padding: 32 },
  members: {
    marginTop: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.2)',
  },
  shade: {
    textShadowColor: 'rgba(22,18,93,0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  points: { fontSize: 32, lineHeight: 44, textAlign: 'center', marginTop: 32 },
  places: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 20, marginVertical: 20 },
  place: { width: PLACE, height: (PLACE * 258) / 480, alignItems: 'center', justifyContent: 'center' },
});

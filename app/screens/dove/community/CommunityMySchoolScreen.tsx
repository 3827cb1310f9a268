import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import { CommunityApi } from '@/services/api/CommunityApi';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import LoginFirst from '@/shared/components/lists/LoginFirst';
import AppText from '@/shared/components/text/AppText';
import { useAvatar, useLogged, useMyName } from '@/store/account/selectors';
import { useHallOfFameSchool, useMyCommunity } from '@/store/community/selectors';
import { useAppSelector } from '@/store/hooks';
import { useHeard } from '@/store/known/useKnown';
import ErrorableImage from '@/theme/ErrorableImage';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText, UNKNOWN } from '@/utils/balanceText';
import { wholeAmount } from '@/utils/wholeAmount';
import ContestGround from './parts/ContestGround';
import { INNER, SOLID_PANEL, units, WIDTH } from './parts/measures';
import Podium from './parts/Podium';
import { points } from './parts/points';
import RankBox from './parts/RankBox';
import { OwnRank, RankRow } from './parts/RankRow';
import RoundPicture from './parts/RoundPicture';
import { nameOf, studentOf } from './parts/students';
import { useClassmates } from './parts/useClassmates';
import { useSchoolLoads } from './parts/useSchoolLoads';
import { useShortRefresh } from './parts/useShortRefresh';
import { weekOf } from './parts/weeks';

/** The user's school: how many play for it, how far it has come, and its best students. */
export default function CommunityMySchoolScreen() {
  const { images, colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const weeks = useHallOfFameSchool();
  // It stays the week that the screen has opened in.
  const [week] = useState(() => weekOf(weeks));
  const refresh = useShortRefresh(useSchoolLoads(week));
  const membership = useMyCommunity();
  const school = membership?.VELKOR_COMMUNITY_SCHOOL;
  const held = useAppSelector(({ community }) => community.mySchoolNumMember);
  const counted = useHeard('community/thunkGetMySchoolNumMember', { schoolId: school?.schoolId });
  const isNobodys = useHeard('community/thunkMyCommunity').here && !school;
  const members = isNobodys ? 0 : counted.here ? held : undefined;
  const logged = useLogged();
  const avatar = useAvatar();
  const myName = useMyName();
  const { list, mine } = useClassmates(membership?.schoolId, CommunityApi.getRankMemberInSchool);
  const place = Number(school?.mySchoolRank ?? -1);
  // The name then takes a second line from its emblem.
  const isLong = String(school?.name ?? '').length > 26;
  const face = (address: string | null | undefined, size: number, rim = 2) => (
    <RoundPicture
      address={address}
      otherwise={images.img_bts2024_default_member}
      size={size}
      rim={rim}
      bareOtherwise
    />
  );

  const header = (
    <DoveHeader headerText="Thông tin trường" backgroundColor="transparent" titleStyle={styles.title} />
  );
  if (!logged)
    return (
      <ContestGround>
        {header}
        <LoginFirst onBlue />
      </ContestGround>
    );
  return (
    <ContestGround>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<PullToRefresh {...refresh} color={colors.primary} />}
      >
        <ErrorableImage source={images.viz2025_bg_community_my_school} width={WIDTH} style={styles.ground} />
        {header}
        <View style={styles.badge}>
          <ErrorableImage source={images.img_viz2025_my_school_badge} width={WIDTH - 60} />
          <View style={styles.middle}>
            <View style={styles.logo}>
              <RoundPicture
                address={school?.image}
                otherwise={images.img_bts2024_default_school}
                size={isLong ? 42 : 55}
              />
            </View>
            <AppText
              kind="titleS14"
              color="#000000"
              numberOfLines={2}
              style={[styles.small, styles.school, isLong && styles.twoLines]}
            >
              {school?.name}
            </AppText>
            <AppText kind="primaryS12" color="#FFFFFF" style={styles.members}>
              <AppText
                kind="titleS14"
                color="#FFFFFF"
                style={styles.small}
              >{`${balanceText(members, true)} `}</AppText>
              thành viên tham gia
            </AppText>
          </View>
        </View>
        <View style={styles.points}>
          <AppText kind="titleS24" color="#FFFFFF">
            {school || isNobodys ? points(school?.point) : `${UNKNOWN} điểm`}
          </AppText>
        </View>
        <View style={styles.final}>
          <ErrorableImage source={images.img_viz2025_my_school_btn_final} width={INNER} />
          <View style={styles.place}>
            <AppText kind="titleS24" color="#FFE98A" center style={styles.bold}>
              {`TOP ${school || isNobodys ? (place < 0 ? '-' : place + 1) : UNKNOWN}`}
            </AppText>
            <AppText kind="titleS16" color="#FFFFFF" center style={styles.medium}>
              CHUNG CUỘC
            </AppText>
          </View>
          <TouchableOpacity
            accessibilityRole="button"
            hitSlop={10}
            style={styles.link}
            onPress={() => NavigatorUtil.navigate('CommunityRankScreen', { schoolId: school?.schoolId })}
          >
            <AppText color="#FFFFFF" style={styles.underlined}>
              Xem BXH
            </AppText>
          </TouchableOpacity>
        </View>

        <View style={styles.classmates}>
          <ErrorableImage
            source={images.img_bts2024_my_school_member_rank_head}
            width={WIDTH}
            style={styles.ground}
          />
          <ErrorableImage
            source={images.img_viz2025_top_school_weekly_bg}
            width={WIDTH}
            style={[styles.ground, { top: 45 }]}
          />
          <View style={styles.podium}>
            <View style={styles.columns}>
              <Podium
                rows={list.rows}
                read={(row) => ({ name: nameOf(row), point: row.point })}
                picture={(row, at) => face(studentOf(row).avatar, at === 1 ? 71 : 56, 3)}
                moves={[{}, { marginTop: 25, left: 17 }, { marginTop: 34, left: -13 }]}
              />
            </View>
          </View>
          <RankBox
            list={list}
            foot={bottom + 43}
            covered={mine ? 35 : 0}
            row={(row, at) => (
              <RankRow
                first={at === 4}
                place={at}
                picture={face(studentOf(row).avatar, 32)}
                name={nameOf(row)}
                point={row.point}
              />
            )}
            style={styles.box}
          />
          {mine && (
            <OwnRank
              overlap={35}
              place={wholeAmount(mine.point) ? Number(mine.rank) + 1 : '-'}
              picture={face(avatar, 32)}
              name={myName}
              point={mine.point}
            />
          )}
        </View>
        <View style={{ height: bottom + 30 }} />
      </ScrollView>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  title: { fontSize: 20, ...face('bold') },
  badge: { marginTop: 25, alignSelf: 'center' },
  middle: { position: 'absolute', top: '50%', left: 40, right: 40, alignItems: 'center' },
  logo: { position: 'absolute', top: units(-36) - 27 },
  small: { fontSize: 12, lineHeight: 16, marginTop: -8 },
  school: { maxWidth: '72%', textAlign: 'center' },
  twoLines: { fontSize: 11, lineHeight: 13, marginTop: -20 },
  members: { position: 'absolute', top: units(24) - 8, lineHeight: 16 },
  points: {
    alignSelf: 'center',
    paddingHorizontal: 20,
    paddingVertical: 4,
    borderRadius: 24,
    backgroundColor: 'rgba(22,18,93,0.6)',
  },
  final: { marginTop: 40, alignSelf: 'center', alignItems: 'center' },
  place: { position: 'absolute', top: units(25) },
  bold: { ...face('bold'), lineHeight: 28 },
  medium: face('medium'),
  link: { position: 'absolute', bottom: units(14) },
  underlined: { textDecorationLine: 'underline' },
  classmates: { marginTop: 24 },
  podium: { height: 355 },
  // On the columns of the picture, which grow with the screen.
  columns: { marginTop: units(134) - 64 },
  box: { height: 320, backgroundColor: SOLID_PANEL },
});

import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import type { CommunityReward } from '@/store/community/records';
import { useCommunityRankSchools, useCommunityRewards } from '@/store/community/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import Carousel from '@/screens/dove/community/parts/Carousel';
import { INNER, WIDTH } from '@/screens/dove/community/parts/measures';
import { rewardKey } from '@/screens/dove/community/parts/MemberReward';
import { useVisitorLoads } from '@/screens/dove/community/parts/useVisitorLoads';
import EarlierHome from './parts/EarlierHome';
import Ranking from './parts/Ranking';
import { readSchool } from './parts/SchoolRankTab';

const PRIZE = WIDTH / 2.5;
const nothing = async () => {};

function Prize({ prize: { name, images } }: { prize: CommunityReward }) {
  return (
    <View style={styles.prize}>
      <CachedImage source={images?.[0]} contentFit="contain" style={styles.prizePicture} />
      <AppText kind="titleS14" color="#FFFFFF" center numberOfLines={2} style={styles.prizeName}>
        {name}
      </AppText>
    </View>
  );
}

/** A prize for a whole school. Its second picture is its ground. */
function SchoolPrize({ prize: { name, description, images } }: { prize: CommunityReward }) {
  return (
    <View style={styles.school}>
      <LinearGradient colors={['#7A5CF0', '#4A35C8']} style={StyleSheet.absoluteFill} />
      <CachedImage source={images?.[1]} contentFit="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.words}>
        <AppText kind="titleS14" color="#FFFFFF">
          {name}
        </AppText>
        <AppText color="#FFFFFF">{description}</AppText>
      </View>
      <CachedImage source={images?.[0]} contentFit="contain" style={styles.schoolPicture} />
    </View>
  );
}

/** The home for who has no school yet: how points are earned, what can be won, who leads, and the way in. */
export default function EarlierNoMemberCommunityScreen() {
  const { images } = useAppTheme();
  const prizes = useCommunityRewards('MEMBER');
  const schoolPrizes = useCommunityRewards('SCHOOL');
  const schools = useCommunityRankSchools();
  return (
    <EarlierHome onRefresh={useVisitorLoads()}>
      <ErrorableImage source={images.img_bts2024_co_che_tich_diem} width={INNER} style={styles.middle} />
      <ErrorableImage source={images.img_bts2024_giai_ca_nhan_head} width={WIDTH} style={styles.heading} />
      <Carousel
        rows={prizes}
        width={PRIZE}
        keyOf={rewardKey}
        labelOf={({ name }) => name}
        card={(prize) => <Prize prize={prize} />}
      />
      <ErrorableImage source={images.img_bts2024_giai_cong_dong_head} width={WIDTH} style={styles.heading} />
      <View style={styles.schools}>
        {schoolPrizes?.map((prize) => (
          <SchoolPrize key={rewardKey(prize)} prize={prize} />
        ))}
      </View>
      <Ranking
        list={{ rows: schools ?? [], status: 'all', more: nothing, again: nothing }}
        read={readSchool}
        of="school"
      />
      <DovePrimaryButton
        title="Đăng ký tham gia ngay"
        width={INNER}
        style={styles.join}
        onPress={() => NavigatorUtil.navigate('CommunityRegisterScreen')}
      />
    </EarlierHome>
  );
}

const styles = StyleSheet.create({
  middle: { alignSelf: 'center' },
  heading: { marginTop: 20 },
  prize: {
    width: PRIZE,
    height: PRIZE,
    marginTop: 32,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'flex-end',
    padding: 12,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  prizePicture: { position: 'absolute', top: -32, width: PRIZE, height: PRIZE },
  prizeName: {
    lineHeight: 18,
    textShadowColor: 'rgba(22,18,93,0.9)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  schools: { gap: 12, marginHorizontal: 20 },
  school: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 20,
    overflow: 'hidden',
  },
  words: { flex: 1, gap: 4 },
  schoolPicture: { width: 80, height: 80 },
  join: { alignSelf: 'center', marginTop: 24 },
});

import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Celebration from '@/shared/components/mission/Celebration';
import AppText from '@/shared/components/text/AppText';
import { useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import { INNER, WIDTH } from '@/screens/dove/community/parts/measures';

/** What a mission has brought. After a quiz there is a card to turn. */
export default function EarlierCommunityDoneMissionScreen({
  route,
}: ScreenProps<'CommunityDoneMissionScreen'>) {
  const { totalScore = 0, quizId } = route.params ?? {};
  const { images, icons } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const doubled = useAppSelector(({ community }) => Boolean(community.rewardDoublePoint?.redeemed));
  return (
    <ContestGround>
      <View style={[styles.page, { paddingTop: top + 100, paddingBottom: bottom + 32 }]}>
        <AppText kind="titleS24" color="#FFFFFF" center>
          Yay! Bạn nhận được
        </AppText>
        <View style={styles.stage}>
          <ErrorableImage source={images.img_bts2024_done_quiz_bg} width={WIDTH} />
          <View style={styles.place}>
            <LinearGradient colors={['rgb(163,237,232)', 'rgb(0,156,151)']} style={styles.card}>
              <AppText kind="titleS24" color="#FFFFFF" style={styles.score}>
                {totalScore}
              </AppText>
              <AppText kind="titleS18" color="#FFFFFF">
                điểm
              </AppText>
              {doubled && <Image source={icons.icBts2024DoubleBadge} style={styles.double} />}
            </LinearGradient>
          </View>
        </View>
        <View style={styles.rest} />
        <DovePrimaryButton
          title="Okayy"
          width={INNER}
          onPress={() =>
            quizId ? NavigatorUtil.replace('CommunityLuckyCardScreen', { quizId }) : NavigatorUtil.goBack()
          }
        />
      </View>
      <View style={styles.falling}>
        <Celebration />
      </View>
    </ContestGround>
  );
}

const shade = {
  textShadowColor: '#00585E',
  textShadowOffset: { width: 0, height: 2 },
  textShadowRadius: 4,
} as const;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  stage: { marginTop: 20 },
  place: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: 150,
    height: 150,
    borderRadius: 32,
    borderWidth: 3,
    borderColor: '#FFFFFF',
    alignItems: 'center',
    justifyContent: 'center',
  },
  score: { fontSize: 52, lineHeight: 62, fontWeight: '700', ...shade },
  double: { position: 'absolute', top: -28, right: -28, width: 60, height: 60 },
  rest: { flex: 1 },
  falling: { position: 'absolute', top: 0, left: 0, right: 0, height: '66%', pointerEvents: 'none' },
});

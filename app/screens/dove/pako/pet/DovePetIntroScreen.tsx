import { LinearGradient } from 'expo-linear-gradient';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import type { ScreenProps } from '@/navigation/params';
import CachedImage from '@/platform/cachedImage';
import { device } from '@/platform/device';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import AppText from '@/shared/components/text/AppText';
import {
  usePetIntroBg2,
  usePetIntroBottomBg,
  usePetIntroHeader,
  usePetStreakRewardBanner,
} from '@/store/dove/season';
import { useDoveConfig } from '@/store/dove/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import { wordsPane } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import PetActions from './PetActions';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const HEADER = { width: (W * 154) / 375, height: (H * 147) / 812 };

/** What it means to raise a pet with a friend, and how it begins. */
export default function DovePetIntroScreen({ route }: ScreenProps<'DovePetIntroScreen'>) {
  const { partnerId, phone } = route.params ?? {};
  const { icons } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const ground = usePetIntroBg2();
  const header = usePetIntroHeader();
  const rewards = usePetStreakRewardBanner();
  const last = usePetIntroBottomBg();
  const title = useDoveConfig()?.PET_INTRO_TITLE;

  return (
    <DoveBackground>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom + 20 }}
      >
        {ground ? (
          <View style={styles.ground}>
            <ErrorableImage source={{ uri: ground }} width={W} />
          </View>
        ) : null}
        {device.os === 'ios' && <View style={{ height: top }} />}
        <DoveHeader headerText="Nuôi Pet" backgroundColor="transparent" unsafe />
        <CachedImage source={header} contentFit="contain" style={styles.header} />
        <LinearGradient colors={['rgba(27,15,90,0.72)', 'rgba(46,26,128,0.6)']} style={styles.card}>
          <View style={styles.title}>
            <AppText accessibilityRole="header" color="#FFFFFF" kind="titleS20">
              Giữ lửa tình bạn
            </AppText>
            <Image source={icons.icDoveFirePet} style={styles.fire} />
          </View>
          <AppText color="#FFE98A" kind="title">
            Nhận ngay pet chung
          </AppText>
          {title ? (
            <AppText even color="#FFFFFF" style={styles.text}>
              {String(title)}
            </AppText>
          ) : null}
        </LinearGradient>
        <PetActions partnerId={partnerId} phone={phone} style={styles.acts} />
        <View style={[wordsPane, styles.line]}>
          <AppText color="#FFFFFF" kind="titleS14" center style={styles.words}>
            Cùng nhau duy trì streak hoạt động, cùng giữ PET tình bạn dài lâuuu
          </AppText>
        </View>
        {rewards ? (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.rewards}
            style={styles.strip}
          >
            <ErrorableImage source={{ uri: rewards }} width={2 * W + 32} />
          </ScrollView>
        ) : null}
        <ErrorableImage source={last} width={W - 40} style={styles.last} />
      </ScrollView>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', inset: 0, overflow: 'hidden' },
  header: { ...HEADER, alignSelf: 'center' },
  card: {
    marginTop: 12,
    marginHorizontal: 20,
    padding: 20,
    gap: 6,
    borderRadius: 20,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.3)',
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  fire: { width: 26, height: 26 },
  text: { lineHeight: 21 },
  acts: { marginTop: 20 },
  line: { marginVertical: 20, marginHorizontal: 20, paddingVertical: 10, paddingHorizontal: 16 },
  words: { lineHeight: 22 },
  strip: { flexGrow: 0 },
  rewards: { paddingHorizontal: 20 },
  last: { marginTop: 24, marginHorizontal: 20, borderRadius: 12, overflow: 'hidden' },
});

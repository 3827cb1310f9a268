import { useEffect } from 'react';
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_SHORT } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import TextGradient from '@/shared/components/contest/TextGradient';
import MainBar from '@/shared/components/layout/MainBar';
import AppText from '@/shared/components/text/AppText';
import type { IconName } from '@/theme/AppTheme';
import { face } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { formatCurrency } from '@/utils/formatCurrency';
import { wholeAmount } from '@/utils/wholeAmount';
import { BTSMissionCompleted, BTSPointGained } from './parts/contestEvents';
import ContestGround from './parts/ContestGround';
import { WIDTH } from './parts/measures';

/** Short phones need the room for the way on. */
const ABOVE = IS_SHORT ? 32 : 60;
const GOLD = ['#FFF5D3', '#DEAA26'];
const DOWN = { x: 0, y: 1 };

function Gain({ icon, label, value }: { icon: IconName; label: string; value: string }) {
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  return (
    <View accessible accessibilityLabel={`${label}: ${value}`} style={styles.gain}>
      <Image source={icons[icon]} resizeMode="contain" style={styles.icon} />
      <AppText kind="titleS14" color="#FFFFFF" style={styles.bold}>
        {label}
      </AppText>
      <TextGradient
        text={value}
        colors={GOLD}
        end={DOWN}
        style={[Styles.Text.title(themeName), styles.value]}
      />
    </View>
  );
}

/** How a mission has ended, and what it has brought. */
export default function CommunityDoneMissionScreen({ route }: ScreenProps<'CommunityDoneMissionScreen'>) {
  const { images } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const { result, totalScore, turn, mission } = route.params ?? {};

  useEffect(() => {
    if (!result || !mission || !totalScore) return;
    BTSMissionCompleted(mission.name, Number(turn ?? 0));
    BTSPointGained(Number(totalScore));
    // The turns come with the rest: they are no news by themselves.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [result, mission, totalScore]);

  return (
    <ContestGround picture={images.viz2025_bgr_result}>
      <View style={[styles.page, { paddingTop: top + ABOVE }]}>
        <ImageBackground
          source={result ? images.viz2025_bgr_result_success : images.viz2025_bgr_result_fail}
          resizeMode="stretch"
          imageStyle={styles.ground}
          style={styles.card}
        >
          <AppText kind="titleS16" color="#FFFFFF" center style={styles.words}>
            {result
              ? 'Chúc mừng bạn đã nhận được...'
              : 'Điểm số của bạn chưa đủ lắm...\nQuay lại chiến tiếp nha. Cố lên!'}
          </AppText>
          <View style={styles.gains}>
            <Gain
              icon="bts_2025_quiz_ic_point"
              label="Điểm"
              value={String(formatCurrency(wholeAmount(totalScore), true))}
            />
            <Gain icon="bts_2025_quiz_ic_spin" label="Lượt quay" value={`+ ${turn || 0}`} />
          </View>
        </ImageBackground>
      </View>
      <MainBar onBlue>
        <DovePrimaryButton title="Okiee" onPress={() => NavigatorUtil.goBack()} />
      </MainBar>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  card: {
    flex: 1,
    width: WIDTH,
    maxHeight: (WIDTH * 457) / 335,
    justifyContent: 'flex-end',
    paddingHorizontal: 36,
  },
  ground: { width: '100%', height: '100%' },
  words: { lineHeight: 24, minHeight: 48, textAlignVertical: 'center' },
  gains: { flexDirection: 'row', marginTop: 8, marginBottom: 34 },
  gain: { flex: 1, alignItems: 'center' },
  icon: { width: 64, height: 60 },
  bold: { ...face('bold'), marginTop: 4 },
  value: { fontSize: 32, lineHeight: 42, ...face('bold'), textAlign: 'center' },
});

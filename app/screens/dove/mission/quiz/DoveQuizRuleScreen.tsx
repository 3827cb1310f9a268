import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import NextPicture from '@/shared/components/mission/NextPicture';
import { useQuizBg, useQuizRuleBanner, useQuizRuleBg } from '@/store/dove/season';
import { AppDimensions } from '@/theme/AppDimensions';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

/** What a quiz is about, before its clock runs. */
export default function DoveQuizRuleScreen({ route }: ScreenProps<'DoveQuizRuleScreen'>) {
  const mission = route.params?.mission;
  const { images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const background = useQuizRuleBg();
  const next = useQuizBg();
  const rules = useQuizRuleBanner(mission);

  return (
    <DoveBackground backgroundImage={background} fromTop>
      <DoveHeader headerText="Thể lệ" backgroundColor="transparent" />
      <NextPicture uri={next} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingBottom: bottom + 84 }]}
      >
        <View
          accessible
          role="img"
          aria-label="Trả lời càng sớm, điểm càng cao. Ngôi sao xanh đổi câu hỏi, Thiên thần Pako bỏ bớt đáp án sai, Ngôi sao hy vọng nhân đôi điểm."
        >
          <ErrorableImage
            source={rules || images.img_quiz_rule_banner}
            width={Const.fullScreenWidth - 2 * EDGE}
          />
        </View>
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + 20 }]}>
        {IS_SHORT && <LinearGradient colors={DUSK} style={StyleSheet.absoluteFill} />}
        <DovePrimaryButton
          title="Nắm được rùi!"
          height={48}
          delta={3}
          onPress={() => NavigatorUtil.replace('DoveQuizScreen', { mission })}
        />
      </View>
    </DoveBackground>
  );
}

const EDGE = AppDimensions.mainPadding;
const DUSK = ['rgba(62,18,92,0)', 'rgba(62,18,92,0.92)', 'rgba(62,18,92,1)'] as const;

const styles = StyleSheet.create({
  page: { alignItems: 'center', flexGrow: 1, justifyContent: 'center' },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 40, paddingHorizontal: EDGE },
});

import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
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
    <DoveBackground backgroundImage={background ? { uri: background } : undefined} fromTop>
      <DoveHeader headerText="Thể lệ" backgroundColor="transparent" />
      <NextPicture uri={next} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <View
          role="img"
          aria-label="Trả lời càng sớm, điểm càng cao. Ngôi sao xanh đổi câu hỏi, Thiên thần Pako bỏ bớt đáp án sai, Ngôi sao hy vọng nhân đôi điểm."
        >
          <ErrorableImage
            source={rules ? { uri: rules } : images.img_quiz_rule_banner}
            width={Const.fullScreenWidth - 2 * EDGE}
          />
        </View>
      </ScrollView>
      <DovePrimaryButton
        title="Nắm được rùi!"
        height={48}
        delta={3}
        width={Const.fullScreenWidth - 2 * EDGE}
        style={[styles.button, { marginBottom: bottom + 20 }]}
        onPress={() => NavigatorUtil.replace('DoveQuizScreen', { mission })}
      />
    </DoveBackground>
  );
}

const EDGE = AppDimensions.mainPadding;

const styles = StyleSheet.create({
  page: { alignItems: 'center', flexGrow: 1, justifyContent: 'center', paddingBottom: 12 },
  button: { alignSelf: 'center', marginTop: 8 },
});

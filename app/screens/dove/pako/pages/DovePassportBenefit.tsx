import { ImageBackground, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  passportTitle?: string;
  subTitle?: string;
  width: number;
  isPremium: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The user's passport as a card. */
export default function DovePassportBenefit({ passportTitle, subTitle, width, isPremium, style }: Props) {
  const { images } = useAppTheme();
  const height = (width * 116) / 335;
  return (
    <ImageBackground
      source={isPremium ? images.imgDoveSuperPassportBenefitBg : images.imgDoveNormalPassportBenefitBg}
      resizeMode="stretch"
      style={[{ width, height }, style]}
    >
      <View style={[styles.words, { top: height * 0.39 }]}>
        <AppText color="#FFFFFF" kind="title">
          {passportTitle}
        </AppText>
        <AppText color="#FFFFFF" numberOfLines={2} style={[styles.name, { maxWidth: width / 2 }]}>
          {subTitle}
        </AppText>
      </View>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  words: { position: 'absolute', left: 20 },
  name: { marginTop: 2, opacity: 0.8 },
});

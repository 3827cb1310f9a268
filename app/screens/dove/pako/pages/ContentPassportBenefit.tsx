import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View, type ImageRequireSource } from 'react-native';
import { Const } from '@/constants/Const';
import AppText from '@/shared/components/text/AppText';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

export interface BenefitBlock {
  title: string;
  img: string[];
}

interface Props {
  isPremium: boolean;
  type: 'normal' | 'super';
  imgTitle: ImageRequireSource;
  title?: string;
  /** Addresses of the pictures that tell the benefits. */
  imgBenefit: string[];
}

export const COLUMN = (Const.fullScreenWidth - 50 - 42) / 2;

/** All that one passport gives. What the user's own doesn't open is locked. */
export default function ContentPassportBenefit({ isPremium, type, imgTitle, title, imgBenefit }: Props) {
  const { images } = useAppTheme();
  const isOpen = type === 'normal' || isPremium;
  return (
    <LinearGradient colors={['#1A0F5C', '#3A2498']} style={styles.column}>
      <ErrorableImage source={imgTitle} width={COLUMN} />
      <AppText color="#FFFFFF" kind="primaryS12" center style={styles.title}>
        {title}
      </AppText>
      {imgBenefit.map((uri, i) => (
        <View key={i}>
          <ErrorableImage source={{ uri }} width={COLUMN} />
          {!isOpen && <View style={styles.veil} />}
          <View accessible accessibilityLabel={isOpen ? 'Đã mở' : 'Chưa mở'} style={styles.lock}>
            <Image source={isOpen ? images.icUnlockPassport : images.icLockPassport} style={styles.sign} />
          </View>
        </View>
      ))}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  column: { width: COLUMN, paddingVertical: 12, borderRadius: 12, overflow: 'hidden' },
  // Two lines, also where one is enough: the gifts of both passports stand side by side.
  title: { minHeight: 44, paddingHorizontal: 5, paddingVertical: 5 },
  // Within the picture's own rim.
  veil: {
    position: 'absolute',
    inset: COLUMN * 0.045,
    top: COLUMN * 0.02,
    borderRadius: COLUMN * 0.1,
    backgroundColor: 'rgba(20,10,80,0.18)',
  },
  lock: {
    position: 'absolute',
    bottom: COLUMN * 0.08,
    alignSelf: 'center',
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(20,10,80,0.62)',
  },
  sign: { width: 20, height: 20 },
});

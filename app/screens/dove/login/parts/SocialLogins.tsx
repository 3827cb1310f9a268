import { Image, StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { device } from '@/platform/device';
import { socialSignIn } from '@/platform/socialSignIn';
import type { SocialProvider } from '@/platform/socialSignIn/types';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useSwitch } from '@/store/app/selectors';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { useInReview } from './isInReview';
import { loginBySocialAccount } from './loginBySocialAccount';

const NAMES: Record<SocialProvider, string> = { APPLE: 'Apple', FACEBOOK: 'Facebook', GOOGLE: 'Google' };

/** The accounts of other services that the configuration leaves switched on. */
export default function SocialLogins() {
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  const [offApple, offFacebook, offGoogle] = [
    useSwitch('offApple'),
    useSwitch('offFacebook'),
    useSwitch('offGoogle'),
  ];
  const review = useInReview();

  const offered = [
    { type: 'APPLE', icon: icons.icLoginApple, on: device.os === 'ios' && !offApple },
    { type: 'FACEBOOK', icon: icons.icLoginFB, on: !offFacebook },
    { type: 'GOOGLE', icon: icons.icLoginGoogle, on: !offGoogle },
  ] as const;
  const shown = offered.filter(({ type, on }) => on && socialSignIn.offers(type));
  if (review || !shown.length) return null;

  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <View style={styles.line} />
        <Text style={[Styles.Text.primaryS12(themeName), styles.label]}>{t('Or login with')}</Text>
        <View style={styles.line} />
      </View>
      <View style={styles.row}>
        {shown.map(({ type, icon }) => (
          <DovePrimaryButton
            key={type}
            accessibilityLabel={`Đăng nhập bằng ${NAMES[type]}`}
            width={48}
            height={48}
            borderRadius={14}
            delta={3}
            bgColor={Colors.white}
            shadowColor="#A9C3EE"
            showInsetShadow={false}
            hideBanner
            onPress={() => void loginBySocialAccount(type)}
          >
            <Image source={icon} resizeMode="contain" style={styles.icon} />
          </DovePrimaryButton>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 14 },
  heading: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: 'rgba(255,255,255,0.35)' },
  label: { color: Colors.white },
  row: { flexDirection: 'row', gap: 12 },
  icon: { width: 28, height: 28 },
});

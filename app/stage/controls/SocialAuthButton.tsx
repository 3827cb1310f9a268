/*
 * Draws a round sign-in button whose logo, border and spoken label come from one table by
 * provider, and leaves the signing in to the caller's handler.
 */
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /**
   * The last member accepts any other text yet keeps the three names as suggestions in an editor.
   */
  type?: 'google' | 'facebook' | 'apple' | (string & {});
  onPress?: () => void;
}

/** The round sign of a provider, which signs in with it. */
export default function SocialAuthButton({ type, onPress }: Props) {
  const { colors, icons } = useAppTheme();
  // Apple's logo is as large as the circle, which clips it to its round edge. The other two, at 30
  // in a circle of 50, leave 10 around them.
  const looks = {
    apple: { name: 'Apple', borderColor: colors.primaryText, logo: icons.icLoginApple, size: 50 },
    facebook: { name: 'Facebook', borderColor: colors.brightNavyBlue, logo: icons.icLoginFB, size: 30 },
    google: { name: 'Google', borderColor: colors.coralRed, logo: icons.icLoginGoogle, size: 30 },
  };
  // A missing or unknown type gives null, and what is left is a plain white circle with no logo,
  // border or label.
  const look = type && type in looks ? looks[type as keyof typeof looks] : null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={look ? `Đăng nhập bằng ${look.name}` : undefined}
      style={[styles.circle, look && { borderWidth: 1, borderColor: look.borderColor }]}
      onPress={() => onPress?.()}
    >
      {look && (
        <Image source={look.logo} resizeMode="contain" style={{ width: look.size, height: look.size }} />
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: 'white',
  },
});

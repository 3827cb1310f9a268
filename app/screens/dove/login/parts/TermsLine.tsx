import { StyleSheet, Text } from 'react-native';
import { settings } from '@/constants/settings';
import { t } from '@/i18n/i18n';
import { openAddress } from '@/platform/openAddress';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';

const open = () => openAddress(`${settings.secure ? 'https' : 'http'}://${settings.sites.web}/nd-13`);

export default function TermsLine() {
  const themeName = useThemeName();
  return (
    <Text accessibilityRole="link" style={[Styles.Text.primaryS12(themeName), styles.text]} onPress={open}>
      {t('term1')}
      <Text style={styles.link}>{t('terms_of_use_and_policies')}</Text>
      {t('term2')}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { color: Colors.white, fontSize: 12, lineHeight: 17, textAlign: 'center' },
  link: { color: '#FF9BDD', textDecorationLine: 'underline' },
});

import { Image, Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import { openAddress } from '@/platform/openAddress';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useConfig } from '@/store/app/selectors';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Line {
  icon: number;
  label: string;
  number: unknown;
}

function Row({ icon, label, number }: Line) {
  const theme = useThemeName();
  if (!number) return null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${label.trim()} ${String(number)}`}
      style={styles.row}
      onPress={() => openAddress(`tel:${String(number)}`)}
    >
      <Image source={icon} style={styles.icon} />
      <Text style={[Styles.Text.primary(theme), styles.text]}>
        {label}
        <Text style={[Styles.Text.title(theme), styles.number]}>{String(number)}</Text>
      </Text>
    </TouchableOpacity>
  );
}

/** The brand's two support lines; a tap dials. */
export default function HotLineActionSheet({ navigation }: ScreenProps<'HotLineActionSheet'>) {
  const { colors, icons } = useAppTheme();
  const theme = useThemeName();
  const { velkorHotline, ospHotline } = useConfig();
  const close = () => navigation.canGoBack() && navigation.goBack();
  return (
    <View style={styles.screen}>
      <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={close} />
      <View
        role="dialog"
        aria-label={t('hotline')}
        style={[styles.card, { backgroundColor: colors.background }]}
      >
        <Text accessibilityRole="header" style={[Styles.Text.title(theme), styles.title]}>
          {t('hotline')}
        </Text>
        <Row icon={icons.icSupport} label={t('guest_support')} number={velkorHotline} />
        <Row icon={icons.icSupportRequest} label={t('buy_sim_support')} number={ospHotline} />
        <PictureButton
          label="Đóng"
          icon={icons.icClose}
          iconStyle={styles.cross}
          hitSlop={12}
          style={styles.close}
          onPress={close}
        />
      </View>
    </View>
  );
}

const EDGE = '#BFE3F7';

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: 'rgba(0,0,0,0.3)' },
  card: { borderRadius: 20, padding: 16, paddingTop: 20, gap: 12, borderBottomWidth: 4, borderColor: EDGE },
  title: { fontSize: 16, textAlign: 'center', marginBottom: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderBottomWidth: 3,
    borderColor: EDGE,
    borderRadius: 12,
    backgroundColor: Colors.white,
  },
  icon: { width: 28, height: 28 },
  text: { flex: 1, marginRight: 28, textAlign: 'center', fontSize: 14, lineHeight: 24 },
  number: { fontSize: 18, color: '#1F3BB3' },
  close: { position: 'absolute', top: 16, right: 16 },
  cross: { width: 20, height: 20, tintColor: '#1F3BB3' },
});

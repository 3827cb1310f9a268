import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

/** Nobody has written yet: one word to start with. */
export default function EmptyConversationView({
  isGroup,
  onHello,
}: {
  isGroup: boolean;
  onHello: () => void;
}) {
  const { icons } = useAppTheme();
  return (
    <View style={styles.view}>
      <LinearGradient colors={['#8489FF', '#4A3BC4', '#2A1C86']} style={styles.world}>
        <Image source={isGroup ? icons.icGroupMascot : icons.icSingleMascot} style={styles.mascot} />
      </LinearGradient>
      <AppText kind="titleS18">{t('send_your_first_message')}</AppText>
      <DovePrimaryButton title={t('Say hi!')} width={200} height={46} delta={3} onPress={onHello} />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingBottom: 24 },
  world: {
    width: 200,
    height: 200,
    borderRadius: 100,
    alignItems: 'center',
    justifyContent: 'center',
    ...hardEdge('#99B4F0', 5),
  },
  mascot: { width: 180, height: 180, resizeMode: 'contain' },
});

import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { t } from '@/i18n/i18n';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import SheetTitle from './SheetTitle';

/** The moods as they travel, with their faces and words. */
const MOODS = [
  { mood: 'Happy', icon: 'icHappyMascot', label: 'emoji_vuii' },
  { mood: 'Sad', icon: 'icSadMascot', label: 'emoji_punn' },
  { mood: 'Angry', icon: 'icAngryMascot', label: 'emoji_nauu' },
  { mood: 'Duroz', icon: 'icDurozMascot', label: 'emoji_duroz' },
] as const;

interface Props {
  selected?: string | null;
  /** What the touched mood started is under way. */
  busy?: boolean;
  onPick: (mood: string) => void;
  style?: StyleProp<ViewStyle>;
}

const BUTTON = { width: 76, height: 100, borderRadius: 32, delta: 4, hideBanner: true };

/** How are you today? Four faces to choose from. */
export default function MoodRow({ selected, busy = false, onPick, style }: Props) {
  const { icons, colors } = useAppTheme();
  return (
    <View style={style}>
      <SheetTitle>{t('today_how_are_you')}</SheetTitle>
      <View style={styles.row}>
        {MOODS.map(({ mood, icon, label }) => {
          const isSelected = mood === selected;
          const Button = isSelected ? DovePrimaryButton : DoveNegativeButton;
          return (
            <View key={mood} aria-selected={isSelected} style={isSelected && styles.raised}>
              <Button
                {...BUTTON}
                accessibilityLabel={t(label)}
                disabled={false}
                onPress={busy ? undefined : () => onPick(mood)}
              >
                <Image source={icons[icon]} resizeMode="contain" style={styles.face} />
                <AppText kind="titleS14" style={{ color: isSelected ? '#FFFFFF' : colors.primary }}>
                  {t(label)}
                </AppText>
              </Button>
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 28, marginBottom: 12 },
  raised: { transform: [{ translateY: -6 }] },
  face: { width: 40, height: 36, marginBottom: 8 },
});

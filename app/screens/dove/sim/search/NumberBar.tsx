import { Image, Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import MainBar from '@/shared/components/layout/MainBar';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** What stands over the price. */
  label: string;
  price: string;
  onNext: () => void;
}

/** The round button that takes the chosen number on, with its price: rows end above it, and none loses its own. */
export default function NumberBar({ label, price, onNext }: Props) {
  const { icons } = useAppTheme();
  return (
    <MainBar>
      <View style={styles.row}>
        <View style={styles.sum}>
          <AppText kind="secondary18" numberOfLines={1}>
            {label}
          </AppText>
          <AppText kind="titleS20" color="primaryShadow">
            {price}
          </AppText>
        </View>
        <Pressable accessible={false} aria-hidden focusable={false} style={styles.word} onPress={onNext}>
          <AppText kind="titleS16" color="primaryShadow">
            {t('Next')}
          </AppText>
        </Pressable>
        <DovePrimaryButton
          accessibilityLabel={t('Next')}
          width={60}
          height={60}
          borderRadius={30}
          delta={4}
          onPress={onNext}
        >
          <Image source={icons.icArrowRight} style={styles.arrow} />
        </DovePrimaryButton>
      </View>
    </MainBar>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: -4 },
  sum: { flex: 1 },
  word: { height: 60, paddingHorizontal: 12, justifyContent: 'center' },
  arrow: { width: 30, height: 30, tintColor: 'white' },
});

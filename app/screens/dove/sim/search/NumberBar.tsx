import { Image, Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import MainBar from '@/shared/components/layout/MainBar';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** Stands over the price. */
  label: string;
  /** Of the number that goes on; none while there is none. */
  price?: string;
  onNext: () => void;
  /** How much of the list it covers. */
  onHeight: (height: number) => void;
}

/** The round button floats over the numbers, on a ground of its own: on them it would hide a price. */
export default function NumberBar({ label, price, onNext, onHeight }: Props) {
  const { icons } = useAppTheme();
  return (
    <View style={styles.place} onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      <MainBar>
        <View style={styles.row}>
          <View style={styles.sum}>
            {price && (
              <>
                <AppText kind="secondary18" numberOfLines={1}>
                  {label}
                </AppText>
                <AppText kind="titleS20" color="primaryShadow">
                  {price}
                </AppText>
              </>
            )}
          </View>
          {price && (
            <Pressable accessible={false} aria-hidden focusable={false} style={styles.word} onPress={onNext}>
              <AppText kind="titleS16" color="primaryShadow">
                {t('Next')}
              </AppText>
            </Pressable>
          )}
          <DovePrimaryButton
            accessibilityLabel={t('Next')}
            width={60}
            height={60}
            borderRadius={30}
            delta={4}
            disabled={!price}
            onPress={onNext}
          >
            <Image source={icons.icArrowRight} style={styles.arrow} />
          </DovePrimaryButton>
        </View>
      </MainBar>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: -4 },
  sum: { flex: 1 },
  word: { height: 60, paddingHorizontal: 12, justifyContent: 'center' },
  arrow: { width: 30, height: 30, tintColor: 'white' },
});

import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import MainBar from '@/shared/components/layout/MainBar';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { priceText } from '@/utils/priceText';

const SIZE = 60;
const EDGE = 4;

interface Props {
  /** Of the chosen number: the next step adds its package to it. */
  price?: number;
  disabled: boolean;
  onPress: () => void;
}

/** The round way on lies within the bar that the next steps have, too: over the numbers it would hide a price. */
export default function NextButton({ price, disabled, onPress }: Props) {
  const { icons } = useAppTheme();
  return (
    <MainBar low>
      <View style={styles.row}>
        {price === undefined ? (
          <View />
        ) : (
          <View>
            <AppText kind="secondary18">SIM</AppText>
            <AppText kind="titleS20" color="primaryShadow" style={styles.price}>
              {priceText(price)}
            </AppText>
          </View>
        )}
        <DovePrimaryButton
          accessibilityLabel={t('Next')}
          width={SIZE}
          height={SIZE}
          borderRadius={SIZE / 2}
          delta={EDGE}
          disabled={disabled}
          onPress={onPress}
        >
          <Image source={icons.icArrowRight} style={styles.arrow} />
        </DovePrimaryButton>
      </View>
    </MainBar>
  );
}

const styles = StyleSheet.create({
  row: { height: SIZE + EDGE, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { lineHeight: 26 },
  arrow: { width: 30, height: 30, tintColor: 'white' },
});

import { memo } from 'react';
import { StyleSheet } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import type { SubscriberNumber } from '@/store/subscriber/SubscriberSlice';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { priceText } from '@/utils/priceText';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { simPrice } from '../parts/prices';

interface Props {
  number: SubscriberNumber;
  selected: boolean;
  onPress: (msisdn: string) => void;
}

/** From one row to the next. */
export const ROW = 64;
const GAP = 12;

/** A number on offer with its price. */
export default memo(function NumberRow({ number, selected, onPress }: Props) {
  const { colors } = useAppTheme();
  const ink = selected ? 'primaryShadow' : undefined;
  return (
    <PlateButton
      accessibilityRole="radio"
      accessibilityLabel={`${formatPhoneNumber(number.msisdn)}, ${priceText(simPrice(number))}`}
      aria-checked={selected}
      style={[plate(colors, { chosen: selected }), styles.row]}
      onPress={() => onPress(number.msisdn)}
    >
      <AppText kind="titleS18" color={ink}>
        {formatPhoneNumber(number.msisdn)}
      </AppText>
      <AppText kind="titleS18" color={ink}>
        {priceText(simPrice(number))}
      </AppText>
    </PlateButton>
  );
});

const styles = StyleSheet.create({
  row: {
    height: ROW - GAP,
    marginBottom: GAP,
    marginHorizontal: 20,
    paddingHorizontal: 18,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});

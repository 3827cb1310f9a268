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
import { soughtDigits } from './soughtDigits';

interface Props {
  number: SubscriberNumber;
  selected: boolean;
  /** What was searched for: those digits stand out. */
  query?: string | null;
  onPress: (msisdn: string) => void;
}

/** From one row to the next. */
export const ROW = 64;
const GAP = 12;

/** The written number, parted where digits that were sought begin and end. */
function spans(msisdn: string, query: Props['query']) {
  const sought = soughtDigits(msisdn, query);
  let place = -1;
  const parts: { digits: string; isSought: boolean }[] = [];
  for (const sign of formatPhoneNumber(msisdn)) {
    if (sign !== ' ') place += 1;
    const isSought = sign !== ' ' && sought.some(([from, to]) => place >= from && place < to);
    const last = parts.at(-1);
    if (last?.isSought === isSought) last.digits += sign;
    else parts.push({ digits: sign, isSought });
  }
  return parts;
}

/** A number on offer with its price. */
export default memo(function NumberRow({ number, selected, query, onPress }: Props) {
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
        {spans(number.msisdn, query).map(({ digits, isSought }, i) =>
          isSought ? (
            <AppText key={i} kind="titleS18" color="primaryShadow">
              {digits}
            </AppText>
          ) : (
            digits
          ),
        )}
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

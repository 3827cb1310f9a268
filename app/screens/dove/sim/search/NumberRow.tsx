import { memo, useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import AppText from '@/shared/components/text/AppText';
import type { SubscriberNumber } from '@/store/subscriber/SubscriberSlice';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { priceText } from '@/utils/priceText';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { simPrice } from '../parts/prices';
import type { Veil } from './veil';

interface Props {
  number: SubscriberNumber;
  /** In the list. */
  place: number;
  veil: Veil;
  selected: boolean;
  onPress: (msisdn: string) => void;
}

/** From one row to the next. */
export const ROW = 64;
const GAP = 12;

/** Seen whole or not at all. */
function Veiled({ place, veil, children }: Pick<Props, 'place' | 'veil'> & { children: ReactNode }) {
  const isHidden = useSyncExternalStore(veil.listen, () => veil.hides(place));
  const [opacity] = useState(() => new Animated.Value(isHidden ? 0 : 1));
  useEffect(() => {
    const run = Animated.timing(opacity, {
      toValue: isHidden ? 0 : 1,
      duration: 120,
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [opacity, isHidden]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}

/** A number on offer with its price. */
export default memo(function NumberRow({ number, place, veil, selected, onPress }: Props) {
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
      <Veiled place={place} veil={veil}>
        <AppText kind="titleS18" color={ink}>
          {priceText(simPrice(number))}
        </AppText>
      </Veiled>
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

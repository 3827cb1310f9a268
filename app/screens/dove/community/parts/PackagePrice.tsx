import { StyleSheet } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { priceText } from '@/utils/priceText';

/** "60K | 30 ngày", at the end of a card's first row. */
export default function PackagePrice({ offer, ink }: { offer: PackageRecord; ink: { color: string } }) {
  return (
    <>
      <AppText kind="titleS16" style={ink}>
        {priceText(offer.price, true)}
      </AppText>
      <AppText style={[styles.small, ink]}>|</AppText>
      <AppText style={[styles.small, ink]}>{offer.efficiency_text}</AppText>
    </>
  );
}

const styles = StyleSheet.create({ small: { fontSize: 12 } });

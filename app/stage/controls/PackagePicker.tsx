/*
 * Turns a package record into a card: the title falls back to the code and then to an empty text,
 * and the price shares the description with the efficiency.
 */
import CardView from '@/shared/components/cards/CardView';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { amountText } from '@/utils/priceText';

/** A package as the small card that add-ons have. */
export default function PackagePicker({ pack, onPress }: { pack: PackageRecord; onPress?: () => void }) {
  return (
    <CardView
      title={pack.title ?? pack.code ?? ''}
      description={`${amountText(pack.price)} | ${pack.efficiency_text ?? ''}`}
      onPress={onPress}
    />
  );
}

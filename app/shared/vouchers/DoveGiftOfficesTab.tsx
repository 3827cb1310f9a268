import { useMemo } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import FeeRow from '@/shared/components/rows/FeeRow';
import { openInMap } from '@/shared/components/stores/coordinates';
import { rowsOf } from '@/services/http/rowsOf';
import type { GiftOffice, LoyaltyGift } from '@/store/loyalty/LoyaltySlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { isJSONStringified } from '@/utils/isJSONStringified';

/** The address as a map service has written it. */
const foundAddress = ({ geo }: GiftOffice): string | undefined => {
  const found = isJSONStringified(geo) ? (JSON.parse(geo) as { formatted_address?: unknown }) : {};
  return typeof found.formatted_address === 'string' ? found.formatted_address : undefined;
};

/** Where a gift can be used; each place opens in the phone's own map. */
export default function DoveGiftOfficesTab({ giftDetail }: { giftDetail?: Partial<LoyaltyGift> | null }) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const offices = useMemo(() => rowsOf<GiftOffice>(giftDetail?.offices), [giftDetail?.offices]);
  return (
    <FlatList
      {...FEW_AHEAD}
      data={offices}
      keyExtractor={(_, i) => String(i)}
      renderItem={({ item: office }) => {
        const found = foundAddress(office);
        return (
          <FeeRow
            leftIcon={icons.icLocation}
            title={office.address}
            subtitle={found}
            subtitleStyle={[styles.found, { color: colors.secondaryText }]}
            style={styles.row}
            onPress={() => openInMap({ ...office, address: found || office.address_en || office.address })}
          />
        );
      }}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + 30 }]}
    />
  );
}

const styles = StyleSheet.create({
  list: { gap: 10, paddingHorizontal: 20, paddingTop: 20 },
  row: { height: 'auto', minHeight: 60, paddingVertical: 10 },
  found: { fontSize: 12, lineHeight: 18 },
});

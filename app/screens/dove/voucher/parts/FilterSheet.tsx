import { useState } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { t } from '@/i18n/i18n';
import CashPicker from '@/shared/components/buttons/CashPicker';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import { useAppTheme } from '@/theme/useAppTheme';

export interface GiftFilter {
  order?: string;
  /** 1 for offers of web shops, 2 for those of shops in the street. */
  brandOnline?: 1 | 2;
}

const ORDERS = [
  ['newest', 'Mới nhất'],
  ['hightolow', 'từ cao - thấp'],
  ['lowtohigh', 'từ thấp - cao'],
  ['hottest', 'HOT nhất'],
] as const;
const BY_PRICE = ['hightolow', 'lowtohigh'];
const KINDS = [
  [undefined, 'Tất cả'],
  [1, 'Online'],
  [2, 'Offline'],
] as const;

interface ChipProps {
  title: string;
  checked: boolean;
  icon?: ImageSourcePropType;
  onPress: () => void;
}

function Chip({ title, checked, icon, onPress }: ChipProps) {
  const { colors } = useAppTheme();
  return (
    <CashPicker
      title={title}
      checked={checked}
      icon={icon as number | undefined}
      iconStyle={styles.icon}
      highlightColor={colors.primaryShadow}
      style={[styles.chip, { borderColor: checked ? colors.primary : colors.border }]}
      titleStyle={[styles.word, !checked && { color: colors.secondaryText }]}
      onPress={onPress}
    />
  );
}

interface Props {
  visible: boolean;
  onClose: () => void;
  onApply: (filter: GiftFilter) => void;
}

/** How the catalogue is sorted and what it holds. What is chosen here counts with its button alone. */
export default function FilterSheet({ visible, onClose, onApply }: Props) {
  const { icons } = useAppTheme();
  const [pending, setPending] = useState<GiftFilter>({});
  return (
    <BottomSheet title={t('Filter')} visible={visible} onClose={onClose}>
      <SectionTitle>{t('Sorted by')}</SectionTitle>
      <View style={styles.chips}>
        {ORDERS.map(([order, title]) => (
          <Chip
            key={order}
            title={title}
            checked={pending.order === order}
            icon={BY_PRICE.includes(order) ? icons.icPoint : undefined}
            onPress={() => setPending({ ...pending, order: pending.order === order ? undefined : order })}
          />
        ))}
      </View>
      <SectionTitle>{t('Offer type')}</SectionTitle>
      <View style={styles.chips}>
        {KINDS.map(([kind, title]) => (
          <Chip
            key={title}
            title={title}
            checked={pending.brandOnline === kind}
            onPress={() =>
              setPending({ ...pending, brandOnline: pending.brandOnline === kind ? undefined : kind })
            }
          />
        ))}
      </View>
      <DovePrimaryButton title={t('Apply')} height={45} delta={4} onPress={() => onApply(pending)} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginBottom: 20 },
  chip: { height: 38, borderRadius: 19, borderWidth: 1.5, paddingHorizontal: 14, backgroundColor: 'white' },
  word: { fontSize: 14 },
  icon: { width: 18, height: 18, marginRight: 6 },
});

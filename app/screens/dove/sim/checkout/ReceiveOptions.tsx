import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import Radio from '@/shared/components/fields/Radio';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import FeeRow from '@/shared/components/rows/FeeRow';
import StoreCard from '@/shared/components/stores/DoveRenderStoreItem';
import AppText from '@/shared/components/text/AppText';
import Remark from '@/shared/components/text/Remark';
import { useSwitch } from '@/store/app/selectors';
import type { StoreInfo } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import type { readOffers, ReceiveOption } from '@/shared/orders/readOffers';

interface Props {
  offers: ReturnType<typeof readOffers>;
  value: ReceiveOption;
  /** The cart holds a card, not only eSIMs. */
  hasCard: boolean;
  store: StoreInfo | null;
  isFrozen: boolean;
  onChange: (value: ReceiveOption) => void;
}

/** Where the buyer gets the SIM: at the door or in a shop. */
export default function ReceiveOptions({ offers, value, hasCard, store, isFrozen, onChange }: Props) {
  const { icons } = useAppTheme();
  const noESim = useSwitch('is_esim_disabled');
  const isPickup = value === 'OFFLINE';
  if (!offers.ship && !offers.pickup) {
    const next = noESim ? 'Bạn quay lại sau nhé!' : 'Bạn đánh dấu chọn eSIM ở trên, hoặc quay lại sau nhé!';
    return hasCard && !offers.isLeftOpen ? (
      <Remark>{`SIM vật lý đang tạm ngưng giao. ${next}`}</Remark>
    ) : null;
  }
  const openStores = () => NavigatorUtil.gotoDoveStorePickerScreen({ choosable: true });
  const row = (label: string, checked: boolean, onPress: () => void, logo?: boolean) => (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={checked}
      disabled={isFrozen}
      style={[styles.row, isFrozen && styles.off]}
      onPress={onPress}
    >
      <Radio checked={checked} />
      <AppText kind={checked ? 'titleS14' : 'primary'}>{label}</AppText>
      {logo && <Image source={icons.icCorvanetLogo} resizeMode="contain" style={styles.logo} />}
    </TouchableOpacity>
  );
  return (
    <View>
      <SectionTitle icon={icons.icTruck} need={hasCard}>
        {hasCard ? t('hinh_thuc_mua_hang') : 'hoặc nhận eSIM tại'}
      </SectionTitle>
      {offers.ship && hasCard && row('Giao hàng tận nơi', !isPickup, () => onChange('SHIP'))}
      {offers.pickup &&
        row(
          'Tại cửa hàng',
          isPickup,
          // For eSIMs alone a shop is a choice that can be taken back.
          () => onChange(isPickup && !hasCard ? 'SHIP' : 'OFFLINE'),
          true,
        )}
      {isPickup && offers.pickup && (
        <View>
          <SectionTitle
            end={
              store && !isFrozen ? (
                <AppText accessibilityRole="link" kind="titleS14" color="primaryShadow" onPress={openStores}>
                  {t('more_option')}
                </AppText>
              ) : undefined
            }
          >
            {t('store_list')}
          </SectionTitle>
          {store ? (
            <StoreCard item={store} disabled />
          ) : (
            <FeeRow title={t('Choose store')} onPress={isFrozen ? undefined : openStores} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The circle stands off its left neighbour, and here is none.
  row: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 10, marginLeft: -4 },
  off: { opacity: 0.5 },
  logo: { width: 75, height: 20, marginLeft: -4 },
});

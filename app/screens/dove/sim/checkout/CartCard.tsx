import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PictureButton from '@/shared/components/buttons/PictureButton';
import CheckoutComponent from '@/shared/components/cards/CheckoutComponent';
import AppText from '@/shared/components/text/AppText';
import { useConfig, useSwitch } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';
import { SubscriberActions, type CartItem } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { priceText } from '@/utils/priceText';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import GlowCard from '@/shared/components/cards/GlowCard';
import { servicesPrice } from '../package/numberOffer';
import { toStep } from '../parts/toStep';

interface Props {
  cart: CartItem[];
  total: number;
  /** An order holds these numbers: nothing of them may change. */
  isFrozen: boolean;
  /** They have waited long enough: nothing joins or leaves them. */
  isExpired: boolean;
  onRemove: (item: CartItem) => void;
}

/** The numbers that are being bought. */
export default function CartCard({ cart, total, isFrozen, isExpired, onRemove }: Props) {
  const dispatch = useAppDispatch();
  const { colors, icons } = useAppTheme();
  const { maximum_sim_per_order: most } = useConfig();
  const noESim = useSwitch('is_esim_disabled');
  const services = servicesPrice(cart.flatMap((item) => item.services));
  return (
    <GlowCard style={styles.card}>
      {cart.map((item) => (
        <View key={item.id}>
          <CheckoutComponent
            sim={item.sim}
            packages={item.packages}
            // One that was ticked can still be unticked.
            showESim={!noESim || item.sim.is_eSim}
            onESimCheck={
              isFrozen
                ? undefined
                : (is_eSim) =>
                    dispatch(SubscriberActions.upsertCartItem({ id: item.id, sim: { ...item.sim, is_eSim } }))
            }
          />
          {!isFrozen && !isExpired && cart.length > 1 && (
            <PictureButton
              label={`${t('Remove')} ${formatPhoneNumber(item.sim.msisdn)}`}
              icon={icons.icCloseWhite}
              iconStyle={styles.cross}
              disc={22}
              hitSlop={12}
              style={[styles.remove, { backgroundColor: colors.primary }]}
              onPress={() => onRemove(item)}
            />
          )}
        </View>
      ))}
      {!isFrozen && !isExpired && cart.length < Number(most) && (
        <DovePrimaryButton
          delta={3}
          height={45}
          width={230}
          bgColor={colors.background}
          borderColor={colors.activeBtnBorder}
          shadowColor={colors.activeBtnBorder}
          titleStyle={{ color: colors.primaryShadow }}
          title={`+  ${t('Buy more SIM')}`}
          style={styles.more}
          onPress={() => toStep('DoveSearchSubscriberScreen_step0')}
        />
      )}
      {services > 0 && (
        <View style={styles.line}>
          <AppText>Dịch vụ thêm</AppText>
          <AppText kind="titleS16">{priceText(services)}</AppText>
        </View>
      )}
      <View style={styles.line}>
        <AppText kind="titleS14">Tổng</AppText>
        <AppText kind="titleS20">{priceText(total)}</AppText>
      </View>
    </GlowCard>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, gap: 12 },
  remove: { position: 'absolute', top: -7, right: -7 },
  cross: { width: 10, height: 10 },
  more: { alignSelf: 'center', marginTop: 4 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
  },
});

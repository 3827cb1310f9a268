import { useRoute, type RouteProp } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { TopUpAmountOption } from '@/services/api/PaymentApi';
import AppText from '@/shared/components/text/AppText';
import BankTopUpForm from '@/shared/topup/BankTopUpForm';
import { useBankTopUp } from '@/shared/topup/useBankTopUp';
import { useTopupZorbitRewards } from '@/store/dove/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { amountText } from '@/utils/priceText';
import type { TopUpParams } from '../params';

/** Tops up any number through the bank's page. Each amount names its Zorbit and what comes back of it. */
export default function DoveTopUpBankComponent({ phone }: { phone?: string }) {
  const { params } = useRoute<RouteProp<TopUpParams, 'DoveTopUpScreen'>>();
  const { icons } = useAppTheme();
  const rewards = useTopupZorbitRewards();
  const topUp = useBankTopUp({ phone, amount: params?.amount, bankId: params?.bank?.id });

  const gains = ({ amount }: TopUpAmountOption, discount: number) => {
    const reward = rewards.find((one) => one.amount === amount)?.zorbit ?? 0;
    return (
      <>
        {reward > 0 && (
          <View style={styles.reward}>
            <AppText kind="primaryS12">Tặng: {formatCurrencyK(reward, true, true)}</AppText>
            <Image aria-label="Zorbit" source={icons.icZorbit} style={styles.zorbit} />
          </View>
        )}
        {discount > 0 && (
          <AppText kind="primaryS12" color="doveSignboardTitle">
            {t('Discount', { discount: amountText(discount) })}
          </AppText>
        )}
      </>
    );
  };

  return <BankTopUpForm topUp={topUp} gains={gains} />;
}

const styles = StyleSheet.create({
  reward: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  zorbit: { width: 14, height: 14 },
});

import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { showDoveFeatureUnavailableDialog, showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { AppActions } from '@/store/app/AppSlice';
import { useConfig, useSwitch } from '@/store/app/selectors';
import { useMyZorbit } from '@/store/dove/balances';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { askToExchange } from '@/screens/dove/voucher/parts/ExchangeQuestion';

/** Data, minutes, messages or balance for Zorbit. */
interface VelkorVoucher {
  voucherId: number;
  type: string;
  point: number;
  value: number;
  unit: string;
  /** Days within which it is to be used. */
  duration: number;
}

const KINDS = {
  data: ['DATA', 'Exchange for Data', 'imgVelkorData'],
  call: ['CALL', 'Exchange for Call mins', 'imgVelkorCall'],
  balance: ['BALANCE', 'Exchange for Balance', 'imgVelkorBalance'],
  sms: ['SMS', 'Exchange for SMS', 'imgVelkorSMS'],
} as const;

/** 5000 reads 5K. */
const shortAmount = (value: number) =>
  String(value).endsWith('000') ? formatCurrencyK(value) : formatCurrency(value, true);

/** The operator's own rewards of one kind. Nothing is exchanged yet: there is no service for it. */
export default function DoveVelkorExchangeTab({
  type = 'data',
}: {
  type?: keyof typeof KINDS | (string & {});
}) {
  const dispatch = useAppDispatch();
  const { colors, icons, images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const zorbit = useMyZorbit() ?? 0;
  const isOff = useSwitch('disableExchangePoint');
  const kind = Object.hasOwn(KINDS, type) ? KINDS[type as keyof typeof KINDS] : null;
  const offers = rowsOf<VelkorVoucher>(useConfig().velkorVouchers, 'voucherId').filter(
    (offer) => offer.type === kind?.[0],
  );
  const [chosen, setChosen] = useState<VelkorVoucher | undefined>(offers[0]);

  useEffect(() => {
    void LoyaltyApi.getVelkorVouchers().then((reply) => {
      if (isSuccess(reply) && Array.isArray(reply.velkorVouchers))
        dispatch(AppActions.updateConfig({ velkorVouchers: reply.velkorVouchers }));
    });
  }, [dispatch]);

  const exchange = () => {
    if (chosen && zorbit < chosen.point)
      return showDoveResponseDialog({
        type: 'failed',
        title: 'Opps!',
        messageText: 'Bạn không đủ điểm để đổi ưu đãi !',
        confirmText: 'Đóng',
      });
    if (isOff || !chosen) return showDoveFeatureUnavailableDialog();
    const { point, value, unit, duration } = chosen;
    askToExchange(
      {
        price: point,
        what: `${formatCurrency(value, true)} ${unit}`,
        note: t('Use within confirmation', { duration }),
      },
      () => {},
    );
  };

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.page, { paddingBottom: bottom + 12 }]}
    >
      <View style={styles.head}>
        <AppText kind="titleS18" style={styles.fill}>
          {kind && t(kind[1])}
        </AppText>
        {kind && (
          <Image
            source={images[kind[2]]}
            resizeMode="contain"
            style={[styles.picture, (type === 'data' || type === 'balance') && styles.toEdge]}
          />
        )}
      </View>
      <View style={styles.grid}>
        {offers.map((offer) => {
          const isChosen = offer.voucherId === chosen?.voucherId;
          const what = `${shortAmount(offer.value)} ${offer.unit}`;
          return (
            <DovePrimaryButton
              key={offer.voucherId}
              accessibilityLabel={`${what}, ${offer.point} Zorbit`}
              width={100}
              height={80}
              borderRadius={16}
              delta={3}
              bgColor={isChosen ? colors.secondary_02_50 : colors.cashPickerBg}
              shadowColor={isChosen ? colors.secondary1 : colors.secondaryShadow}
              onPress={() => setChosen(offer)}
            >
              <View style={styles.cell}>
                <View style={styles.price}>
                  <AppText kind="titleS14">{formatCurrency(offer.point, true)}</AppText>
                  <Image source={icons.icPoint} style={styles.icon} />
                </View>
                <Image source={icons.icTransfer} style={styles.icon} />
                <AppText kind="titleS14" numberOfLines={1}>
                  {what}
                </AppText>
              </View>
            </DovePrimaryButton>
          );
        })}
      </View>
      <DovePrimaryButton title={t('Change zorbit')} height={45} delta={4} onPress={exchange} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: 20, gap: 20 },
  head: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 150, height: 100 },
  toEdge: { marginRight: -20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12 },
  cell: { alignItems: 'center', gap: 3 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 16, height: 16 },
});

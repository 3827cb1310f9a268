import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { askToBuy, goodNews, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';

interface Props {
  /** In Zorbit. */
  price: number;
  /** What it buys. */
  what: string;
  /** Below the row. */
  note?: string;
}

function ExchangeQuestion({ price, what, note }: Props) {
  const { icons } = useAppTheme();
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <AppText kind="titleS20" color="primaryShadow">
          {formatCurrency(price, true)}
        </AppText>
        <Image
          accessible
          aria-label="Zorbit"
          source={icons.icPoint}
          resizeMode="contain"
          style={styles.icon}
        />
        <Image source={icons.icTransfer} resizeMode="contain" style={styles.icon} />
        <AppText kind="titleS18" color="primaryShadow" style={styles.shrinks}>
          {what}
        </AppText>
      </View>
      {note ? (
        <AppText kind="primaryH20" center>
          {note}
        </AppText>
      ) : null}
    </View>
  );
}

/** Names the price before anything is spent. */
export const askToExchange = (question: Props, onConfirm: () => void) =>
  askToBuy({
    title: t('Confirm exchange'),
    message: <ExchangeQuestion {...question} />,
    dismissable: true,
    options: [{ type: 'default', title: t('Confirm'), onPress: onConfirm }],
  });

/** Leads to what has just been bought. */
export const tellExchanged = (params?: { tab: number }) =>
  showDoveNotificationDialog({
    title: t('Success'),
    ...goodNews(t('Exchange vouchers successfully')),
    dismissable: true,
    confirmText: t('Go to my gifts'),
    onConfirm: () => NavigatorUtil.navigate('DoveMyGiftsScreen', params),
  });

/**
 * The one before went through after all, and what was asked for now hasn't been sent. `byPost`: it goes to the address
 * of then, which may be the very one that has been corrected since.
 */
export const tellEarlierExchange = (quantity: number | undefined, byPost: boolean) =>
  showDoveNotificationDialog({
    title: 'Lần trước đã đổi thành công',
    message: `Lần trước bạn đã đổi được ${quantity ?? 'các'} phần quà, nên lần này chưa trừ Zorbit. ${
      byPost
        ? 'Quà sẽ được gửi tới địa chỉ của lần đó. Cần sửa địa chỉ, bạn gọi hotline nhé!'
        : 'Nếu muốn đổi thêm, bạn bấm đổi lại nhé!'
    }`,
    dismissable: true,
    confirmText: t('Go to my gifts'),
    onConfirm: () => NavigatorUtil.navigate('DoveMyGiftsScreen'),
  });

const styles = StyleSheet.create({
  column: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  icon: { width: 20, height: 20 },
  shrinks: { flexShrink: 1 },
});

import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import DayPage from '@/shared/components/layout/DayPage';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import AppText from '@/shared/components/text/AppText';
import { CopyButton, NoCode } from '@/shared/vouchers/CodeCard';
import GiftCard from '@/shared/vouchers/GiftCard';
import GiftTabs from '@/shared/vouchers/GiftTabs';
import { isPast, readTime } from '@/shared/vouchers/giftBox';
import type { CommunityRewardHistory } from '@/store/community/records';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { humanizeTime } from '@/utils/humanizeTime';
import { wholeAmount } from '@/utils/wholeAmount';
import CommunitySnbMachineTab from './gifts/CommunitySnbMachineTab';
import { ABOUT, conditions } from './gifts/couponTexts';
import { useReward } from './gifts/useReward';

/** What the machine asks for. */
function Details({ reward, isOver }: { reward?: CommunityRewardHistory; isOver: boolean }) {
  const { colors, icons } = useAppTheme();
  const { mainBalance, expireAt } = reward?.VELKOR_COMMUNITY_SNB_COUPON ?? {};
  const code = reward?.giftCode ?? '';
  return (
    <ScrollPage picture="coupons">
      <AppText kind="titleS20" style={styles.title}>
        {reward?.VELKOR_COMMUNITY_REWARD?.name}
      </AppText>
      <View style={styles.facts}>
        <AppText kind="titleS14" color="secondary1">
          {`${t('Price')}: ${formatCurrency(wholeAmount(mainBalance))}`}
        </AppText>
        {expireAt ? (
          <View style={styles.until}>
            <Image source={icons.icClock} resizeMode="contain" style={styles.icon} />
            <AppText color="secondaryText">{`HSD: ${humanizeTime(expireAt)}`}</AppText>
          </View>
        ) : null}
      </View>
      {code ? (
        <View style={[plate(colors, { chosen: true }), styles.code]}>
          <AppText selectable kind="titleS20" style={styles.letters}>
            {code}
          </AppText>
          <View style={[styles.cut, { borderColor: colors.primary }]} />
          <CopyButton text={code} what="mã" />
        </View>
      ) : (
        reward && !isOver && <NoCode />
      )}
    </ScrollPage>
  );
}

function Words({ children }: { children: string }) {
  return (
    <ScrollPage>
      <AppText kind="title16Regular" style={styles.words}>
        {children}
      </AppText>
    </ScrollPage>
  );
}

/** A coupon of the contest for the vending machines, and where the next of them stands. */
export default function CommunitySNBDetailExchangedGiftScreen({
  route,
}: ScreenProps<'CommunitySNBDetailExchangedGiftScreen'>) {
  const { reward, notice } = useReward(route.params?.rewardHistoryId);
  const { images, voucherExpirationDate } = reward?.VELKOR_COMMUNITY_REWARD ?? {};
  const isOver = isPast(readTime(voucherExpirationDate));
  const tabs = useMemo(
    () => [
      { key: '0', title: 'Chi tiết', render: notice ?? <Details reward={reward} isOver={isOver} /> },
      { key: '1', title: 'Mô tả', render: <Words>{ABOUT}</Words> },
      { key: '2', title: 'Điều kiện', render: <Words>{conditions()}</Words> },
      { key: '3', title: 'Máy bán gần bạn', render: <CommunitySnbMachineTab /> },
    ],
    [reward, isOver, notice],
  );
  return (
    <DayPage title={t('Exchanged Gift Detail')} style={styles.sheet}>
      <GiftCard picture={images?.[0]} stamp={isOver ? 'expired' : null} />
      {/* A finger on a map moves the map: these tabs change by their titles alone. */}
      <GiftTabs routes={tabs} sceneSwipeEnabled={false} tabStyle={styles.tab} />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: 20 },
  tab: { height: 48, paddingHorizontal: 14 },
  title: { lineHeight: 28 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 14, marginTop: 8 },
  until: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 20, height: 20 },
  code: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 18,
    marginTop: 20,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderRadius: 16,
  },
  letters: { flex: 1, lineHeight: 28 },
  cut: { height: 40, borderLeftWidth: 1, borderStyle: 'dashed', opacity: 0.5 },
  words: { lineHeight: 25 },
});

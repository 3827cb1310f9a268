import { useEffect, useMemo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useInView } from '@/hooks/useInView';
import { useList, type List } from '@/hooks/useList';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import { CommunityApi } from '@/services/api/CommunityApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ServerList from '@/shared/components/lists/ServerList';
import AppText from '@/shared/components/text/AppText';
import type { CommunityRewardHistory } from '@/store/community/records';
import { useCommunityConfig } from '@/store/community/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { receivedRows, type Received } from './gifts/received';

function open({ opens, id }: Received) {
  if (opens === 'gift') NavigatorUtil.navigate('DoveDetailGiftScreen', { transactionId: id });
  if (opens === 'voucher')
    NavigatorUtil.navigate('CommunityDetailExchangedGiftScreen', { rewardHistoryId: id });
  if (opens === 'coupon')
    NavigatorUtil.navigate('CommunitySNBDetailExchangedGiftScreen', { rewardHistoryId: id });
}

const HEIGHT = 80;

function Row({ row }: { row: Received }) {
  const { colors } = useAppTheme();
  const { name, about, picture, until, opens } = row;
  return (
    <TouchableOpacity
      accessibilityRole={opens ? 'button' : undefined}
      accessibilityLabel={[name, about, until && `HSD: ${until}`].filter(Boolean).join(', ')}
      disabled={!opens}
      style={[plate(colors), styles.row]}
      onPress={() => open(row)}
    >
      <View style={[styles.picture, { backgroundColor: colors.doveSecondaryButtonBg }]}>
        {picture ? <CachedImage source={{ uri: picture }} contentFit="cover" style={styles.fill} /> : null}
      </View>
      <View style={styles.words}>
        <AppText kind="titleS14" numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
        {about ? (
          <AppText kind="primaryS12" color="secondaryText" numberOfLines={1}>
            {about}
          </AppText>
        ) : null}
        {until ? <AppText kind="primaryS12" color="secondaryText">{`HSD: ${until}`}</AppText> : null}
      </View>
    </TouchableOpacity>
  );
}
const drawRow = (row: Received) => <Row row={row} />;
const dayOf = ({ day }: Received) => day;

/** Everything that the contest has given to the student, by days. */
export default function CommunityMyGiftsHistory() {
  const dispatch = useAppDispatch();
  const inView = useInView();
  const gifts = useAppSelector(({ loyalty }) => loyalty.danhSachQua);
  const promotions = useCommunityConfig().COMMUNITY_PROMOTIONS;
  const rewards = useList<CommunityRewardHistory>(
    async () => {
      const reply = await CommunityApi.getAllRewardHistories();
      return isSuccess(reply)
        ? { rows: rowsOf<CommunityRewardHistory>(reply.data, 'rewardHistoryId') }
        : null;
    },
    { idOf: ({ rewardHistoryId }) => rewardHistoryId },
  );
  // What has been won can be claimed elsewhere meanwhile.
  useEffect(() => {
    if (inView) void dispatch(LoyaltyAction.thunkGetDanhSachQua());
  }, [inView, dispatch]);

  const rows = useMemo(
    () => receivedRows(rewards.rows, gifts, promotions),
    [rewards.rows, gifts, promotions],
  );
  const list: List<Received> = { ...rewards, rows, idOf: ({ key }) => key };
  return (
    <DoveBackground>
      <DoveHeader headerText="Lịch sử nhận quà" backgroundColor="transparent" />
      <DaySheet>
        <ServerList list={list} row={drawRow} section={dayOf} gap={12} rowHeight={HEIGHT} />
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: {
    width: HEIGHT,
    height: '100%',
    borderTopLeftRadius: 10,
    borderBottomLeftRadius: 10,
    overflow: 'hidden',
  },
  fill: { width: '100%', height: '100%' },
  words: { flex: 1, gap: 2, paddingVertical: 8, paddingRight: 12 },
  name: { lineHeight: 20 },
});

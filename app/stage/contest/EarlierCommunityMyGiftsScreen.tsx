import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useInView } from '@/hooks/useInView';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import Strip from '@/shared/components/layout/Strip';
import ServerList from '@/shared/components/lists/ServerList';
import AppText from '@/shared/components/text/AppText';
import { isContestGift, useCommunityConfig } from '@/store/community/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { ofReward } from '@/screens/dove/community/gifts/received';
import { drawReceived, RECEIVED_HEIGHT } from '@/screens/dove/community/gifts/ReceivedRow';
import { useReceivedRewards } from '@/screens/dove/community/gifts/useReceivedRewards';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import { useComeback } from '@/screens/dove/community/parts/useComeback';
import WonGift from './parts/WonGift';

const TABS = [
  { title: 'Voucher online', opens: 'voucher' },
  { title: 'Đổi tại máy bán', opens: 'coupon' },
] as const;
const TAB = (Const.fullWindowWidth - 56) / 2;

/** What a student has won: things and vouchers in one tab, coupons for the vending machines in the other. */
export default function EarlierCommunityMyGiftsScreen() {
  const dispatch = useAppDispatch();
  const inView = useInView();
  const [tab, setTab] = useState(0);
  const promotions = useCommunityConfig().COMMUNITY_PROMOTIONS;
  const won = useAppSelector(({ loyalty }) => loyalty.danhSachQua);
  const rewards = useReceivedRewards();
  useComeback(useIsFocused(), () => void rewards.reload());
  // A gift may have been claimed elsewhere meanwhile.
  useEffect(() => {
    if (inView) void dispatch(LoyaltyAction.thunkGetDanhSachQua());
  }, [inView, dispatch]);

  const things = tab === 0 ? won?.filter((gift) => isContestGift(promotions, gift)) : [];
  const rows = rewards.rows.map(ofReward).filter(({ opens }) => opens === TABS[tab].opens);
  return (
    <ContestGround>
      <DoveHeader headerText="Voucher của tôi" backgroundColor="transparent" />
      <DaySheet>
        <ServerList
          list={{ ...rewards, rows, idOf: ({ key }) => key }}
          row={drawReceived}
          gap={8}
          rowHeight={RECEIVED_HEIGHT}
          header={
            <View style={styles.head}>
              <View style={styles.tabs}>
                {TABS.map(({ title }, index) => {
                  const Tab = index === tab ? DovePrimaryButton : DoveNegativeButton;
                  return (
                    <Tab key={title} title={title} width={TAB} height={32} onPress={() => setTab(index)} />
                  );
                })}
              </View>
              {Number(things?.length) > 0 && (
                <>
                  <AppText accessibilityRole="header" kind="titleS16">
                    Quà hiện vật
                  </AppText>
                  <Strip below={4}>
                    {things?.map((gift) => (
                      <WonGift key={gift.id} gift={gift} />
                    ))}
                  </Strip>
                  <AppText accessibilityRole="header" kind="titleS16">
                    Quà online
                  </AppText>
                </>
              )}
            </View>
          }
        />
      </DaySheet>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16, paddingBottom: 8 },
  tabs: { flexDirection: 'row', justifyContent: 'space-between' },
});

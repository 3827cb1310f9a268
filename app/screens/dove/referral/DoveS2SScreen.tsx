import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { device } from '@/platform/device';
import PullToRefresh from '@/platform/refreshControl';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { isSuccess } from '@/services/http/isSuccess';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useLogged } from '@/store/account/selectors';
import { useScrollableS2SBg } from '@/store/dove/season';
import { thunkGetS2SRewards } from '@/store/dove/socialOperations';
import type { S2SReward } from '@/store/dove/socialRecords';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { Badges, Handbooks } from './parts/Badges';
import Greeting from './parts/Greeting';
import Missions from './parts/Missions';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import { PendingRewards, ReceivedRewards } from './parts/Rewards';
import ReferralGround from './parts/ReferralGround';
import { useReferral } from './useReferral';

const NONE: S2SReward[] = [];
const SPIN = 2000;

/** The referral home: what friends have brought, and how to bring more. */
export default function DoveS2SScreen() {
  const dispatch = useAppDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const logged = useLogged();
  const picture = useScrollableS2SBg();
  const { profile, status, load } = useReferral({ anew: true });
  const offers = useAppSelector(({ dove }) => dove.s2sRewards) ?? NONE;
  const [noOffers, setNoOffers] = useState(false);
  const [refreshing, setRefreshing] = useState(false);

  const loadOffers = useCallback(async () => {
    setNoOffers(false);
    const reply = await dispatch(thunkGetS2SRewards()).unwrap();
    setNoOffers(!isSuccess(reply));
  }, [dispatch]);
  useEffect(() => void loadOffers(), [loadOffers, logged]);

  useEffect(() => {
    if (!refreshing) return undefined;
    const timer = setTimeout(() => setRefreshing(false), SPIN);
    return () => clearTimeout(timer);
  }, [refreshing]);
  const refresh = () => {
    setRefreshing(true);
    dropCachedReplies('');
    void load();
    void loadOffers();
  };

  return (
    <ReferralGround>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
        refreshControl={
          logged ? <PullToRefresh refreshing={refreshing} color="#FFFFFF" onRefresh={refresh} /> : undefined
        }
      >
        <ErrorableImage source={picture} width={Const.fullScreenWidth} style={styles.picture} />
        {device.os === 'ios' && <View style={{ height: top }} />}
        <DoveHeader unsafe headerText="Cạ cứng Velkor" backgroundColor="transparent" />
        <View style={[styles.content, { paddingBottom: bottom + 20 }]}>
          <Greeting />
          {status === 'failed' ? (
            <View style={styles.failed}>
              <NotLoaded what="phần thưởng của bạn" again={load} />
            </View>
          ) : (
            <>
              <ReceivedRewards profile={profile} />
              <PendingRewards profile={profile} />
            </>
          )}
          <Missions offers={offers} />
          {noOffers && !offers.length && <NotLoaded open what="danh sách quà" again={loadOffers} />}
          <Badges profile={profile} />
          <Handbooks />
        </View>
      </ScrollView>
    </ReferralGround>
  );
}

const styles = StyleSheet.create({
  // The picture may be longer than the page.
  page: { overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0 },
  content: { paddingHorizontal: 20, paddingTop: 12 },
  failed: { marginTop: 24 },
});

import { useMemo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { CommunityApi } from '@/services/api/CommunityApi';
import { sendForSure } from '@/services/http/sendForSure';
import { tellFailure } from '@/services/http/tellFailure';
import CommunityTimer from '@/shared/components/contest/CommunityTimer';
import { thunkRedeemDoublePoint, thunkRewardDoublePoint } from '@/store/community/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { INNER, WIDTH } from '@/screens/dove/community/parts/measures';
import { secondsTo } from './secondsTo';

const KEY = 'double points';

/** Today's points may count twice: one tap turns that on. */
export default function DoublePoints() {
  const { images } = useAppTheme();
  const dispatch = useAppDispatch();
  const reward = useAppSelector(({ community }) => community.rewardDoublePoint);
  const seconds = useMemo(() => secondsTo(reward?.expirationDate), [reward?.expirationDate]);
  const busy = useBusy(KEY);
  if (!reward) return null;

  const redeem = async () => {
    const outcome = await sendForSure({
      key: KEY,
      wish: null,
      spends: true,
      send: () => dispatch(thunkRedeemDoublePoint(reward.rewardHistoryId)).unwrap(),
      ask: () => CommunityApi.rewardDoublePoint(),
      isDone: ({ data }) => Boolean(data?.redeemed),
      again: () => void redeem(),
      what: 'nhân đôi điểm',
    });
    if (outcome.is === 'refused') tellFailure(outcome.reply);
    if (outcome.is === 'done' && !outcome.reply) void dispatch(thunkRewardDoublePoint());
  };

  return (
    <View style={styles.block}>
      <ErrorableImage source={images.img_bts2024_double_point_head} width={WIDTH} />
      {reward.redeemed ? (
        <ErrorableImage source={images.img_bts2024_give_away_redeemed} width={INNER} />
      ) : (
        <>
          {seconds > 0 && <CommunityTimer startTimerAt={seconds} style={styles.timer} />}
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Nhân đôi điểm"
            aria-busy={busy}
            disabled={busy}
            style={busy && styles.busy}
            onPress={() => void redeem()}
          >
            <ErrorableImage source={images.img_bts2024_double_point_banner} width={INNER} />
          </TouchableOpacity>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12, marginTop: 24 },
  timer: { width: 300 },
  busy: { opacity: 0.6 },
});

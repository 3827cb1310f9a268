import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import CommunityTimer from '@/shared/components/contest/CommunityTimer';
import AppText from '@/shared/components/text/AppText';
import { useCommunityGiveAway } from '@/store/community/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { INNER, WIDTH } from '@/screens/dove/community/parts/measures';
import { sumLeft } from './givingState';
import { secondsTo } from './secondsTo';

/** Vouchers for everybody while they last. */
export default function GiveAway() {
  const { images } = useAppTheme();
  const items = useCommunityGiveAway();
  const seconds = useMemo(() => secondsTo(items?.[0]?.endTime), [items]);
  const left = sumLeft(items ?? []);
  if (!items?.length || left <= 0) return null;
  const taken = items.some(({ redeemed }) => Boolean(redeemed));
  return (
    <View style={styles.block}>
      <ErrorableImage source={images.img_bts2024_giveaway_head} width={WIDTH} />
      {seconds > 0 && <CommunityTimer startTimerAt={seconds} style={styles.timer} />}
      <AppText color="#FFFFFF" center>
        {'Chỉ còn '}
        <AppText kind="titleS24" color="#19D3C5">{`${left} voucher`}</AppText>
        {' thôi nhá'}
      </AppText>
      <View style={styles.vouchers}>
        {items.map(({ rewardHistoryId, images: [first, second = first] = [] }) =>
          second ? (
            <CachedImage
              key={rewardHistoryId}
              source={{ uri: second }}
              contentFit="contain"
              style={styles.voucher}
            />
          ) : null,
        )}
      </View>
      <DovePrimaryButton
        title={taken ? 'Đã nhận' : 'Nhận quà ngay!'}
        disabled={taken}
        width={INNER - 40}
        onPress={() => NavigatorUtil.navigate('CommunityGiftStoreScreen', { tabIndex: 1, innerTabIndex: 0 })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12, marginTop: 24 },
  timer: { width: 300 },
  vouchers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
  voucher: { width: 104, height: 85 },
});

import { StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { CommunityApi } from '@/services/api/CommunityApi';
import { rowsOf } from '@/services/http/rowsOf';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import CommunityTimer from '@/shared/components/contest/CommunityTimer';
import AppText from '@/shared/components/text/AppText';
import type { CommunityOffer } from '@/store/community/records';
import { useCommunityRewardTime } from '@/store/community/selectors';
import { givingState, rewardWindow, sumLeft } from './parts/givingState';
import HallOfFame, { GivingSoon, type HallOfFameProps } from './parts/HallOfFame';
import { secondsTo } from './parts/secondsTo';
import { useAnswer } from './parts/useAnswer';

const PLACE = { from: 83 / 335, height: 170 / 243 };

/** Whether a student was among the best of a week, and what waits for them. */
export default function CommunityHallOfFameMember(props: HallOfFameProps) {
  const { startTime, endTime, top, isFocused, ...frame } = props;
  const answer = useAnswer(isFocused, `${startTime} ${endTime} ${top}`, () =>
    CommunityApi.getWeekRewards({ from: startTime, to: endTime }),
  );
  const gifts = rowsOf<CommunityOffer>(answer);
  const window = rewardWindow(useCommunityRewardTime() ?? [], props);
  const state = givingState(props, window, {
    total: answer && gifts.length,
    remaining: answer && sumLeft(gifts),
    received: gifts.some(({ redeemed }) => Boolean(redeemed)),
  });
  const wait = secondsTo(window?.opens);
  const words = (text: string) => (
    <AppText kind="titleS14" color="#FFFFFF" center>
      {text}
    </AppText>
  );

  return (
    <HallOfFame {...frame} place={PLACE} tabIndex={2}>
      <View style={styles.message}>
        {(state.take || state.taken) && words('Chúc mừng bạn đã lên top nhaaa!')}
        {state.take && (
          <DovePrimaryButton
            title="Nhận quà ngay thui!"
            width={180}
            height={40}
            onPress={() => NavigatorUtil.navigate('CommunityGiftStoreScreen', { tabIndex: 1 })}
          />
        )}
        {state.taken && <DovePrimaryButton title="Đã nhận" disabled width={180} height={40} />}
        {state.notInTop && words('Bạn chưa thuộc Top, cố lên xíu nha!')}
        {state.soon && <GivingSoon />}
        {state.over && words('Trả quà đã kết thúc')}
      </View>
      {wait > 0 && <CommunityTimer startTimerAt={wait} style={styles.timer} />}
    </HallOfFame>
  );
}

const styles = StyleSheet.create({
  message: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(22,18,93,0.75)',
  },
  timer: { alignSelf: 'center', width: 300 },
});

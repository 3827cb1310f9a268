import { StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { CommunityApi } from '@/services/api/CommunityApi';
import { rowsOf } from '@/services/http/rowsOf';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import type { SchoolOfWeek, SchoolOffer } from '@/store/community/records';
import { useCommunityRewardTime } from '@/store/community/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { RankRow } from '@/screens/dove/community/parts/RankRow';
import RoundPicture from '@/screens/dove/community/parts/RoundPicture';
import { givingState, rewardWindow } from './parts/givingState';
import HallOfFame, { GivingSoon, type HallOfFameProps } from './parts/HallOfFame';
import { useAnswer } from './parts/useAnswer';

const PLACE = { from: 19 / 75, height: 63 / 85 };

/** The best schools of a week, and whether the user's own has gifts to hand out. */
export default function CommunityHallOfFameSchool(props: HallOfFameProps) {
  const { startTime, endTime, top, isFocused, ...frame } = props;
  const { images } = useAppTheme();
  const range = { from: startTime, to: endTime };
  const week = `${startTime} ${endTime}`;
  const ranking = useAnswer(isFocused, `${week} ${top}`, () =>
    CommunityApi.getRankSchoolByDate({ ...range, top }),
  );
  const remaining = useAnswer(isFocused, week, () => CommunityApi.getSchoolRemainGifts(range));
  const total = useAnswer(isFocused, week, () => CommunityApi.getSchoolTotalGifts(range));
  const taken = useAnswer(isFocused, week, () => CommunityApi.getSchoolWeekRewardHistories(range));
  const received = rowsOf<SchoolOffer>(taken).some(({ redeemed }) => Boolean(redeemed));
  const window = rewardWindow(useCommunityRewardTime() ?? [], props);
  const state = givingState(props, window, { total, remaining, received });
  const chip = (words: string) => (
    <AppText kind="titleS14" color="#FFFFFF" center style={styles.chip}>
      {words}
    </AppText>
  );

  return (
    <HallOfFame {...frame} place={PLACE} tabIndex={1}>
      <View style={styles.ranking}>
        {rowsOf<SchoolOfWeek>(ranking?.rows).map(({ VELKOR_COMMUNITY_SCHOOLS: school, totalPoint }, i) => (
          <RankRow
            key={i}
            first={i === 0}
            place={i + 1}
            picture={
              <RoundPicture
                address={school?.image}
                otherwise={images.img_bts2024_default_school}
                size={40}
                bareOtherwise
              />
            }
            name={school?.name}
            point={totalPoint}
            lines={2}
          />
        ))}
      </View>
      {state.soon && <GivingSoon />}
      {state.over && chip('Trả quà đã kết thúc')}
      {state.notInTop && chip('Trường bạn không thuộc top 3')}
      {state.take && (
        <DovePrimaryButton
          title="Đang trả quà, lấy ngay!"
          width={200}
          height={40}
          style={styles.button}
          onPress={() => NavigatorUtil.navigate('CommunityGiftStoreScreen')}
        />
      )}
      {state.taken && (
        <DovePrimaryButton title="Đã nhận" disabled width={200} height={40} style={styles.button} />
      )}
    </HallOfFame>
  );
}

const styles = StyleSheet.create({
  ranking: { marginHorizontal: 20, borderRadius: 12, backgroundColor: 'rgba(22,18,93,0.75)' },
  chip: {
    alignSelf: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: 'rgba(22,18,93,0.6)',
  },
  button: { alignSelf: 'center' },
});

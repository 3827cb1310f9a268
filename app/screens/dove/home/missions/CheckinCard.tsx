import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useToday } from '@/hooks/useToday';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useLogged } from '@/store/account/selectors';
import { DoveActions } from '@/store/dove/DoveSlice';
import { isGoingOn, latestProgress } from '@/store/dove/latestProgress';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useImgCheckinMissionHomeBg } from '@/store/dove/season';
import { useHeard } from '@/store/known/useKnown';
import { isToday } from '@/utils/days';
import { CARD } from '../parts/layout';
import SeasonCard from './SeasonCard';
import WeekdayStatus from './WeekdayStatus';

const ACTION = 'CHECK_MOOD';

const RATIO = 1.195;
const TITLE = 0.28;
/** Days, moods and rewards, and the button below them. */
const PARTS = 159;
/** What the card has left stands between its parts, so that they fill it on every phone. */
const AIR = Math.max(6, ((CARD / RATIO) * (1 - TITLE) - PARTS - 12) / 3);

/** Opens the daily mood check-in. */
const openCheckin = () =>
  NavigatorUtil.navigate('DoveGainActionSheet', { showWeekStatuses: true, type: 'DIEM_DANH' });

function CheckinCard() {
  // Drawn again when a new day has begun.
  useToday();
  const dispatch = useAppDispatch();
  const mission = useAppSelector(({ dove }) =>
    (dove.missions ?? []).find(({ missionAction }) => missionAction === ACTION),
  );
  const latest = useAppSelector(({ dove }) => latestProgress(dove.userMissions, mission?.missionId));
  const areMissionsKnown = useHeard('dove/thunkGetAllMission').here;
  const isProgressKnown = useHeard('dove/thunkGetUserMission').here;
  const isOpen = useLogged() && !isProgressKnown;
  const done = latest && isGoingOn(latest) ? latest : undefined;
  const checkin = () => {
    if (!mission) return;
    // The sheet itself waits for what isn't known yet.
    if (!isOpen && !isToday(done?.completedAt)) dispatch(DoveActions.setPendingCompleteMission(ACTION));
    openCheckin();
  };
  return (
    <SeasonCard picture={useImgCheckinMissionHomeBg()} ratio={RATIO} gap={TITLE} title="Điểm danh mỗi ngày">
      <WeekdayStatus
        mission={mission}
        userMission={done}
        isOpen={isOpen}
        width={CARD - 24}
        style={styles.strip}
      />
      <DovePrimaryButton
        delta={4}
        height={32}
        width={CARD - 24}
        title={t('checkin')}
        busy={!areMissionsKnown}
        style={styles.button}
        onPress={checkin}
      />
    </SeasonCard>
  );
}

export default memo(CheckinCard);

const styles = StyleSheet.create({ strip: { width: CARD - 24, gap: AIR }, button: { marginTop: AIR } });

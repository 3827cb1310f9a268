import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import MissionStep from '@/shared/components/mission/MissionStep';
import { watering } from '@/store/dove/DoveSlice';
import {
  useCheckinTreeActive,
  useCheckinTreeInactive,
  useCheckinWateringBg1,
  useCheckinWateringBg2,
} from '@/store/dove/season';
import { thunkGetUserMission } from '@/store/dove/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { sameId } from '@/utils/sameId';
import Intro, { useIntro } from '../steps/Intro';
import Slots from './Slots';
import { ACTS, useCheckin } from './useCheckin';

const wordsOf = (done: number, locked: boolean) => {
  if (done === 0) return 'Bạn chưa tưới nước lần nào trong hôm nay';
  if (done >= ACTS) return '';
  return locked
    ? `Nhớ truy cập lại ứng dụng trong ngày để tưới nước lần ${done + 1} nha~`
    : `Tưới nước lần ${done + 1} ngay thui`;
};

/** Water the tree three times in a day. What is locked when the screen opens stays so while it is open. */
export default function DoveCheckinWateringScreen() {
  const dispatch = useAppDispatch();
  const { mission, complete } = useMissionStep('CHECKIN_WATERING_JOURNEY');
  const { done, lockedAtFirst } = useCheckin('checkinWatering', 'timeDiffWatering');
  const [intro, goOn] = useIntro(done === 0);
  const pictures = [useCheckinWateringBg1(), useCheckinWateringBg2()];
  const slot = { on: useCheckinTreeActive(), off: useCheckinTreeInactive() };
  // Who watered three times and was not counted needn't wait for another day.
  const progress = useKnown(thunkGetUserMission);
  const isUncounted = useAppSelector(
    ({ dove }) =>
      Boolean(mission) &&
      progress.here &&
      !dove.userMissions?.some((row) => sameId(row.missionId, mission?.missionId) && row.isCompleted),
  );
  const locked = done >= ACTS ? !isUncounted : lockedAtFirst;

  if (intro) return <Intro low picture={pictures[0]} next={pictures[1]} onPress={goOn} />;

  const water = () => {
    if (done < ACTS) dispatch(watering());
    if (done >= ACTS - 1 && !complete()) NavigatorUtil.goBack();
  };

  return (
    <MissionStep
      low
      picture={pictures[1]}
      label={mission?.name}
      act={{ title: 'Tưới nước', disabled: locked, onPress: water }}
    >
      <Slots words={wordsOf(done, locked)} pictures={[slot, slot, slot]} done={done} />
    </MissionStep>
  );
}

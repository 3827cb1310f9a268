import { useNavigation } from '@react-navigation/native';
import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import MissionStep from '@/shared/components/mission/MissionStep';
import { DoveActions } from '@/store/dove/DoveSlice';
import { thunkCompleteMission } from '@/store/dove/operations';
import * as season from '@/store/dove/season';
import { useAppDispatch } from '@/store/hooks';
import Slots from './Slots';
import { ACTS, useCheckin } from './useCheckin';

const wordsOf = (done: number, waits: boolean) => {
  if (done === 0) return 'Bắt đầu nướng gà hoiii';
  if (done >= ACTS) return waits ? 'Gà sắp chín rồi, hãy kiên nhẫn chờ đợi' : 'Lấy gà ra nào, ăn thôi';
  return waits
    ? `Nhớ truy cập lại ứng dụng trong ngày để nướng gà lần ${done + 1} nha~`
    : `Nướng gà lần ${done + 1} ngay thui`;
};

/** Three roasts for the feast: each needs its time, and the last one is taken out before the mission counts. */
export default function DoveCheckinRoastTurkeyScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { mission } = useMissionStep('FESTIVAL_JOURNEY_5');
  const { done, left, part } = useCheckin('checkinRoastTurkey', 'timeDiffRoastTurkey');
  const off = season.useCheckinRoastTurkeyInactive();
  const cooked = [
    season.useCheckinRoastTurkeyActive1(),
    season.useCheckinRoastTurkeyActive2(),
    season.useCheckinRoastTurkeyActive3(),
  ];
  const waits = left > 0;

  const finish = () => {
    // A second press comes when the first one has already led away.
    if (!navigation.isFocused()) return;
    if (mission) void dispatch(thunkCompleteMission({ missionId: mission.missionId }));
    NavigatorUtil.goBack();
  };

  return (
    <MissionStep
      low
      picture={season.useCheckinRoastTurkeyBg()}
      title=""
      label={mission?.name}
      act={
        done >= ACTS
          ? { title: 'Hoàn thành', disabled: waits, onPress: finish }
          : { title: 'Nướng gà', disabled: waits, onPress: () => dispatch(DoveActions.roastTurkey()) }
      }
    >
      <Slots
        words={wordsOf(done, waits)}
        pictures={cooked.map((on) => ({ on, off }))}
        done={waits ? done - 1 : done}
        working={waits ? { place: done - 1, part } : undefined}
      />
    </MissionStep>
  );
}

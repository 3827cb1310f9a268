import { useNavigation } from '@react-navigation/native';
import { useMissionStep } from '@/hooks/useMissionStep';
import MissionStep from '@/shared/components/mission/MissionStep';
import { thunkCompleteMission } from '@/store/dove/operations';
import { useDoveConfig } from '@/store/dove/selectors';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { steps, type Step, type StepName } from './steps';

interface Props {
  route: { name: StepName; params?: { mission?: JourneyMission } };
}

/** A journey's step that is one picture and the way to where its mission is done; `steps` holds them all. */
export default function StepScreen({ route }: Props) {
  const step: Step = steps[route.name];
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const config = useDoveConfig();
  const given = route.params?.mission;
  const { mission, handOn } = useMissionStep(step.action ?? given?.missionAction ?? '');

  const press = () => {
    // A second press comes when the first one has already led away.
    if (!navigation.isFocused()) return;
    step.press({
      given,
      mission,
      handOn,
      config: (key) => String((config?.[key] as string | number | undefined) ?? ''),
      count: () => mission && void dispatch(thunkCompleteMission({ missionId: mission.missionId })),
    });
  };

  return (
    <MissionStep
      picture={step.usePicture()}
      orBanner={step.orBanner}
      title={step.title}
      onward={step.onward}
      label={mission?.name}
      act={{ title: step.button, onPress: press }}
      other={
        step.title === undefined ? { title: 'Quay lại', onPress: () => NavigatorUtil.goBack() } : undefined
      }
    />
  );
}

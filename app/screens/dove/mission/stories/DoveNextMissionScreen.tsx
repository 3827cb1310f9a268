import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import MissionStep from '@/shared/components/mission/MissionStep';
import { useLogged } from '@/store/account/selectors';
import { thunkGetUserMission } from '@/store/dove/operations';
import { useKnown } from '@/store/known/useKnown';
import { useJourneyMissions } from '@/store/dove/selectors';
import { useNextMissionBg } from '@/store/dove/season';
import CloseCircle from '../parts/CloseCircle';
import { reportOnMap } from '../map/nextReport';

/** Invites the user to go on with the journey's next mission. */
export default function DoveNextMissionScreen() {
  const { top } = useSafeAreaInsets();
  const { journeyMissions, finished } = useJourneyMissions();
  const next = journeyMissions[finished];
  const progress = useKnown(thunkGetUserMission);
  const isKnown = !useLogged() || progress.here;

  const go = () => {
    if (!isKnown) return progress.again();
    if (!next) return NavigatorUtil.goBack();
    reportOnMap(next.missionAction);
    NavigatorUtil.openSeasonJourney();
  };

  return (
    <MissionStep
      picture={useNextMissionBg()}
      orBanner
      label={next?.name}
      act={{ title: 'Thực hiện ngay', busy: !isKnown && !progress.failed, onPress: go }}
    >
      <CloseCircle style={{ top: top + 16 }} onPress={() => NavigatorUtil.goBack()} />
    </MissionStep>
  );
}

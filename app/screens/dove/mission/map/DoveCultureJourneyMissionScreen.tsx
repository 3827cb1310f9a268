import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { DoveApi } from '@/services/api/DoveApi';
import { showDoveSleepingDialog } from '@/shared/components/dialog/dialogs';
import { setPendingCompleteMission, type JourneyMission } from '@/store/dove/DoveSlice';
import { useJourneyMissions, useMyPako } from '@/store/dove/selectors';
import { useAppDispatch } from '@/store/hooks';
import JourneyMap from './JourneyMap';
import { CULTURE } from './layouts';
import RenderMissionItem from './RenderMissionItem';
import { useCleanStart, useFreshProgress, useNewRewards } from './useProgress';

/** The culture season: rice terraces in the first sun, then the old town. Some missions open later. */
export default function DoveCultureJourneyMissionScreen() {
  const dispatch = useAppDispatch();
  const focused = useIsFocused();
  const { SLEEP_STATUS } = useMyPako();
  const { journeyMissions, finished } = useJourneyMissions();
  const [shown, setShown] = useState<number | null>(null);
  useCleanStart();
  useFreshProgress();
  useNewRewards((before, now) => now === before + 1);

  useEffect(() => {
    if (finished >= 0 && finished < CULTURE.spots.length) setShown(finished);
  }, [finished, focused]);

  const start = ({ missionAction }: JourneyMission) =>
    NavigatorUtil.checkLoggedUser(() => {
      if (SLEEP_STATUS !== 'AWAKE') return showDoveSleepingDialog(SLEEP_STATUS);
      void DoveApi.doMission({ missionAction });
      dispatch(setPendingCompleteMission(missionAction));
      NavigatorUtil.openMissionJourney(missionAction);
    });

  return (
    <JourneyMap
      place="culture"
      layout={CULTURE}
      finished={finished}
      rest={1 / 2}
      grounds={[
        'img_culture_journey_mission_bg_1',
        'img_culture_journey_mission_bg_2',
        'img_culture_journey_mission_bg_3',
      ]}
      node={(index, frame) => (
        <RenderMissionItem
          key={index}
          index={index}
          frame={frame}
          mission={journeyMissions[index]}
          finished={finished}
          shown={shown === index}
          onShow={() => setShown(index)}
          onStart={start}
        />
      )}
    />
  );
}

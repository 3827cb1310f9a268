import { useState, type Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import Awaited from '@/shared/components/layout/Awaited';
import SeasonAwaited from '@/shared/components/mission/SeasonAwaited';
import { thunkGetAllMission, thunkGetDoveSeason } from '@/store/dove/operations';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { GAP, SIDE } from '../parts/layout';
import CheckinCard from './CheckinCard';
import DailyMissionsCard from './DailyMissionsCard';
import JourneyCard from './JourneyCard';

/**
 * The season's journey and the day's missions. Blank cards keep their places; where one has failed, a word stands for all
 * that wait for the same list.
 */
export default function MissionCards({ journeyRef }: { journeyRef: Ref<View> }) {
  const missions = useKnown(thunkGetAllMission);
  const season = useKnown(thunkGetDoveSeason);
  const isBetween = useAppSelector(({ dove }) => !dove.season) && season.here;
  const missing = [season, missions].filter(({ here }) => !here);
  // No card slides under the finger that asks again.
  const [hasFailed, setHasFailed] = useState(false);
  if (!hasFailed && missing.some(({ failed }) => failed)) setHasFailed(true);

  const isMissing = hasFailed && missing.length > 0;
  const what = missions.here ? 'hành trình của mùa này' : 'hành trình và nhiệm vụ của mùa này';
  return (
    <>
      {isMissing ? (
        <Awaited open waits={missing} what={what} style={styles.awaited} />
      ) : isBetween ? (
        <SeasonAwaited what="hành trình của mùa này" style={styles.between} />
      ) : (
        <JourneyCard cardRef={journeyRef} />
      )}
      {(!isMissing || missions.here) && (
        <>
          <CheckinCard />
          <DailyMissionsCard />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  awaited: { minHeight: 130, padding: 0, marginTop: GAP, marginHorizontal: SIDE },
  between: { minHeight: 64, padding: 0, marginTop: GAP, marginHorizontal: SIDE },
});

import { useState, type Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import Awaited from '@/shared/components/layout/Awaited';
import { thunkGetAllMission, thunkGetDoveSeason } from '@/store/dove/operations';
import { useKnown } from '@/store/known/useKnown';
import { GAP, SIDE } from '../parts/layout';
import CheckinCard from './CheckinCard';
import DailyMissionsCard from './DailyMissionsCard';
import JourneyCard from './JourneyCard';

/** The season's journey and the day's missions. Blank cards keep their places, and one word stands for all that failed. */
export default function MissionCards({ journeyRef }: { journeyRef: Ref<View> }) {
  const waits = [useKnown(thunkGetDoveSeason), useKnown(thunkGetAllMission)];
  const missing = waits.filter(({ here }) => !here);
  // No card slides under the finger that asks again.
  const [hasFailed, setHasFailed] = useState(false);
  if (!hasFailed && missing.some(({ failed }) => failed)) setHasFailed(true);

  if (hasFailed && missing.length)
    return <Awaited open waits={missing} what="hành trình và nhiệm vụ của mùa này" style={styles.awaited} />;
  return (
    <>
      <JourneyCard cardRef={journeyRef} />
      <CheckinCard />
      <DailyMissionsCard />
    </>
  );
}

const styles = StyleSheet.create({
  awaited: { minHeight: 130, padding: 0, marginTop: GAP, marginHorizontal: SIDE },
});

import { StyleSheet } from 'react-native';
import Awaited from '@/shared/components/layout/Awaited';
import { thunkGetAllMission, thunkGetUserMission } from '@/store/dove/operations';
import { useKnown } from '@/store/known/useKnown';

/** Over a map while nobody knows how far the user is on it: no mission begins on a guess. */
export default function JourneyAwaited() {
  const waits = [useKnown(thunkGetAllMission), useKnown(thunkGetUserMission)];
  return <Awaited waits={waits} what="hành trình của bạn" style={StyleSheet.absoluteFill} />;
}

import { ActivityIndicator, StyleSheet, View } from 'react-native';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import { thunkGetAllMission, thunkGetUserMission } from '@/store/dove/operations';
import { useKnown } from '@/store/known/useKnown';

/** Over a map while nobody knows how far the user is on it: no mission begins on a guess. */
export default function JourneyAwaited() {
  const asked = [useKnown(thunkGetAllMission), useKnown(thunkGetUserMission)];
  const missing = asked.filter(({ here }) => !here);
  return (
    <View pointerEvents="box-none" style={styles.place}>
      {missing.some(({ failed }) => failed) ? (
        <NotLoaded what="hành trình của bạn" again={() => missing.forEach(({ again }) => again())} />
      ) : (
        <ActivityIndicator accessibilityLabel="Đang tải" size="large" color="#FFFFFF" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 20 },
});

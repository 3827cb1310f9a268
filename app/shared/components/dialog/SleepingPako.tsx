import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import DovePako from '../mascot/DovePako';

/** The user's mascot in bed: its level's plain look, whatever it wears. */
export default function SleepingPako() {
  const pako = useAppSelector((state) => state.dove.pako);
  return (
    <View style={styles.place}>
      <DovePako
        autoPlay
        loop
        resizeMode="contain"
        style={styles.pako}
        pako={{
          SLEEP_STATUS: pako?.SLEEP_STATUS,
          Level: { levelCode: 'LEVEL_0', pakoSticker: pako?.Level?.pakoSticker },
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: 150, alignItems: 'center' },
  // The films leave room above him for what he does; his feet stand on the lower edge of the place.
  pako: { position: 'absolute', top: -118, width: 240, height: 360, pointerEvents: 'none' },
});

import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import DaySheet from '../layout/DaySheet';

const LIGHT = ['#F3FAFF', '#DDF0FF', '#CFE6FF'] as const;

/** Drawn once, however often the conversation on it changes. */
const Ground = memo(function Ground() {
  return (
    <>
      <LinearGradient colors={LIGHT} style={StyleSheet.absoluteFill} />
      <View style={styles.rings}>
        {[0, 1, 2].map((i) => (
          <View
            key={i}
            style={[
              styles.ring,
              { width: 300 + i * 160, height: 120 + i * 80, borderRadius: 300, opacity: 0.5 - i * 0.12 },
            ]}
          />
        ))}
      </View>
    </>
  );
});

/** The ground of a conversation: the white sheet, later in the morning, with faint rings. */
export default function MorningSheet({ children }: { children?: ReactNode }) {
  return (
    <DaySheet>
      <Ground />
      {children}
    </DaySheet>
  );
}

const styles = StyleSheet.create({
  rings: {
    position: 'absolute',
    right: -170,
    top: '48%',
    width: 420,
    height: 300,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: '-14deg' }],
    pointerEvents: 'none',
  },
  ring: { position: 'absolute', borderWidth: 10, borderColor: '#FFFFFF' },
});

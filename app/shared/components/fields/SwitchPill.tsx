import { useEffect, useState } from 'react';
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  value?: boolean;
  label?: string;
  disabled?: boolean;
  /** Gets the new position. Without it the switch is only drawn, and what is around it takes the tap. */
  onChange?: (value: boolean) => void;
}

/** Pink light under the knob of a switch that is on, moonlight under one that is off. */
const LIT = '#FFC9EA';
const UNLIT = '#E6EDF6';
const KNOB = 14;
const TRACK = 2 * KNOB;

/** A switch. It never turns over by itself: the caller holds its position. */
export default function SwitchPill({ value = false, label, disabled = false, onChange }: Props) {
  const { primary, placeholder, secondary1 } = useAppTheme().colors;
  const [place] = useState(() => new Animated.Value(value ? 1 : 0));
  useEffect(() => {
    const move = Animated.timing(place, {
      toValue: value ? 1 : 0,
      duration: 150,
      useNativeDriver: nativeDriver,
    });
    move.start();
    return () => move.stop();
  }, [place, value]);
  const pill = (
    <View
      style={[
        styles.pill,
        value
          ? { borderColor: primary, backgroundColor: LIT }
          : { borderColor: placeholder, backgroundColor: UNLIT },
      ]}
    >
      <View style={styles.track}>
        <Animated.View
          style={[
            styles.knob,
            { backgroundColor: value ? secondary1 : placeholder },
            { transform: [{ translateX: Animated.multiply(place, TRACK - KNOB) }] },
          ]}
        />
      </View>
    </View>
  );
  if (!onChange) return <View style={styles.drawn}>{pill}</View>;
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={value}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onChange(!value)}
    >
      {pill}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  drawn: { pointerEvents: 'none' },
  pill: { height: 24, borderRadius: 12, borderWidth: 1.5, paddingHorizontal: 4, justifyContent: 'center' },
  track: { width: TRACK },
  knob: {
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    boxShadow: '0 1px 3px rgba(20,24,126,0.45)',
  },
});

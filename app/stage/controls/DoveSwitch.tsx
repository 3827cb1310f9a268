/*
 * Draws a switch whose position belongs to the caller: a press reports the opposite of value and
 * changes nothing here. When value comes back changed, the colours and words switch at once, while
 * the knob slides to its new end. One animated number, 0 for off and 1 for on, holds the place of
 * the knob.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import AppText from '@/shared/components/text/AppText';

type Colours = readonly [string, string];

/** How the switch looks in one of its two states. */
export interface SwitchLook {
  text: string;
  /**
   * The type demands a leading #, so the name of a theme colour is not accepted.
   */
  textColor: `#${string}`;
  trackBorder: string;
  track: Colours;
  knobBorder: string;
  knob: Colours;
}

interface Props {
  value: boolean;
  on: SwitchLook;
  off: SwitchLook;
  width?: number;
  height?: number;
  borderRadius?: number;
  /** Gets the new position. */
  onChange: (value: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

const SLIDE = 250;

/** A wide switch whose knob carries the words of its state. */
export default function DoveSwitch(props: Props) {
  const { value, width = 140, height = 40, borderRadius = 20, onChange, style } = props;
  const look = value ? props.on : props.off;
  // Starts at the end that fits the first value, so the run at mount has no distance to cover and
  // the knob does not move.
  const [place] = useState(() => new Animated.Value(Number(value)));
  useEffect(() => {
    const slide = Animated.timing(place, {
      toValue: Number(value),
      duration: SLIDE,
      useNativeDriver: nativeDriver,
    });
    slide.start();
    // A change in the middle of a slide stops it, and the next one sets out from where the knob
    // is.
    return () => slide.stop();
  }, [place, value]);
  // The knob covers seven tenths of the track; at its end it looks out a little.
  const left = place.interpolate({ inputRange: [0, 1], outputRange: [0, width * 0.4] });
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={look.text}
      aria-checked={value}
      style={[styles.track, { width, height, borderRadius, borderColor: look.trackBorder }, style]}
      onPress={() => onChange(!value)}
    >
      <LinearGradient colors={look.track} style={StyleSheet.absoluteFill} />
      <Animated.View
        style={[
          styles.knob,
          {
            width: width * 0.7,
            borderRadius,
            borderColor: look.knobBorder,
            transform: [{ translateX: left }],
          },
        ]}
      >
        <LinearGradient colors={look.knob} style={StyleSheet.absoluteFill} />
        <AppText kind="titleS14" color={look.textColor} numberOfLines={1}>
          {look.text}
        </AppText>
      </Animated.View>
    </Pressable>
  );
}

/**
 * The knob gets its height from flex and its width from the component; both layers clip, so that
 * the gradients follow the rounded corners.
 */
const styles = StyleSheet.create({
  track: { borderWidth: 1, overflow: 'hidden' },
  knob: { flex: 1, borderWidth: 1, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});

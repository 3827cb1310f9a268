/*
 * Runs two clocks from the same command: an Animated timing moves the width and tells the end,
 * while an interval reports the share of time to onLoading. A listener copies the animated value
 * into a ref, and both clocks read that ref to go on after a pause. The effects run in the order
 * they are written, so the listener is in place before a command moves the value.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useEffectEvent } from '@/platform/useEffectEvent';

interface Props {
  /** The command. The same one again does nothing until another value has come between. */
  status?: 'start' | 'pause' | 'restart' | 'reset' | (string & {});
  /** From empty to full (ms). */
  duration?: number;
  /** How full the bar is at first, from 0 to 1. */
  startProgress?: number;
  fillColor?: string;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Every 100 ms: which share of the time has passed. */
  onLoading?: (share: number) => void;
  onLoadDone?: () => void;
}

const STEP = 100;

/** A thin bar that fills by the clock, as its caller says. */
export default function DoveLoadingBar(props: Props) {
  const { status, duration = 2000, fillColor = '#FFFFFF99', bgColor = '#00000020', onLoading } = props;
  // Read at mount alone; a later startProgress does not move the bar.
  const [fill] = useState(() => new Animated.Value(props.startProgress ?? 0));
  const share = useRef(props.startProgress ?? 0);

  useEffect(() => {
    const id = fill.addListener(({ value }) => {
      share.current = value;
    });
    return () => fill.removeListener(id);
  }, [fill]);

  useEffect(() => {
    if (status !== 'start' && status !== 'restart') return;
    // A start at share 0.4 begins at 800 ms. A restart takes 0 outright, because share is put back
    // by a later effect and still holds the old value here.
    let elapsed = status === 'restart' ? 0 : share.current * duration;
    const timer = setInterval(() => {
      elapsed += STEP;
      // The interval ticks on until status changes, so this test keeps shares above 1 from the
      // caller.
      if (elapsed <= duration) onLoading?.(elapsed / duration);
    }, STEP);
    return () => clearInterval(timer);
  }, [status, duration, onLoading]);

  const obey = useEffectEvent((command: string | undefined) => {
    const done = props.onLoadDone;
    if (command === 'pause' || command === 'reset' || command === 'restart') fill.stopAnimation();
    // The listener hears this too, so share is 0 before the duration below is worked out and a
    // restart gets the full time.
    if (command === 'reset' || command === 'restart') fill.setValue(0);
    if (command !== 'start' && command !== 'restart') return;
    // At share 0.4 the run lasts 2000 * 0.6 = 1200 ms. Width is a layout property, which the
    // native driver cannot animate. A run that is stopped ends with finished false and does not
    // report the end.
    Animated.timing(fill, {
      toValue: 1,
      duration: duration * (1 - share.current),
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: false,
    }).start(({ finished }) => finished && done?.());
  });
  useEffect(() => obey(status), [status]);
  useEffect(() => () => fill.stopAnimation(), [fill]);

  return (
    <View accessibilityRole="progressbar" style={[styles.track, props.style]}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: bgColor }]} />
      <Animated.View
        style={[
          styles.fill,
          {
            backgroundColor: fillColor,
            width: fill.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] }),
          },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 12, overflow: 'hidden' },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0 },
});

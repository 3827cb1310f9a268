import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { Animated, StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTopFade } from './TopFade';

/** What the season's pictures begin with. */
const NIGHT = '#10166A';
/** Below the phone's bar. */
const SOFT = 8;

/**
 * For a page that scrolls up to the screen's edge: the phone's clock and signs are white, and something white may pass
 * below them. `list` belongs to what scrolls, `shade` over it; `also` hears of each step, too.
 */
export function useClockShade(also?: () => void) {
  const { top } = useSafeAreaInsets();
  const { list, opacity } = useTopFade();
  return useMemo(() => {
    const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      list.onScroll(event);
      also?.();
    };
    return {
      list: { ...list, onScroll },
      shade: (
        <Animated.View style={[styles.shade, { height: top + SOFT, opacity }]}>
          <LinearGradient
            colors={[NIGHT, NIGHT, `${NIGHT}00`]}
            locations={[0, top / (top + SOFT), 1]}
            style={styles.night}
          />
        </Animated.View>
      ),
    };
  }, [list, opacity, top, also]);
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  night: { flex: 1 },
});

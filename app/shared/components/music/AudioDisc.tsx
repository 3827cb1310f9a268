/*
 * Draws a record that turns while music plays and the app is in the foreground. The angle lives in
 * an animated value that outlasts each stop, so a later start carries on from the same place. The
 * track's picture lies inside the animated view and turns with the disc; the progress ring is laid
 * over it as a sibling and stays still.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, View } from 'react-native';
import { useAppState } from '@/hooks/useAppState';
import { nativeDriver } from '@/platform/animation';
import CachedImage from '@/platform/cachedImage';
import type { NctState, NctTrack } from '@/store/nct/NctSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import LazyRing from '../progress/LazyRing';

const TURN = 30_000;

/** Turns while it is told to, and keeps its angle in between. */
function useRotation(turns: boolean) {
  const [angle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!turns) return undefined;
    let isOn = true;
    const turn = (from: number) => {
      angle.setValue(from);
      // The rest of a turn gets the rest of the time, which keeps the speed even: from 0.25 it
      // lasts 22,500 ms. A finished run begins again at 0, which looks the same as 1.
      Animated.timing(angle, {
        toValue: 1,
        duration: TURN * (1 - from),
        easing: Easing.linear,
        useNativeDriver: nativeDriver,
      }).start(({ finished }) => finished && isOn && turn(0));
    };
    // Stopping hands over the value reached so far. `% 1` turns a completed 1 into 0, or the next
    // run would have no length.
    angle.stopAnimation((value) => turn(value % 1));
    return () => {
      // Cleared before the stop, so that the end of the old run can't begin another turn.
      isOn = false;
      angle.stopAnimation();
    };
  }, [angle, turns]);
  return angle.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
}

interface Props {
  audio?: NctTrack;
  isPlaying: boolean;
  /** Diameter. */
  width?: number;
  /** From 0 to 1; not a number when nobody knows. */
  progress: number;
  hideThumbnail?: boolean;
  displayState: NctState['displayState'];
}

/** The record, with the picture of its track in the middle and a ring that tells how far it has come. */
export default function AudioDisc(props: Props) {
  const { audio, isPlaying, width = 220, progress, hideThumbnail = false, displayState } = props;
  const { colors, images } = useAppTheme();
  const isActive = useAppState() === 'active';
  const rotate = useRotation(isPlaying && isActive);
  const half = width / 2;
  // NaN fails `>= 0`, so an unknown progress shows no ring.
  const hasRing = !hideThumbnail && progress >= 0 && isActive && displayState === 'modal';
  return (
    <View style={{ width, height: width }}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <Image source={images.img_nct_audio_disc} style={{ width, height: width, borderRadius: half }} />
        {!hideThumbnail && audio?.image ? (
          <CachedImage
            source={{ uri: audio.image }}
            contentFit="cover"
            style={[
              styles.picture,
              { left: half / 2, top: half / 2, width: half, height: half, borderRadius: half / 2 },
            ]}
          />
        ) : null}
      </Animated.View>
      {hasRing && (
        <View style={styles.ring}>
          <LazyRing
            size={width + 2}
            width={4}
            progress={Math.min(1, progress)}
            colors={[colors.primary]}
            track="rgba(255,255,255,0.12)"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute' },
  ring: { position: 'absolute', left: -1, top: -1, transform: [{ rotate: '-90deg' }], pointerEvents: 'none' },
});

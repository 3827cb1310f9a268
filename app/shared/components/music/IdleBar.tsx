/*
 * Shows the small music bar and sorts out the gestures that share it. A sideways swipe uncovers
 * the exit button, an upward pull on iOS is reported to the parent through `onPull` and
 * `onPullEnd`, and a tap opens the player or closes an uncovered row. Swipes and pulls stamp one
 * shared time, and the bar's presses are dropped for a short while after it. The bar keeps no
 * playback state: track, progress and playing come in as props, and each action goes out through a
 * callback. `Control`, the icon button used here, is exported for other players' controls too.
 */
import { useRef, useState } from 'react';
import {
  Image,
  Pressable,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {
  PanGestureHandler,
  State,
  type PanGestureHandlerStateChangeEvent,
} from 'react-native-gesture-handler';
import Swipeable from 'react-native-gesture-handler/Swipeable';
import { useAppState } from '@/hooks/useAppState';
import { nativeDriver } from '@/platform/animation';
import { device } from '@/platform/device';
import PictureButton from '@/shared/components/buttons/PictureButton';
import type { NctTrack } from '@/store/nct/NctSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { elapsed } from '@/utils/elapsed';
import LazyRing from '../progress/LazyRing';
import AppText from '../text/AppText';

interface ControlProps {
  icon: number;
  /**
   * Width and height of the icon alone; the disc behind it has a fixed size of 40.
   */
  size: number;
  label: string;
  disabled?: boolean;
  /** White, on a dark disc of its own. */
  onDisc?: boolean;
  onPress: () => void;
}

export function Control({ icon, size, label, disabled, onDisc, onPress }: ControlProps) {
  return (
    <PictureButton
      label={label}
      icon={icon}
      iconStyle={[{ width: size, height: size }, onDisc && styles.white]}
      disabled={disabled}
      hitSlop={10}
      style={[onDisc && styles.disc, disabled && styles.resting]}
      onPress={onPress}
    />
  );
}

interface Props {
  style?: StyleProp<ViewStyle>;
  track?: NctTrack;
  /**
   * A fraction of the track. NaN leaves the ring out, and values above 1 are drawn as 1.
   */
  progress: number;
  isPlaying: boolean;
  onPlay: () => void;
  onPause: () => void;
  onNext: () => void;
  onOpen: () => void;
  onExit: () => void;
  /** A finger draws the bar upwards, by so much, until it lets go (iPhones). */
  onPull: (by: number) => void;
  /**
   * Both numbers are negative for an upward movement: `by` is the whole distance from the start of
   * the pull, `speed` the velocity at its end.
   */
  onPullEnd: (by: number, speed: number) => void;
}

/** In a browser a swipe ends with a click on what lies below the mouse: within this time it is none (ms). */
const ECHO = 300;

/** The music, made small. A swipe to the left shows the way out. */
export function IdleBar(props: Props) {
  const { style, track, progress, isPlaying, onOpen, onExit } = props;
  const { colors, icons } = useAppTheme();
  const isActive = useAppState() === 'active';
  const row = useRef<Swipeable>(null);
  // True from the start of an opening drag until the row is about to close. Meanwhile the upward
  // pull is disabled, the exit button is rendered, and a tap on the title closes the row instead
  // of opening the player.
  const [swipeActive, setSwipeActive] = useState(false);
  // Minus infinity makes the time since the last movement infinite, so a press before the first
  // swipe passes. A ref is enough, as nothing drawn depends on it.
  const movedAt = useRef(-Infinity);
  const hasMoved = () => void (movedAt.current = elapsed());
  // Wraps a press handler and looks at the clock when the press comes, not when the bar is drawn.
  // After a swipe stamped at 5,000 ms, a press at 5,100 is dropped and one at 5,400 does its work.
  const unlessSwiped = (work: () => void) => () => elapsed() - movedAt.current > ECHO && work();
  const onPullState = ({ nativeEvent }: PanGestureHandlerStateChangeEvent) => {
    const { state, oldState, translationY, velocityY } = nativeEvent;
    // Stamped when the pull takes hold and again when it ends, so a long pull still blocks the
    // press that follows its release.
    if (state === State.ACTIVE) hasMoved();
    // Leaving ACTIVE covers a cancelled pull as well as a finished one, so the parent gets an end
    // for each pull that took hold. A touch that never became active reports none.
    if (oldState !== State.ACTIVE) return;
    hasMoved();
    props.onPullEnd(translationY, velocityY);
  };
  // The two gestures share the bar by direction. The pull takes hold after 10 points upwards and
  // fails after 10 points down or to either side, which leaves sideways drags to the `Swipeable`
  // inside. Without those limits a slanted swipe could lift the sheet.
  return (
    <PanGestureHandler
      enabled={device.os === 'ios' && !swipeActive}
      activeOffsetY={-10}
      failOffsetY={10}
      failOffsetX={[-10, 10]}
      onGestureEvent={({ nativeEvent }) => props.onPull(nativeEvent.translationY)}
      onHandlerStateChange={onPullState}
    >
      <View style={[styles.bar, style]}>
        <Swipeable
          ref={row}
          friction={1}
          overshootRight={false}
          overshootLeft={false}
          useNativeAnimations={nativeDriver}
          containerStyle={styles.full}
          childrenContainerStyle={styles.full}
          onSwipeableOpenStartDrag={() => setSwipeActive(true)}
          onSwipeableWillOpen={hasMoved}
          onSwipeableWillClose={() => {
            // Closing counts as a movement too: the click that may follow the swipe back must not
            // open the player or press a control.
            hasMoved();
            // Reset as the closing begins, not when it has ended, so the exit button goes at once
            // and the pull is allowed again.
            setSwipeActive(false);
          }}
          renderRightActions={() => (
            <View style={styles.place}>
              {swipeActive && (
                <TouchableOpacity
                  accessibilityRole="button"
                  accessibilityLabel="Thoát"
                  style={styles.exit}
                  onPress={onExit}
                >
                  <AppText kind="titleS14" color="#FFFFFF">
                    THOÁT
                  </AppText>
                </TouchableOpacity>
              )}
            </View>
          )}
        >
          <View style={styles.row}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Mở trình phát nhạc"
              style={styles.open}
              onPress={unlessSwiped(() => (swipeActive ? row.current?.close() : onOpen()))}
            >
              <View style={styles.logo}>
                {progress >= 0 && isActive && (
                  <View style={styles.ring}>
                    <LazyRing
                      size={32}
                      width={2}
                      progress={Math.min(1, progress)}
                      colors={[colors.primary]}
                      track="#E1D9F7"
                    />
                  </View>
                )}
                <Image source={icons.icNctLogo} style={styles.sign} />
              </View>
              <AppText numberOfLines={1} style={styles.title}>
                <AppText kind="titleS14">{track?.name}</AppText>
                {track ? ` - ${track.artistName}` : 'Đang tải nhạc…'}
              </AppText>
            </Pressable>
            {isPlaying ? (
              <Control
                icon={icons.icNctQuickPause}
                size={32}
                label="Tạm dừng"
                onPress={unlessSwiped(props.onPause)}
              />
            ) : (
              <Control
                icon={icons.icNctQuickPlay}
                size={32}
                label="Phát nhạc"
                onPress={unlessSwiped(props.onPlay)}
              />
            )}
            <Control
              icon={icons.icNctQuickNext}
              size={32}
              label="Bài tiếp theo"
              onPress={unlessSwiped(props.onNext)}
            />
          </View>
        </Swipeable>
      </View>
    </PanGestureHandler>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: 'rgba(16,12,80,0.75)',
  },
  white: { tintColor: '#FFFFFF' },
  bar: {
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.96)',
    boxShadow: '0 2px 10px rgba(20,24,126,0.3)',
  },
  full: { flex: 1 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 10 },
  open: { flex: 1, minWidth: 0, height: '100%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  logo: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  sign: { width: 24, height: 24 },
  title: { flex: 1, minWidth: 0 },
  place: { width: 88, height: '100%' },
  exit: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#C2185B',
  },
  resting: { opacity: 0.5 },
});

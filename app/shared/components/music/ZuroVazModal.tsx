/*
 * Holds the music player in its two shapes, a small bar and a sheet that rises over it, or the
 * sheet alone as a whole screen. One animated value, `depth`, places the sheet: taps, drags, the
 * back key and the store's display state all move it, and the state is written back once an
 * animation has finished. Charts go from the store through `useHeardList` and `queueOrder` into
 * `useAudioHelper`, which loads them into the shared player. That helper clears the player when
 * this component unmounts, so hiding is done by style and keeps it mounted.
 */
import { NavigationContext } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useContext, useEffect, useMemo, useRef, useState } from 'react';
import {
  Animated,
  Easing,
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
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import { onBackKey } from '@/platform/backKey';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isSuccess } from '@/services/http/isSuccess';
import { tellFailure } from '@/services/http/tellFailure';
import { player } from '@/services/music/player';
import { queueOrder } from '@/services/music/queueOrder';
import { begunTask } from '@/store/community/begunTask';
import { thunkCompleteMission } from '@/store/community/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { thunkGetNct } from '@/store/nct/operations';
import { NctActions } from '@/store/nct/NctSlice';
import { store } from '@/store/store';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';
import AudioDisc from './AudioDisc';
import { Control, IdleBar } from './IdleBar';
import { useAudioHelper } from './useAudioHelper';
import { usePlayer } from './usePlayer';

interface Props {
  /** Where the collapsed bar lies. */
  idleStyle?: StyleProp<ViewStyle>;
  /**
   * Height of the bar alone; the sheet works out its own from the screen.
   */
  idleHeight: number;
  idleWidth: number;
  /** Out of sight; the music goes on. */
  hide?: boolean;
  /** The whole screen, without a bar. */
  inReview?: boolean;
}

/**
 * Length of the rise and the fall of the sheet, in milliseconds.
 */
const OPEN = 250;
const HANDLE = { top: 16, bottom: 10, left: 120, right: 120 };
/**
 * Milliseconds that the sheet waits before it rises if the state is already 'modal' when the
 * player mounts.
 */
const FIRST = 250;
/** A release this fast decides by itself (points a second). */
const FAST = 50;
const MUSIC = 'VELKOR_NCT';

/** The contest may wait for somebody to press play. */
function completeContest() {
  // Read from the store at the moment of the press, so the component needn't subscribe to it.
  // Without a pending task that has a mission, nothing is sent.
  const pending = begunTask(store.getState().community, MUSIC);
  if (pending?.missionId)
    void store.dispatch(thunkCompleteMission({ missionId: pending.missionId, actionCode: MUSIC }));
}

/** The tracks that are played. New charts end no music that somebody has started: the next panel plays them. */
function useHeardList() {
  // `latest` follows the store, while `list` follows it only until the player is started; a pause
  // doesn't undo that. Keeping the old array matters as well: a new one would make a new queue,
  // and the helper loads each new queue. Charts that were held back become the initial state of
  // the next mount.
  const latest = useAppSelector(({ nct }) => nct.audioList);
  const [list, setList] = useState(latest);
  useEffect(() => {
    if (!player.isStarted()) setList(latest);
  }, [latest]);
  return list;
}

/** The music player: a bar that lies ready, and the sheet that rises from it. */
export default function ZuroVazModal({
  idleStyle,
  idleHeight,
  idleWidth,
  hide = false,
  inReview = false,
}: Props) {
  const dispatch = useAppDispatch();
  const { icons, images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { confirmToUse, currentAudio, currentTime, displayState } = useAppSelector(({ nct }) => nct);
  // Whole seconds, so that the player is drawn anew about once a second and not at each small step
  // of the position.
  const position = usePlayer((state) => Math.floor(state.position));
  // Two thirds of the screen and 80 points more: on a screen 844 high, 563 + 80 = 643. This is
  // also the depth at which the sheet is wholly closed.
  const height = inReview ? Const.fullScreenHeight : Math.round((Const.fullScreenHeight * 2) / 3) + 80;

  const audioList = useHeardList();
  // The order belongs to the list: another track that plays doesn't shuffle it anew.
  const heard = useRef(currentAudio);
  // Written on each render, so the memo below finds the newest track when the list changes without
  // depending on it.
  heard.current = currentAudio;
  const queue = useMemo(() => queueOrder(audioList, heard.current), [audioList]);
  // The stored time belongs to the stored track. If the queue begins with another one, it starts
  // from 0 and not in the middle.
  const isSame = queue[0]?.key === heard.current?.key;
  const { playbackState, play, pause, next, previous } = useAudioHelper({
    listSounds: queue,
    currentTime: isSame ? currentTime : 0,
  });
  const isPlaying = playbackState === 'playing';
  useEffect(() => void dispatch(thunkGetNct()), [dispatch]);

  /** How far the sheet lies below its open place. */
  const [depth] = useState(() => new Animated.Value(inReview ? 0 : height));
  // Whether the sheet is mounted at all. It stays true through the closing animation and turns
  // false when that has finished, which brings the bar back.
  const [isRaised, setRaised] = useState(inReview);
  // Runs after an animation has reached its end, with 1 for open and 0 for closed. A closed player
  // becomes 'quickControl' while music plays and 'hidden' otherwise; the player itself is asked,
  // as this may run long after the render that made it.
  const detectDisplayState = (openness: number) => {
    if (openness === 1) return void dispatch(NctActions.setDisplayState('modal'));
    setRaised(false);
    dispatch(NctActions.setDisplayState(player.state().isPlaying ? 'quickControl' : 'hidden'));
  };
  const move = (opens: boolean) => {
    // The sheet has to be mounted before it can be seen to rise. For the way down it is unmounted
    // at the end instead. An animation that is cut short by another reports `finished` as false,
    // so the state is left to the later one.
    if (opens) setRaised(true);
    Animated.timing(depth, {
      toValue: opens ? 0 : height,
      duration: OPEN,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    }).start(({ finished }) => finished && detectDisplayState(opens ? 1 : 0));
  };
  const expandNctModal = () => move(true);
  const collapseNctModal = () => move(false);

  const expand = useEffectEvent(expandNctModal);
  const isFirst = useRef(true);
  // Lets other parts open the player by setting 'modal' in the store. The sheet's own opening sets
  // it too, and then this runs on a sheet that already stands at 0 and doesn't move. Leaving
  // 'modal' or unmounting cancels a rise that is still waiting.
  useEffect(() => {
    const wait = isFirst.current ? FIRST : 0;
    isFirst.current = false;
    if (displayState !== 'modal') return undefined;
    const timer = setTimeout(() => expand(), wait);
    return () => clearTimeout(timer);
  }, [displayState]);

  // Screens above the home have the back key for themselves.
  const navigation = useContext(NavigationContext);
  // False passes the key on to other handlers, true keeps it. Without a navigation context the
  // player counts as focused.
  const onBack = useEffectEvent(() => {
    if (navigation && !navigation.isFocused()) return false;
    collapseNctModal();
    return true;
  });
  // The key is held only while the state is 'modal'; the function that `onBackKey` returns lets go
  // of it when that changes or the player unmounts.
  useEffect(
    // The whole screen has nothing to fold up into.
    () => (displayState === 'modal' && !inReview ? onBackKey(() => onBack()) : undefined),
    [displayState, inReview],
  );

  // Writes the finger's distance straight into `depth`, without a render for each movement. It is
  // made once, so the handler keeps the same event. An upward drag gives negative values, which
  // the clamp of `translateY` holds at 0.
  const [onDrag] = useState(() =>
    Animated.event([{ nativeEvent: { translationY: depth } }], { useNativeDriver: nativeDriver }),
  );
  const onRelease = ({ nativeEvent }: PanGestureHandlerStateChangeEvent) => {
    if (nativeEvent.oldState !== State.ACTIVE) return;
    const { translationY, velocityY } = nativeEvent;
    // A fast release goes by its direction, a slow one by its place. With a height of 643, letting
    // go 300 points down at speed 20 opens the sheet again, as 300 is less than 321.5; at speed
    // 400 downwards it closes.
    const opens = Math.abs(velocityY) > FAST ? velocityY < 0 : translationY < height / 2;
    move(opens);
  };

  /** The sheet comes up with the finger that draws its bar; the bar stays until that lets go. */
  const [isPulled, setPulled] = useState(false);
  // `by` is negative on the way up, so it is added to the closed depth: 643 - 200 puts the sheet
  // at 443. The bar must stay mounted meanwhile, because its gesture handler is the one that
  // reports the finger.
  const pull = (by: number) => {
    setPulled(true);
    setRaised(true);
    depth.setValue(Math.min(height, Math.max(0, height + by)));
  };
  const endPull = (by: number, speed: number) => {
    setPulled(false);
    // The same choice as in `onRelease`, but measured from the closed place: a slow pull of 200
    // points out of 643 falls back, one of 400 opens.
    move(Math.abs(speed) > FAST ? speed < 0 : -by > height / 2);
  };

  // Shared by the play buttons of the bar and the sheet. With an empty queue, `play` only
  // remembers the wish, and the helper starts the music once a list with tracks has been loaded.
  const start = () => {
    play();
    completeContest();
    // The charts haven't come: they are asked for again, and this time somebody waits for them.
    if (!queue.length)
      void dispatch(thunkGetNct())
        .unwrap()
        .then((reply) => isSuccess(reply) || tellFailure(reply));
  };
  // 90 seconds of 240 give 0.375. A missing duration gives NaN and not 0, which tells the disc and
  // the bar to leave out their rings.
  const progress = position / Number(currentAudio?.duration || NaN);
  const translateY = depth.interpolate({
    inputRange: [0, height],
    outputRange: [0, height],
    extrapolate: 'clamp',
  });
  // The darkness follows the same value as the sheet: 0.3 when open, 0.15 halfway, none when
  // closed.
  const dim = depth.interpolate({ inputRange: [0, height], outputRange: [0.3, 0], extrapolate: 'clamp' });

  // Built once for both layouts below. As a whole screen it gets no gesture handler, and its
  // handle is disabled and unseen.
  const sheet = (
    <Animated.View style={[styles.sheet, inReview && styles.whole, { height, transform: [{ translateY }] }]}>
      <LinearGradient colors={['#3A1FA8', '#8A2FB4', '#C0307E']} style={StyleSheet.absoluteFill} />
      <TouchableOpacity
        // Screen readers have the button beside the sheet for it.
        aria-hidden
        focusable={false}
        disabled={inReview}
        hitSlop={HANDLE}
        style={[styles.handle, inReview && styles.unseen]}
        onPress={collapseNctModal}
      />
      <Image source={images.img_nct_playing_title} resizeMode="contain" style={styles.title} />
      <View style={styles.card}>
        {confirmToUse ? (
          <>
            <AppText kind="titleS18" color="#FFFFFF" center numberOfLines={1}>
              {currentAudio?.name}
            </AppText>
            <AppText color="#E3EAFF" center numberOfLines={1}>
              {currentAudio?.artistName}
            </AppText>
          </>
        ) : (
          <View style={styles.welcome}>
            <AppText kind="titleS16" color="#FFFFFF" center style={styles.words}>
              Cùng chill theo giai điệu vũ trụ gửi tặng bạn hôm nay!
            </AppText>
            <Image source={icons.icNctMusicNote} style={styles.note} />
          </View>
        )}
        <View style={styles.record}>
          <AudioDisc
            width={DISC}
            audio={currentAudio}
            isPlaying={isPlaying && displayState === 'modal'}
            progress={progress}
            hideThumbnail={!confirmToUse}
            displayState={displayState}
          />
          <View style={styles.controls}>
            <Control
              icon={icons.icNctPrev}
              size={22}
              onDisc
              label="Phát lại từ đầu"
              disabled={!confirmToUse}
              onPress={previous}
            />
            {isPlaying ? (
              <Control
                icon={icons.icNctPause}
                size={56}
                label="Tạm dừng"
                disabled={!confirmToUse}
                onPress={pause}
              />
            ) : (
              <Control
                icon={icons.icNctPlay}
                size={56}
                label="Phát nhạc"
                onPress={() => {
                  // The first press here also confirms the use: the welcome gives way to the
                  // track's name, and the buttons that were disabled come alive.
                  start();
                  dispatch(NctActions.confirmToUse());
                }}
              />
            )}
            <Control
              icon={icons.icNctNext}
              size={22}
              onDisc
              label="Bài tiếp theo"
              disabled={!confirmToUse}
              onPress={next}
            />
          </View>
        </View>
      </View>
      <Image source={images.img_nct_playing_footer} resizeMode="contain" style={styles.footer} />
      <View style={{ height: bottom }} />
    </Animated.View>
  );

  // `hide` changes the style and not the tree, since unmounting would clear the player and end the
  // music.
  if (inReview) return <View style={[styles.screen, hide && styles.hidden]}>{sheet}</View>;
  return (
    <View pointerEvents="box-none" style={[styles.screen, isRaised && styles.raised, hide && styles.hidden]}>
      {(!isRaised || isPulled) && (
        <IdleBar
          style={[idleStyle, { width: idleWidth, height: idleHeight }]}
          track={currentAudio}
          progress={progress}
          isPlaying={isPlaying}
          onPlay={start}
          onPause={pause}
          onNext={next}
          onOpen={expandNctModal}
          onExit={() => dispatch(NctActions.setDisplayState('hidden'))}
          onPull={pull}
          onPullEnd={endPull}
        />
      )}
      {isRaised && (
        <>
          <Animated.View style={[styles.dim, { opacity: dim }]}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Thu nhỏ trình phát nhạc"
              style={styles.full}
              onPress={collapseNctModal}
            />
          </Animated.View>
          <PanGestureHandler
            activeOffsetY={[-10, 10]}
            onGestureEvent={onDrag}
            onHandlerStateChange={onRelease}
          >
            {sheet}
          </PanGestureHandler>
        </>
      )}
    </View>
  );
}

/**
 * 270 on a screen 360 wide, and 300 from 390 upwards. It has to stand above `styles`, which reads
 * it while the module loads; the component reads it later, when it renders.
 */
const DISC = Math.min(300, Const.fullScreenWidth - 90);

const styles = StyleSheet.create({
  screen: { position: 'absolute', inset: 0 },
  // Closed, the raised button of the tab bar overlaps it; open, it covers the tabs.
  raised: { zIndex: 20, elevation: 20 },
  hidden: { display: 'none' },
  full: { flex: 1 },
  dim: { position: 'absolute', inset: 0, backgroundColor: '#000000' },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingTop: 14,
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  // The tab bar floats over its foot.
  whole: { borderTopLeftRadius: 0, borderTopRightRadius: 0, paddingTop: 40, paddingBottom: 100 },
  handle: {
    position: 'absolute',
    top: 10,
    width: 80,
    height: 4,
    borderRadius: 2,
    backgroundColor: 'rgba(255,255,255,0.5)',
  },
  unseen: { opacity: 0 },
  title: { width: 200, height: 33 },
  card: {
    width: Const.fullScreenWidth - 40,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 16,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.35)',
    backgroundColor: 'rgba(16,16,80,0.28)',
  },
  welcome: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 20 },
  words: { flexShrink: 1, lineHeight: 22 },
  note: { width: 28, height: 28 },
  record: { marginTop: 10, alignItems: 'center', justifyContent: 'center' },
  controls: {
    position: 'absolute',
    width: DISC,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  footer: { width: 260, height: 31 },
});

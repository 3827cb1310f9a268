import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useDoveConfig, useMyPako } from '@/store/dove/selectors';
import { untilHere } from '@/utils/untilHere';
import { lazyPart } from '../layout/lazyPart';
import {
  chooseSkeleton,
  skeletonAnimation,
  vectorUrl,
  type Costume,
  type IdleState,
  type PakoLook,
} from './choosePakoDrawing';
import { getDefaultLottie, getLottieJsonObject } from './getLottieJsonObject';

// Both players are heavy: they come when a mascot first needs them.
const Lottie = lazyPart(() => import('@/platform/lottie'));
const DoveSpine2dView = lazyPart(() => import('./DoveSpine2dView'));

/** For a screen whose mascot should not wait until it is drawn. Only some costumes need the other player. */
export const loadPlayer = Lottie.load;

interface Durations {
  IDLE_DECISION_MAKING_DURATION?: number;
  IDLE_WAVING_DURATION?: number;
}

interface Props {
  /** The mascot to draw; the user's own without it. */
  pako?: PakoLook;
  /** A costume to try on. */
  testItem?: Costume | null;
  idleDuration?: Durations;
  spine2dScale?: number;
  speed?: number;
  /** Somebody points at him: when his own film is long in coming, the packaged one stands in for it. */
  expected?: boolean;
  autoPlay?: boolean;
  loop?: boolean;
  resizeMode?: 'contain' | 'cover' | 'center';
  style?: StyleProp<ViewStyle>;
  _ref?: Ref<View>;
}

const DEFAULTS = { IDLE_DECISION_MAKING_DURATION: 6000, IDLE_WAVING_DURATION: 4000 };

/** While the mascot is awake and full it thinks a while, waves a while, and so on. */
function useIdleCycle(pako: PakoLook | null | undefined, still: boolean, given?: Durations) {
  const config = useDoveConfig() as Durations;
  const [idle, setIdle] = useState<IdleState>('DECISION_MAKING');
  const key = `IDLE_${idle}_DURATION` as const;
  const duration = Number(given?.[key]) || Number(config?.[key]) || DEFAULTS[key];
  // He may also live in an overlay, outside of every screen.
  const navigation = useContext(NavigationContext);
  const { SLEEP_STATUS, FEED_STATUS } = pako ?? {};
  const runs = !still && SLEEP_STATUS === 'AWAKE' && FEED_STATUS === 'FULL';
  const [latest] = useState({ duration });
  latest.duration = duration;

  useEffect(() => {
    if (!runs) return;
    const turn = () => {
      // Nobody sees him behind another screen: he goes on when it has gone.
      if (navigation && !navigation.isFocused()) timer = setTimeout(turn, latest.duration);
      else setIdle(idle === 'WAVING' ? 'DECISION_MAKING' : 'WAVING');
    };
    let timer = setTimeout(turn, latest.duration);
    return () => clearTimeout(timer);
  }, [runs, idle, latest, navigation]);

  return idle;
}

/** How long an expected mascot's own film may take, in ms. */
const PATIENCE = 500;

/** The vector document of an address; the last one stays until the next has arrived. */
function useVectorDocument(url: string | undefined, expected: boolean) {
  const [document, setDocument] = useState<object | null>(null);
  useEffect(() => untilHere(() => getLottieJsonObject(url, 'DOVE_PAKO'), setDocument), [url]);
  const isMissed = expected && !document;
  useEffect(() => {
    if (!isMissed) return;
    let stop = () => {};
    const timer = setTimeout(() => {
      stop = untilHere(
        () => getDefaultLottie('DOVE_PAKO'),
        (film) => setDocument((own) => own ?? film),
      );
    }, PATIENCE);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [isMissed]);
  return document;
}

/** The mascot as it is now: asleep, sleepy, eating, hungry or idle, in its costume and at its level. */
export default function DovePako(props: Props) {
  const { testItem, speed, spine2dScale = 1, autoPlay, loop, resizeMode } = props;
  const own = useMyPako() as PakoLook | null;
  const pako = props.pako ?? own;
  const costume = testItem ?? pako?.costume;
  const still = useReducedMotion();
  const idle = useIdleCycle(pako, still, props.idleDuration);
  const skeleton = useMemo(() => chooseSkeleton(pako, costume), [pako, costume]);
  const url = useMemo(() => vectorUrl(pako, costume, idle), [pako, costume, idle]);
  const document = useVectorDocument(url, props.expected ?? false);

  return (
    <View ref={props._ref} style={[styles.frame, props.style]}>
      {!skeleton && document && (
        <Lottie
          source={document}
          speed={speed ?? 1}
          autoPlay={autoPlay}
          loop={loop}
          resizeMode={resizeMode}
          style={styles.fill}
        />
      )}
      {skeleton?.jsonUrl && skeleton.atlasUrl && (
        <DoveSpine2dView
          skeletonUrl={skeleton.jsonUrl}
          atlasUrl={skeleton.atlasUrl}
          animation={skeletonAnimation(pako, idle)}
          // Who asked for less movement sees each state's first pose.
          speed={still ? 0 : (speed ?? 1)}
          style={[styles.fill, { transform: [{ scale: spine2dScale }] }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { top: -20 },
  fill: { flex: 1, width: '100%', height: '100%' },
});

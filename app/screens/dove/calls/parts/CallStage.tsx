import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import { useInterrupted } from '@/store/calls/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { personName } from '@/utils/personName';
import CallButtons from './CallButtons';
import LightRings from './LightRings';
import RingedPortrait from './RingedPortrait';
import type { Controls } from './useCallControls';

interface Props {
  /** Who is on the other side. */
  person: { avatar?: string | number | null; nickname?: string; fullname?: string } | null | undefined;
  /** How far the call is, in words. */
  state: string;
  isTalking: boolean;
  /** A camera's picture fills the ground. */
  hasPicture: boolean;
  /** In a talk with pictures nobody needs a name. */
  hidesPerson: boolean;
  controls: Controls;
  onEnd: () => void;
  /** The call itself. */
  children?: ReactNode;
}

const NIGHT = ['#0B0F5E', '#1C2699', '#3B43D0', '#6A5CF0'] as const;
const DAWN = ['#2A1C86', '#6A35B8', '#B8489E', '#E8786E'] as const;

/** The own small world at the foot, measured on a screen 390 wide. */
const WORLD = { width: 390, height: 404, headroom: 30 };
/** Where the words about the other side end, below the status bar. */
const WORDS_END = 340;

/** Night while it rings, dawn when somebody answers. */
export default function CallStage(props: Props) {
  const { person, state, isTalking, hasPicture, hidesPerson } = props;
  const { images } = useAppTheme();
  const isInterrupted = useInterrupted();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [dawn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(dawn, { toValue: isTalking ? 1 : 0, duration: 600, useNativeDriver: true }).start();
  }, [isTalking, dawn]);

  const night = dawn.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });

  const worldHeight = (WORLD.height * width) / WORLD.width;
  const isShort = height - worldHeight + WORLD.headroom < top + WORDS_END;
  const world = { width, height: worldHeight };

  return (
    <View style={styles.screen}>
      <LinearGradient colors={NIGHT} style={styles.fill} />
      <Animated.View style={[styles.fill, { opacity: dawn }]}>
        <LinearGradient colors={DAWN} style={styles.fill} />
      </Animated.View>
      {!isShort && (
        <>
          <Animated.Image source={images.imgCallNight} style={[styles.world, world, { opacity: night }]} />
          <Animated.Image source={images.imgCallDawn} style={[styles.world, world, { opacity: dawn }]} />
        </>
      )}
      {props.children}
      {hasPicture && !hidesPerson && <View style={[styles.fill, styles.veil]} />}
      {hasPicture && (
        <LinearGradient colors={['rgba(27,20,88,0)', 'rgba(27,20,88,0.78)']} style={styles.dusk} />
      )}

      {!hidesPerson && (
        <View style={[styles.person, { paddingTop: top + (isShort ? 40 : 84) }]}>
          <View style={styles.light}>
            {isTalking ? <Image source={images.imgCallBeams} style={styles.beams} /> : <LightRings />}
          </View>
          <RingedPortrait avatar={person?.avatar} isNear={isTalking} />
          <AppText kind="titleS24" color="#FFFFFF" center numberOfLines={2} style={styles.name}>
            {personName(person?.nickname, person?.fullname)}
          </AppText>
          {/* How the call goes is said, how long it lasts isn't. */}
          {isTalking ? (
            <AppText {...STATE}>{state}</AppText>
          ) : (
            <Spoken calm {...STATE}>
              {state}
            </Spoken>
          )}
        </View>
      )}
      {isInterrupted && isTalking && (
        <Spoken color="#FFFFFF" center style={[styles.notice, { top: top + 8 }]}>
          Kết nối yếu, đang thử lại...
        </Spoken>
      )}
      <View style={[styles.foot, { bottom: bottom + 20 }]}>
        <CallButtons controls={props.controls} onEnd={props.onEnd} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: NIGHT[0] },
  fill: { position: 'absolute', inset: 0 },
  world: { position: 'absolute', bottom: 0 },
  veil: { backgroundColor: 'rgba(16,24,107,0.5)' },
  dusk: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 284 },
  person: { alignItems: 'center', paddingHorizontal: 24 },
  // Behind the picture's middle, without a place of its own.
  light: { height: 0, alignItems: 'center', top: 75 },
  beams: { position: 'absolute', width: 660, height: 660, top: -330 },
  name: { marginTop: 44 },
  notice: {
    position: 'absolute',
    alignSelf: 'center',
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: 'rgba(16,24,107,0.8)',
  },
  foot: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});

const STATE = { kind: 'title16Regular', color: '#E3EAFF', center: true, style: { marginTop: 8 } } as const;

import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { device } from '@/platform/device';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { AppDimensions } from '@/theme/AppDimensions';
import type { ImageKey } from '@/theme/BaseImages';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import JourneyAir from './JourneyAir';
import JourneyAwaited from './JourneyAwaited';
import JourneyPako from './JourneyPako';
import { cornersOf, MAP_HEAD, type JourneyNodeLayout } from './layouts';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const PAUSE = 1000;

export type PlaceName = 'ice' | 'festival' | 'culture';

/** The place's own night: it keeps the clock readable while the map scrolls under it. */
const NIGHT: Record<PlaceName, string> = { ice: '#131A78', festival: '#1B1A78', culture: '#0F6A78' };

/** Where a node lies on the screen, from the map's upper left corner. */
export interface Frame {
  left: number;
  top: number;
  width: number;
  height: number;
}

const framesOf = (layout: JourneyNodeLayout): Frame[] => {
  const scale = W / layout.width;
  const { width, height } = layout.node;
  return cornersOf(layout).map(({ left, top }) => ({
    left: left * scale,
    top: top * scale,
    width: width * scale,
    height: height * scale,
  }));
};

interface Props {
  place: PlaceName;
  layout: JourneyNodeLayout;
  /** Missions done: the next one's node is brought into view and has the mascot beside it. -1 until somebody knows. */
  finished: number;
  /** How far down the screen the current node comes to rest: 1/3 or 1/2. */
  rest: number;
  /** Behind everything, one below the other. */
  grounds: ImageKey[];
  /** On the ground, below the road. */
  marks?: (frames: Frame[]) => ReactNode;
  path?: ImageKey;
  banner?: { uri: string } | number;
  /** Draws the node at a place, from 0. */
  node: (index: number, frame: Frame) => ReactNode;
  /** Behind the nodes. */
  children?: ReactNode;
}

/** A season's tall map: one way down from mission to mission, alive where the user stands. */
export default function JourneyMap(props: Props) {
  const { place, layout, finished, rest, grounds, path, banner, node } = props;
  const focused = useIsFocused();
  const { images } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const scroll = useRef<ScrollView>(null);
  const areaTop = useRef(0);
  const [frames] = useState(() => framesOf(layout));
  // At the top the header itself lies under the clock.
  const [scrolled, setScrolled] = useState(false);
  const current = frames[finished];

  useEffect(() => {
    if (!current) return undefined;
    const timer = setTimeout(
      () => scroll.current?.scrollTo({ y: areaTop.current + current.top - H * rest, animated: true }),
      PAUSE,
    );
    return () => clearTimeout(timer);
  }, [current, focused, rest]);

  const header = (
    <>
      {device.os === 'ios' && <View style={{ height: top }} />}
      <DoveHeader unsafe headerText={t('Missions')} backgroundColor="transparent" />
    </>
  );

  return (
    <DoveBackground backgroundImage={{ uri: '' }}>
      <ScrollView
        ref={scroll}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={64}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > AppDimensions.heightHeader)}
      >
        <View style={[styles.content, grounds.length > 0 && { backgroundColor: NIGHT[place] }]}>
          {banner ? (
            <View style={styles.head}>
              {header}
              <ErrorableImage source={banner} width={W - 40} style={styles.banner} />
            </View>
          ) : (
            <View style={styles.over}>
              <LinearGradient colors={[`${NIGHT[place]}D9`, `${NIGHT[place]}00`]} style={styles.behind} />
              {header}
            </View>
          )}
          <View
            style={{ width: W, height: (layout.height / layout.width) * W }}
            onLayout={({ nativeEvent }) => {
              areaTop.current = nativeEvent.layout.y;
            }}
          >
            <View style={[styles.grounds, Boolean(banner) && styles.behindHead]}>
              {grounds.map((name) => (
                <ErrorableImage key={name} source={images[name]} width={W} />
              ))}
            </View>
            {finished >= 0 && props.marks?.(frames)}
            {path && <ErrorableImage source={images[path]} width={W} style={styles.path} />}
            {props.children}
            {finished >= 0 && (
              <>
                <JourneyPako place={place} frames={frames} finished={finished} />
                {frames.map((frame, index) => node(index, frame))}
              </>
            )}
          </View>
        </View>
      </ScrollView>
      {scrolled && top > 0 && (
        <LinearGradient
          colors={[`${NIGHT[place]}D9`, `${NIGHT[place]}00`]}
          style={[styles.shade, { height: top + 8 }]}
        />
      )}
      <JourneyAir place={place} />
      {finished < 0 && <JourneyAwaited />}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  content: { overflow: 'hidden' },
  // With the missions, for which the terraces are drawn: how high the head is depends on the phone.
  grounds: { position: 'absolute', top: 0, left: 0 },
  behindHead: { top: (-MAP_HEAD * W) / 375 },
  head: { zIndex: 1 },
  banner: { alignSelf: 'center', marginTop: -14, marginBottom: 16 },
  over: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 100 },
  behind: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -24 },
  path: { position: 'absolute', top: 0 },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});

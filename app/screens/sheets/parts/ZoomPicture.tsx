import { useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import { elapsed } from '@/utils/elapsed';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const MOST = 4;
/** Two taps within this time zoom in, or out again. */
const DOUBLE = 300;
const CLOSER = 2.5;
const STILL = 8;

interface Place {
  scale: number;
  x: number;
  y: number;
}

const between = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Keeps the picture's edges outside of the screen's. */
export const settle = ({ scale, x, y }: Place): Place => {
  const kept = between(scale, 1, MOST);
  const [farX, farY] = [(W * (kept - 1)) / 2, (H * (kept - 1)) / 2];
  return { scale: kept, x: between(x, -farX, farX), y: between(y, -farY, farY) };
};

const spread = ({ nativeEvent: { touches } }: GestureResponderEvent) =>
  touches.length < 2
    ? 0
    : Math.hypot(touches[0].pageX - touches[1].pageX, touches[0].pageY - touches[1].pageY);

/** A picture that fits the screen; two fingers or a double tap bring it closer, one finger moves it. */
export default function ZoomPicture({ uri, onError }: { uri: string; onError: () => void }) {
  const [scale] = useState(() => new Animated.Value(1));
  const [place] = useState(() => new Animated.ValueXY());
  const now = useRef<Place>({ scale: 1, x: 0, y: 0 });
  const lastTap = useRef(-Infinity);
  const [paper, setPaper] = useState<object>();

  const responder = useMemo(() => {
    let from = now.current;
    let apart = 0;
    const show = (next: Place) => {
      now.current = next;
      scale.setValue(next.scale);
      place.setValue(next);
    };
    const glide = (next: Place) => {
      now.current = next;
      Animated.parallel([
        Animated.spring(scale, { toValue: next.scale, useNativeDriver: false }),
        Animated.spring(place, { toValue: next, useNativeDriver: false }),
      ]).start();
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant() {
        from = now.current;
        apart = 0;
      },
      onPanResponderMove(event, { dx, dy }) {
        const wide = spread(event);
        // The second finger comes later, or goes first.
        if (Boolean(wide) !== Boolean(apart)) {
          apart = wide;
          from = { ...now.current, x: now.current.x - dx, y: now.current.y - dy };
        }
        const zoom = wide ? between((from.scale * wide) / apart, 0.7, MOST) : from.scale;
        show({ scale: zoom, x: from.x + dx, y: from.y + dy });
      },
      onPanResponderRelease(_, { dx, dy }) {
        const isTap = Math.hypot(dx, dy) < STILL && !apart;
        const isSecond = isTap && elapsed() - lastTap.current < DOUBLE;
        lastTap.current = isTap && !isSecond ? elapsed() : -Infinity;
        if (isSecond) glide({ scale: now.current.scale > 1 ? 1 : CLOSER, x: 0, y: 0 });
        else glide(settle(now.current));
      },
      onPanResponderTerminate: () => glide(settle(now.current)),
    });
  }, [scale, place]);

  return (
    <Animated.View
      accessibilityRole="image"
      accessibilityLabel="Ảnh"
      style={[StyleSheet.absoluteFill, { transform: [...place.getTranslateTransform(), { scale }] }]}
      {...responder.panHandlers}
    >
      {paper && <View style={[styles.paper, paper]} />}
      <CachedImage
        source={{ uri }}
        contentFit="contain"
        style={{ width: W, height: H }}
        onLoad={({ width, height }) => {
          const fit = Math.min(W / width, H / height);
          // A little smaller than the picture: no edge of it shows around an opaque one.
          const [left, top] = [(W - width * fit) / 2 + 1, (H - height * fit) / 2 + 1];
          setPaper({ left, right: left, top, bottom: top });
        }}
        onError={onError}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  /** Below a transparent picture: most are drawn to be seen on paper. */
  paper: { position: 'absolute', backgroundColor: '#FFFFFF' },
});

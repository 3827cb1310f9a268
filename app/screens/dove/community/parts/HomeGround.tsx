import { useEffect, useState } from 'react';
import { Animated, StyleSheet, type ImageRequireSource } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { nativeDriver } from '@/platform/animation';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { WIDTH } from './measures';

interface Props {
  /** The picture that the contest's settings name. */
  address?: unknown;
  /** Stands there when the settings name none. */
  packaged?: ImageRequireSource;
  /** Takes its place when it can't be shown. */
  otherwise: ImageRequireSource;
  /** Half a status bar below the page's top, as far as its content. */
  lowered?: boolean;
}

/** The mountain behind a contest home. No half-loaded picture is ever seen. */
export default function HomeGround({ address, packaged, otherwise, lowered = false }: Props) {
  const { images } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const [failed, setFailed] = useState<string>();
  const [shown, setShown] = useState<string>();
  const configured = typeof address === 'string' ? address : '';
  const key = configured || 'packaged';
  const source =
    failed === key ? otherwise : configured ? { uri: configured } : (packaged ?? images.viz2025_home_bgr);
  const name = failed === key ? `instead of ${key}` : key;
  // The mountain comes out of the night instead of jumping into it.
  const isThere = shown === name;
  const [light] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isThere) return light.setValue(0);
    const dawn = Animated.timing(light, { toValue: 1, duration: 240, useNativeDriver: nativeDriver });
    dawn.start();
    return () => dawn.stop();
  }, [light, isThere]);
  return (
    <Animated.View style={[styles.ground, { opacity: light }, lowered && { top: top / 2 }]}>
      <ErrorableImage
        key={name}
        source={source}
        width={WIDTH}
        onLoad={() => setShown(name)}
        onError={() => (failed === key ? setShown(name) : setFailed(key))}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});

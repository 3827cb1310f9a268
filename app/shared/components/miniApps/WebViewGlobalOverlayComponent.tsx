import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, Easing, Image, StyleSheet, Text, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import { onBackKey } from '@/platform/backKey';
import { WebViewGlobalOverlayService, type OverlayState } from '@/services/WebViewGlobalOverlayService';
import { useAppTheme } from '@/theme/useAppTheme';
import DoveBackground from '../layout/DoveBackground';
import AppText from '../text/AppText';
import Spoken from '../text/Spoken';

const FILL = 250;
const FADE = 300;
const DOTS = 500;
const READY = 0.95;
const EDGE = 60;

function useDots(loading: boolean) {
  const [dots, setDots] = useState('');
  useEffect(() => {
    if (!loading) return undefined;
    const timer = setInterval(() => setDots((now) => (now === '...' ? '.' : `${now}.`)), DOTS);
    return () => {
      clearInterval(timer);
      setDots('');
    };
  }, [loading]);
  return dots;
}

/** A mini app on its way: its logo and name, and a star that rides the end of the bar. */
export function WebViewLoadingScreenIndicator({ loading, progress, appName, logo }: OverlayState) {
  const { icons, images } = useAppTheme();
  const width = Const.fullWindowWidth - 2 * EDGE;
  const dots = useDots(loading);
  const [fill] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(fill, {
      toValue: progress * width,
      duration: FILL,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    }).start();
  }, [fill, progress, width]);
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: loading ? 1 : 0,
      duration: FADE,
      easing: loading ? Easing.out(Easing.quad) : Easing.in(Easing.quad),
      useNativeDriver: nativeDriver,
    }).start();
  }, [opacity, loading]);

  if (!loading) return null;
  return (
    <View accessibilityViewIsModal aria-busy style={styles.cover}>
      <DoveBackground backgroundImage={images.img_loading_bg}>
        <Animated.View style={[styles.column, { opacity }]}>
          <Image source={logo ?? icons.icAvatar} style={styles.logo} />
          <AppText kind="titleS20" color="#FFFFFF" center>
            {appName ?? 'Vị thần quyết định'}
          </AppText>
          <View style={{ width }}>
            <View style={styles.track}>
              <Animated.View
                style={[styles.fill, { width, left: -width, transform: [{ translateX: fill }] }]}
              >
                <LinearGradient
                  colors={['#FF8AD6', '#FFE476']}
                  start={{ x: 0, y: 0 }}
                  end={{ x: 1, y: 0 }}
                  style={styles.fillColour}
                />
              </Animated.View>
            </View>
            {progress > 0.05 && (
              <Animated.Image
                source={icons.icStarLoading}
                style={[styles.star, { transform: [{ translateX: fill }] }]}
              />
            )}
          </View>
          <Spoken calm color="#FFFFFF">
            {progress >= READY ? 'Sẵn sàng!' : 'Chờ xíu nè'}
            {progress < READY && <Text aria-hidden>{dots}</Text>}
          </Spoken>
        </Animated.View>
      </DoveBackground>
    </View>
  );
}

/** The one place of this cover. It lies in the app's own window: phones freeze when two modals open at once. */
export default function WebViewGlobalOverlayComponent() {
  const state = useSyncExternalStore(WebViewGlobalOverlayService.watch, WebViewGlobalOverlayService.state);
  useEffect(() => {
    if (!state.loading) return undefined;
    return onBackKey(() => {
      WebViewGlobalOverlayService.hide();
      return true;
    });
  }, [state.loading]);
  return <WebViewLoadingScreenIndicator {...state} />;
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, zIndex: 9999, elevation: 9999 },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, marginHorizontal: EDGE },
  logo: { width: 140, height: 140, borderRadius: 28 },
  track: { height: 12, borderRadius: 6, overflow: 'hidden', backgroundColor: 'rgba(16,24,107,0.55)' },
  fill: { position: 'absolute', top: 0, bottom: 0 },
  fillColour: { flex: 1, borderRadius: 6 },
  star: { position: 'absolute', left: -22.5, top: -9, width: 30, height: 30 },
});

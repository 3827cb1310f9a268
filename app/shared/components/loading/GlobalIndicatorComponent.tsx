import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Animated, Modal, Pressable, StyleSheet, Text } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { leaveWorks } from '@/services/whileBusy';
import { useAppSelector } from '@/store/hooks';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { noRing } from '@/theme/noRing';
import { useThemeName } from '@/theme/useThemeName';
import { lazyPart } from '../layout/lazyPart';
import { indicatorRef, IndicatorType, type IndicatorLook } from '@/services/GlobalIndicator';

const CircleGradientIndicator = lazyPart(
  () => import('./CircleGradientIndicator'),
  () => <ActivityIndicator size="large" color={Colors.white} />,
);

function ActivityIndicatorCustom({ text }: { text: string }) {
  const themeName = useThemeName();
  const [light] = useState(() => new Animated.Value(0));
  // What is answered at once needs no sign: it would only flash.
  useEffect(() => {
    const dawn = Animated.timing(light, {
      toValue: 1,
      delay: 300,
      duration: 150,
      useNativeDriver: nativeDriver,
    });
    dawn.start();
    return () => dawn.stop();
  }, [light]);
  return (
    <Animated.View style={[styles.box, { opacity: light }]}>
      <ActivityIndicator size="large" color={Colors.primary(themeName)} accessibilityLabel="Đang tải" />
      {text.trim() ? <Text style={[Styles.Text.primary(themeName), styles.text]}>{text}</Text> : null}
    </Animated.View>
  );
}

/** From here on (ms) nobody has to wait. */
const PATIENCE = 5000;

/** The host of the busy indicator: it covers the screen and swallows every tap, until the way back opens. */
export default function GlobalIndicatorComponent() {
  const forceClose = useAppSelector((state) => state.modal.forceClose.indicator);
  const [text, setText] = useState('');
  const [type, setType] = useState<IndicatorLook>(IndicatorType.Normal);
  const latest = useRef(forceClose);
  latest.current = forceClose;
  if (forceClose && text) setText('');

  useEffect(() => {
    indicatorRef.current = {
      show(next, look) {
        setType(look);
        if (!latest.current) setText(next);
      },
      hide: () => setText(''),
      explain: (next) => setText((now) => now && next),
    };
    if (indicatorRef.asked) indicatorRef.current.show(...indicatorRef.asked);
    return () => {
      indicatorRef.current = null;
    };
  }, []);

  const isShown = text !== '';
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setLong(false);
    };
  }, [isShown]);

  const isCircle = type !== IndicatorType.Normal;
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="none"
      visible={isShown}
      onRequestClose={() => isLong && leaveWorks()}
    >
      <Pressable accessible={false} style={[styles.screen, isCircle && styles.dimmed]}>
        {isCircle ? <CircleGradientIndicator text={text} /> : <ActivityIndicatorCustom text={text} />}
        {isLong && (
          <Pressable accessibilityRole="button" style={styles.back} onPress={leaveWorks}>
            <Text style={styles.word}>Quay lại</Text>
          </Pressable>
        )}
      </Pressable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    zIndex: 9999,
    alignItems: 'center',
    justifyContent: 'center',
    cursor: 'auto' as 'pointer',
    ...noRing,
  },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.5)' },
  box: {
    maxWidth: 200,
    maxHeight: 120,
    padding: 16,
    borderRadius: 34,
    // Words may stand right behind it.
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 12px rgba(20,24,126,0.18)',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  text: { fontSize: 15, marginTop: 8, textAlign: 'center' },
  back: {
    minHeight: 44,
    justifyContent: 'center',
    marginTop: 24,
    paddingHorizontal: 28,
    borderRadius: 22,
    backgroundColor: '#2B2F66',
  },
  word: { fontFamily: Font.semiBold, fontSize: 16, color: Colors.white },
});

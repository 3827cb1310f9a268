import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { nativeDriver } from '@/platform/animation';
import TopLayer from '@/platform/topLayer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setForceCloseModal } from '@/store/overlays/ModalSlice';
import { Colors } from '@/theme/Colors';
import { noRing } from '@/theme/noRing';
import { readableText } from '@/utils/readableText';
import Spoken from '../text/Spoken';
import type { ScaleToastRef } from './overlayRefs';

export const ToastDuration = { SHORT: 2500, LONG: 4000 };
const FADE = 225;
/** Above the phone's own bar, and so above the next step of most pages. */
const LIFT = Const.fullScreenHeight * 0.1;

/** The app's one toast: a short text near the bottom. A tap anywhere hides it and goes no further. */
export default function ScaleToast({ toastRef }: { toastRef: typeof ScaleToastRef }) {
  const dispatch = useAppDispatch();
  const forced = useAppSelector((state) => state.modal.forceClose.scaleToast);
  const [visible, setVisible] = useState(false);
  const [text, setText] = useState('');
  const [fade] = useState(() => new Animated.Value(0));
  const { bottom } = useSafeAreaInsets();
  const latest = useRef(forced);
  latest.current = forced;
  if (visible && forced) setVisible(false);

  useEffect(() => {
    toastRef.current = {
      show(next) {
        const readable = readableText(next);
        if (readable) setText(t(readable));
        setTimeout(() => !latest.current && setVisible(true));
        setTimeout(() => setVisible(false), ToastDuration.LONG);
      },
      hide: () => setVisible(false),
    };
    return () => {
      toastRef.current = null;
    };
  }, [toastRef]);

  useEffect(() => {
    if (!visible) {
      dispatch(setForceCloseModal({ alert: false, indicator: false }));
      return undefined;
    }
    // The pill went at once the last time: each one fades in from nothing.
    fade.setValue(0);
    const run = Animated.timing(fade, {
      toValue: 1,
      duration: FADE,
      easing: Easing.out(Easing.quad),
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [visible, fade, dispatch]);

  return (
    <TopLayer letsType visible={visible} onBack={() => {}}>
      <Pressable accessible={false} style={styles.screen} onPress={() => setVisible(false)}>
        <Animated.View
          // Phones would read it a second time, as the first thing of its window. Browsers read nothing else.
          accessibilityElementsHidden
          importantForAccessibility="no-hide-descendants"
          style={[styles.pill, { opacity: fade, marginBottom: LIFT + bottom }]}
        >
          <Spoken style={styles.text}>{text}</Spoken>
        </Animated.View>
      </Pressable>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'flex-end',
    alignItems: 'center',
    cursor: 'auto' as 'pointer',
    ...noRing,
  },
  pill: {
    marginHorizontal: 48,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  text: { color: Colors.white, lineHeight: 20, textAlign: 'center' },
});

import { useEffect, useState } from 'react';
import { Animated, Modal, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import { useOnTop } from '@/hooks/useInView';
import { onBackKey } from '@/platform/backKey';
import { useEffectEvent } from '@/platform/useEffectEvent';
import AboveKeyboard from '@/shared/components/layout/AboveKeyboard';
import SheetPanel, { type SheetPanelProps } from './SheetPanel';

interface Props extends SheetPanelProps {
  visible: boolean;
  /**
   * It lies in the screen and not above the app, for a sheet whose buttons ask the server: an iPhone shows the busy
   * sign above no other. Give it the last place in the screen.
   */
  inScreen?: boolean;
  /** The phone's back key, where it does something else than the cross. */
  onBack?: () => void;
}

const OPENING = 220;
const CLOSING = 180;

/**
 * A sheet that rises from the lower edge, up to three quarters of the screen, and above the keyboard. The cross and the
 * phone's back key close it; a tap beside it does nothing.
 */
export default function BottomSheet({ visible, inScreen = false, onBack, ...panel }: Props) {
  const [place] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(visible);
  // A call or a notice opens its screen under everything that lies above the app.
  const isOnTop = useOnTop();
  if (visible && !shown) setShown(true);

  useEffect(() => {
    const move = Animated.timing(place, {
      toValue: visible ? 1 : 0,
      duration: visible ? OPENING : CLOSING,
      useNativeDriver: nativeDriver,
    });
    move.start(({ finished }) => finished && !visible && setShown(false));
    return () => move.stop();
  }, [place, visible]);

  const back = useEffectEvent(() => {
    (onBack ?? panel.onClose)();
    return true;
  });
  useEffect(() => (inScreen && visible ? onBackKey(() => back()) : undefined), [inScreen, visible]);

  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [Const.fullScreenHeight, 0] });
  const sheet = (
    <AboveKeyboard inWindow={!inScreen} style={styles.screen}>
      <Animated.View style={[styles.dim, { opacity: place }]} />
      <Animated.View accessibilityViewIsModal style={[styles.sheet, { transform: [{ translateY }] }]}>
        <SheetPanel {...panel} />
      </Animated.View>
    </AboveKeyboard>
  );
  if (inScreen)
    return (
      shown && (
        <View role="dialog" aria-label={panel.title} style={styles.over}>
          {sheet}
        </View>
      )
    );
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="none"
      aria-label={panel.title}
      visible={shown && isOnTop}
      onRequestClose={onBack ?? panel.onClose}
    >
      {sheet}
    </Modal>
  );
}

const styles = StyleSheet.create({
  // Above the screen's header.
  over: { position: 'absolute', inset: 0, zIndex: 10_000, elevation: 10_000 },
  // Between status bar and keyboard it may need all there is.
  screen: { flex: 1, justifyContent: 'flex-end', paddingTop: Const.statusBarHeight },
  dim: { position: 'absolute', inset: 0, backgroundColor: 'rgba(10,12,60,0.45)' },
  sheet: { maxHeight: 0.75 * Const.fullScreenHeight, flexShrink: 1 },
});

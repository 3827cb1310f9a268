import { useEffect, useState } from 'react';
import { Animated, Modal, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import SheetPanel, { type SheetPanelProps } from './SheetPanel';

interface Props extends SheetPanelProps {
  visible: boolean;
}

const OPENING = 220;
const CLOSING = 180;

/**
 * A sheet that rises from the lower edge, up to three quarters of the screen. The cross and the phone's back key close
 * it; a tap beside it does nothing.
 */
export default function BottomSheet({ visible, ...panel }: Props) {
  const [place] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(visible);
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

  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [Const.fullScreenHeight, 0] });
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="none"
      aria-label={panel.title}
      visible={shown}
      onRequestClose={panel.onClose}
    >
      <View style={styles.screen}>
        <Animated.View style={[styles.dim, { opacity: place }]} />
        <Animated.View accessibilityViewIsModal style={[styles.sheet, { transform: [{ translateY }] }]}>
          <SheetPanel {...panel} />
        </Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  dim: { position: 'absolute', inset: 0, backgroundColor: 'rgba(10,12,60,0.45)' },
  sheet: { maxHeight: '75%' },
});

import { useState, type ReactNode } from 'react';
import {
  Animated,
  Modal,
  PanResponder,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { nativeDriver } from '@/platform/animation';

interface Props {
  visible: boolean;
  label: string;
  /** A swipe down, with a finger or the mouse. */
  onSwipe: () => void;
  /** The phone's back key; without it the key does nothing. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Shorter or slower swipes let the card spring back. */
const FAR = 80;
const FAST = 0.6;

/** A card in the middle of the dimmed screen that follows a swipe down. A tap beside it does nothing. */
export default function SwipeModal({ visible, label, onSwipe, onBack, style, children }: Props) {
  const [fall] = useState(() => new Animated.Value(0));
  const back = () => Animated.spring(fall, { toValue: 0, useNativeDriver: nativeDriver }).start();
  const swipe = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 8 && dy > Math.abs(dx),
    onPanResponderMove: (_, { dy }) => fall.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_, { dy, vy }) => {
      if (dy > FAR || vy > FAST) onSwipe();
      back();
    },
    onPanResponderTerminate: back,
  });
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      aria-label={label}
      visible={visible}
      onRequestClose={() => onBack?.()}
    >
      <View style={styles.screen} {...swipe.panHandlers}>
        <Animated.View
          accessibilityViewIsModal
          style={[styles.card, style, { transform: [{ translateY: fall }] }]}
        >
          {children}
        </Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.3)',
    userSelect: 'none',
  },
  card: {
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 4px 0 rgba(20,24,126,0.35)',
  },
});

import { useState, type ReactNode } from 'react';
import {
  Animated,
  Modal,
  PanResponder,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useOnTop } from '@/hooks/useInView';
import { nativeDriver } from '@/platform/animation';
import { hardEdge } from '@/theme/hardEdge';

interface Props {
  visible: boolean;
  label: string;
  /** A swipe down, with a finger or the mouse. */
  onSwipe: () => void;
  /** The phone's back key; without it the key does nothing. */
  onBack?: () => void;
  /** A handle at the card's upper edge: it shows that the card can be pulled down, and closes it when pressed. */
  handle?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Shorter or slower swipes let the card spring back. */
const FAR = 80;
const FAST = 0.6;

/** A card in the middle of the dimmed screen that follows a swipe down. A tap beside it does nothing. */
export default function SwipeModal({ visible, label, onSwipe, onBack, handle, style, children }: Props) {
  const [fall] = useState(() => new Animated.Value(0));
  // A call or a notice opens its screen below the card.
  const isOnTop = useOnTop();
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
      visible={visible && isOnTop}
      onRequestClose={() => onBack?.()}
    >
      <View style={styles.screen} {...swipe.panHandlers}>
        <Animated.View
          accessibilityViewIsModal
          style={[styles.card, style, { transform: [{ translateY: fall }] }]}
        >
          {handle ? (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={handle}
              hitSlop={12}
              style={styles.handle}
              onPress={onSwipe}
            />
          ) : null}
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
  handle: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    width: 40,
    height: 4,
    borderRadius: 2,
    backgroundColor: '#C9DCF2',
  },
  card: {
    borderRadius: 20,
    backgroundColor: 'white',
    ...hardEdge('rgba(20,24,126,0.35)', 4),
  },
});

import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Modal, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import AppText from '../text/AppText';
import CloseButton from './CloseButton';

interface Props {
  visible: boolean;
  title: string;
  titleColor?: string;
  /** The cross and the phone's back key. A tap beside the sheet does nothing. */
  onClose: () => void;
  /** Of the content; the sheet itself grows with it up to three quarters of the screen. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const OPENING = 220;
const CLOSING = 180;

/** A sheet that rises from the lower edge, with its title and a cross. */
export default function BottomSheet({ visible, title, titleColor, onClose, style, children }: Props) {
  const { bottom } = useSafeAreaInsets();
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
      aria-label={title}
      visible={shown}
      onRequestClose={onClose}
    >
      <View style={styles.screen}>
        <Animated.View style={[styles.dim, { opacity: place }]} />
        <Animated.View accessibilityViewIsModal style={[styles.sheet, { transform: [{ translateY }] }]}>
          <AppText accessibilityRole="header" kind="titleS18" style={[styles.title, { color: titleColor }]}>
            {title}
          </AppText>
          <View style={[styles.content, { paddingBottom: Math.max(bottom, 20) }, style]}>{children}</View>
          <CloseButton onPress={onClose} />
        </Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  dim: { position: 'absolute', inset: 0, backgroundColor: 'rgba(10,12,60,0.45)' },
  sheet: {
    maxHeight: '75%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
  },
  title: { marginTop: 20, marginLeft: 20, marginRight: 64, lineHeight: 26 },
  content: { flexShrink: 1, paddingTop: 12, paddingHorizontal: 20 },
});

import { useRef, useState, type ReactNode } from 'react';
import {
  Image,
  Modal,
  PanResponder,
  StyleSheet,
  Vibration,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { useOnTop } from '@/hooks/useInView';
import { showAlert } from '@/platform/alert';
import CodeScanner from '@/platform/codeScanner';
import type { CodeKind, CodeScanResult } from '@/platform/codeScanner/types';
import PictureButton from '@/shared/components/buttons/PictureButton';
import Spoken from '@/shared/components/text/Spoken';
import { useAppTheme } from '@/theme/useAppTheme';

export interface SimScannerProps {
  isVisible?: boolean;
  /** Gets a code of the SIM. The scanner stays open until its owner hides it. */
  onSuccess?: (result: CodeScanResult) => void;
  onCloseModal?: () => void;
}

interface Props extends SimScannerProps {
  title: string;
  kind: CodeKind;
  /** Lies over the camera and leaves a window free. */
  mask: ImageSourcePropType;
  /** Whether this is a code of the SIM. */
  isOurs: (data: string) => boolean;
  /** Says that it is none, and where to look. */
  refusal: string;
  /** The camera only shows: the code comes another way. */
  blind?: boolean;
  foot: ReactNode;
}

const FAR = 80;
const FOOT = 96;
/** The whole screen is a camera that looks for one code of the SIM card. */
export default function SimScanner(props: Props) {
  const {
    isVisible: isOpen = false,
    onSuccess,
    onCloseModal,
    title,
    kind,
    mask,
    isOurs,
    refusal,
    blind,
    foot,
  } = props;
  const { icons } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const [facing, setFacing] = useState<'back' | 'front'>('back');
  const [torch, setTorch] = useState(false);
  const [shown, setShown] = useState(false);
  const [footHeight, setFootHeight] = useState(FOOT);
  /** After a read it waits: the same code would be told again and again. */
  const armed = useRef(true);

  // A call or a notice opens its screen below the camera.
  const isVisible = useOnTop() && isOpen;
  if (!isVisible && shown) setShown(false);
  const close = () => onCloseModal?.();
  const swipe = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 12 && dy > Math.abs(dx),
    onPanResponderRelease: (_, { dy }) => dy > FAR && close(),
  });

  const read = (result: CodeScanResult) => {
    if (!armed.current) return;
    armed.current = false;
    Vibration.vibrate();
    if (isOurs(result.data)) return onSuccess?.(result);
    const rearm = () => {
      armed.current = true;
    };
    showAlert('Oops!', refusal, [{ text: 'Đồng ý', onPress: rearm }], { cancelable: false });
  };

  const control = (label: string, icon: ImageSourcePropType, onPress: () => void) => (
    <PictureButton
      label={label}
      icon={icon}
      iconStyle={styles.icon}
      resizeMode="contain"
      disc={44}
      hitSlop={8}
      style={styles.control}
      onPress={onPress}
    />
  );

  return (
    <Modal
      statusBarTranslucent
      animationType="slide"
      aria-label={title}
      visible={isVisible}
      onShow={() => {
        armed.current = true;
        setShown(true);
      }}
      onRequestClose={close}
    >
      <View style={styles.screen} {...swipe.panHandlers}>
        <View style={[styles.camera, { bottom: footHeight }]}>
          {shown && (
            <CodeScanner
              tall
              kinds={[kind]}
              facing={facing}
              torch={torch}
              mask={<Image source={mask} resizeMode="cover" style={styles.mask} />}
              onRead={blind ? undefined : read}
              refused={
                <View style={styles.refused}>
                  <Spoken color="labelColor" center>
                    Chưa mở được camera. Bạn cho phép trong Cài đặt, hoặc đóng lại và nhập tay nhé.
                  </Spoken>
                </View>
              }
            />
          )}
        </View>
        <View style={[styles.controls, { top: top + 10 }]}>
          {control(torch ? 'Tắt đèn' : 'Bật đèn', icons.icFlashWhite, () => setTorch(!torch))}
          {control('Đổi camera', icons.icCameraSwitchWhite, () =>
            setFacing(facing === 'back' ? 'front' : 'back'),
          )}
          {control('Đóng máy quét', icons.icCloseWhite, close)}
        </View>
        <View
          style={[styles.foot, { paddingBottom: Math.max(bottom, 20) }]}
          onLayout={({ nativeEvent }) => setFootHeight(nativeEvent.layout.height)}
        >
          {foot}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#14187E' },
  // Above the foot, however many lines that has: the mask's window stays free.
  camera: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  refused: { position: 'absolute', left: 60, right: 60, top: '34%' },
  mask: {
    position: 'absolute',
    top: 0,
    width: '100%',
    // As high as the screen. A short one has no room for all of it: there it stands above the foot and clear of the controls.
    height: IS_SHORT ? '108%' : Const.fullScreenHeight,
    pointerEvents: 'none',
  },
  controls: {
    position: 'absolute',
    left: 20,
    right: 20,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  control: { backgroundColor: 'rgba(255,255,255,0.18)' },
  icon: { width: 24, height: 24 },
  foot: { position: 'absolute', left: 20, right: 20, bottom: 0, gap: 10, paddingTop: 14 },
});

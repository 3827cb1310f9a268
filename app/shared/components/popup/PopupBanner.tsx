import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import TopLayer from '@/platform/topLayer';
import { appBridge } from '@/services/appBridge';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppDispatch } from '@/store/hooks';
import { setForceCloseModal } from '@/store/overlays/ModalSlice';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import type { GlobalPopupRef, PopupParams } from './GlobalPopupRef';

const PAUSE = 250;
const ZOOM = 300;
/** A picture that takes longer won't come: until it does, the user sees a dark screen without a button. */
const PATIENCE = 10_000;
const W = Const.fullScreenWidth;

interface Props {
  popupRef: typeof GlobalPopupRef;
  /** Another overlay wants the screen. */
  forceClose: boolean;
}

const follow = (link: string | undefined) => link && appBridge.NavigatorUtil?.gotoDeepLink(link);

/** A picture with a link over whatever is in view. */
export default function PopupBanner({ popupRef, forceClose }: Props) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const [params, setParams] = useState<PopupParams | null>(null);
  const [visible, setVisible] = useState(false);
  const [zoom] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef<PopupParams | null>(null);

  const change = useCallback((next: PopupParams | null) => {
    clearTimeout(timer.current);
    const before = shown.current;
    shown.current = next;
    setParams(next);
    if (!next) setVisible(false);
    before?.onHidden?.();
  }, []);

  /** The other overlays may show again. One that closed the popup keeps its flags until it hides itself. */
  const hide = useCallback(() => {
    if (!shown.current) return;
    change(null);
    dispatch(setForceCloseModal({ scaleToast: false, alert: false, indicator: false }));
  }, [change, dispatch]);

  useEffect(() => {
    popupRef.current = {
      show(next) {
        change(next);
        timer.current = setTimeout(() => {
          setVisible(true);
          timer.current = setTimeout(hide, PATIENCE);
        }, PAUSE);
      },
      hide,
    };
    return () => {
      popupRef.current = null;
      clearTimeout(timer.current);
    };
  }, [popupRef, change, hide]);

  useEffect(() => {
    if (visible && forceClose) change(null);
  }, [visible, forceClose, change]);

  useEffect(() => {
    if (!visible) zoom.setValue(0);
  }, [visible, zoom]);

  const appear = () => {
    clearTimeout(timer.current);
    Animated.timing(zoom, { toValue: 1, duration: ZOOM, useNativeDriver: nativeDriver }).start();
  };
  const dismiss = () => {
    hide();
    params?.onDismiss?.();
  };

  const banner = params?.banner;
  if (!banner?.popupBanner) return null;
  return (
    <TopLayer visible={visible} onBack={dismiss}>
      <View style={styles.screen}>
        <Animated.View role="dialog" aria-label="Ưu đãi" style={{ transform: [{ scale: zoom }] }}>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Xem ưu đãi"
            activeOpacity={0.95}
            onPress={() => {
              hide();
              follow(banner.linkClickBanner);
            }}
          >
            <ErrorableImage
              source={{ uri: banner.popupBanner }}
              width={W * 0.9}
              style={styles.picture}
              onLoad={appear}
              onError={hide}
            />
          </TouchableOpacity>
          {Boolean(banner.titleButton) && (
            <ButtonFullBgr
              title={banner.titleButton!}
              bgrColor={banner.bgButton || undefined}
              width={W / 2}
              style={styles.button}
              onPress={() => {
                follow(banner.linkClickButton);
                hide();
              }}
            />
          )}
          <PictureButton
            label="Đóng ưu đãi"
            icon={icons.icClose}
            iconStyle={styles.cross}
            hitSlop={10}
            style={styles.close}
            onPress={dismiss}
          />
        </Animated.View>
      </View>
    </TopLayer>
  );
}

const SIDE = 30;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.7)' },
  picture: { borderRadius: 20, overflow: 'hidden' },
  button: { alignSelf: 'center', marginTop: 16 },
  close: {
    position: 'absolute',
    bottom: -60,
    alignSelf: 'center',
    padding: 4,
    borderRadius: SIDE,
    borderWidth: 1,
    borderColor: Colors.white,
    backgroundColor: 'rgba(0,0,0,0.2)',
  },
  cross: { width: SIDE, height: SIDE, tintColor: Colors.white },
});

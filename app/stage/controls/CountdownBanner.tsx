import { useCallback, useEffect, useRef, useState } from 'react';
import { Modal, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { appBridge } from '@/services/appBridge';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppDispatch } from '@/store/hooks';
import { setForceCloseModal } from '@/store/overlays/ModalSlice';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { isValidNumber } from '@/utils/isValidNumber';
import LazyRing from '@/shared/components/progress/LazyRing';
import type { GlobalCountdownBannerRef } from '@/shared/components/dialog/overlayRefs';
import type { CountdownBannerParams } from '@/shared/components/dialog/types';
import { elapsed } from '@/utils/elapsed';

interface Props {
  bannerRef: typeof GlobalCountdownBannerRef;
  forceClose: boolean;
}

const WIDTH = Const.fullScreenWidth - 24;
const OPENING = 250;
/** The ring moves in quarter seconds, the number in whole ones. */
const TICK = 250;

/** A picture over the whole screen that stays until its time has run out, and leads somewhere when it is tapped. */
export default function CountdownBanner({ bannerRef, forceClose }: Props) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  const [visible, setVisible] = useState(false);
  const [params, setParams] = useState<CountdownBannerParams>({});
  const [left, setLeft] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const banner = params.banner;
  const whole = isValidNumber(banner?.countdown) ? Number(banner?.countdown) : 0;

  const hide = useCallback(() => {
    setVisible(false);
    setLeft(0);
    setParams({});
  }, []);
  useEffect(() => {
    let opening: ReturnType<typeof setTimeout>;
    const operations = {
      show(next: CountdownBannerParams) {
        setParams({ ...next });
        opening = setTimeout(() => setVisible(true), OPENING);
      },
      hide,
    };
    bannerRef.current = operations;
    return () => {
      clearTimeout(opening);
      if (bannerRef.current === operations) bannerRef.current = null;
    };
  }, [bannerRef, hide]);

  if (visible && forceClose) hide();

  useEffect(() => {
    if (visible) return;
    clearInterval(timer.current);
    dispatch(setForceCloseModal({ scaleToast: false, alert: false, indicator: false }));
  }, [visible, dispatch]);
  useEffect(() => () => clearInterval(timer.current), []);

  /** The time runs from the moment when there is something to see. */
  const count = () => {
    clearInterval(timer.current);
    if (!banner?.image || whole <= 0) return;
    const end = elapsed() + whole * 1000;
    setLeft(whole);
    timer.current = setInterval(() => {
      const rest = Math.max(0, (end - elapsed()) / 1000);
      setLeft(rest);
      if (!rest) clearInterval(timer.current);
    }, TICK);
  };
  const close = () => {
    if (left > 0) return;
    hide();
    params.onDismiss?.();
  };
  const open = () => {
    hide();
    if (banner?.link) appBridge.NavigatorUtil?.gotoDeepLink(banner.link);
  };

  return (
    <Modal transparent statusBarTranslucent animationType="none" visible={visible} onRequestClose={close}>
      <View style={styles.screen}>
        <View style={styles.place}>
          <View style={styles.corner}>
            {left > 0 ? (
              <>
                <LazyRing
                  size={34}
                  width={2}
                  progress={left / whole}
                  colors={[Colors.white]}
                  track="transparent"
                />
                <Text style={[Styles.Text.primary(themeName), styles.seconds]}>{Math.ceil(left)}</Text>
              </>
            ) : (
              <PictureButton
                label="Đóng"
                icon={icons.icClose}
                iconStyle={styles.cross}
                resizeMode="contain"
                style={styles.close}
                onPress={close}
              />
            )}
          </View>
          {banner?.image ? (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel="Xem ưu đãi"
              style={styles.picture}
              onPress={open}
            >
              <ErrorableImage source={{ uri: banner.image }} width={WIDTH} onLoadEnd={count} />
            </TouchableOpacity>
          ) : null}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.7)' },
  place: { width: WIDTH },
  corner: {
    position: 'absolute',
    top: -40,
    right: 0,
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
  },
  seconds: { position: 'absolute', color: Colors.white },
  close: { padding: 2, borderWidth: 1, borderColor: Colors.white, borderRadius: 20 },
  cross: { width: 30, height: 30, tintColor: Colors.white },
  picture: { width: WIDTH, borderRadius: 20, overflow: 'hidden' },
});

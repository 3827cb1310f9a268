import { useEffect, useState } from 'react';
import { Animated, Modal, StyleSheet, Text, View } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { AppDimensions } from '@/theme/AppDimensions';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';
import PictureButton from '@/shared/components/buttons/PictureButton';

interface Operations {
  showAlert: (title: string, description: string) => void;
  hideAlert: () => void;
}

const ZOOM = 300;

/** Empty while no alert is mounted. */
const alert: { current: Operations | null } = { current: null };

export const CustomAlertUtils: Operations = {
  showAlert: (title, description) => alert.current?.showAlert(title, description),
  hideAlert: () => alert.current?.hideAlert(),
};

/** The plain alert of the classic presentation: only its own controls close it. */
export default function CustomAlert({ forceClose }: { forceClose: boolean }) {
  const [texts, setTexts] = useState({ title: '', description: '' });
  const [visible, setVisible] = useState(false);
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();

  useEffect(() => {
    const operations: Operations = {
      showAlert(title, description) {
        setTexts({ title, description });
        if (!forceClose) setVisible(true);
      },
      hideAlert() {
        setTexts({ title: '', description: '' });
        setVisible(false);
      },
    };
    alert.current = operations;
    return () => {
      if (alert.current === operations) alert.current = null;
    };
  }, [forceClose]);
  if (forceClose && visible) setVisible(false);
  const [size] = useState(() => new Animated.Value(0));
  const [isThere, setThere] = useState(false);
  if (visible && !isThere) setThere(true);
  useEffect(() => {
    const zoom = Animated.timing(size, {
      toValue: Number(visible),
      duration: ZOOM,
      useNativeDriver: nativeDriver,
    });
    zoom.start(({ finished }) => finished && !visible && setThere(false));
    return () => zoom.stop();
  }, [size, visible]);

  const text = [Styles.Text.title(themeName), styles.text];
  return (
    <Modal transparent statusBarTranslucent aria-label={texts.title} visible={isThere}>
      <View style={styles.screen}>
        <Animated.View
          accessibilityViewIsModal
          style={[styles.card, { backgroundColor: colors.background, transform: [{ scale: size }] }]}
        >
          <View style={styles.head}>
            <PictureButton
              label="Đóng hộp thoại"
              icon={icons.icClose}
              style={styles.close}
              onPress={CustomAlertUtils.hideAlert}
            />
          </View>
          <View style={styles.body}>
            {texts.title ? <Text style={text}>{texts.title}</Text> : null}
            {texts.description ? <Text style={text}>{texts.description}</Text> : null}
          </View>
          <View style={styles.foot}>
            <ButtonFullBgr
              title="Xác nhận"
              width="80%"
              txtColor={Colors.white}
              bgrColor={colors.bgrbutton}
              onPress={CustomAlertUtils.hideAlert}
            />
          </View>
        </Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.3)' },
  card: { minWidth: 300, maxWidth: '90%', minHeight: 200, borderRadius: 8, justifyContent: 'center' },
  head: { height: AppDimensions.NavigationBar.height },
  close: { position: 'absolute', top: 0, right: 0, padding: AppDimensions.mainPadding },
  body: { alignItems: 'center', paddingHorizontal: AppDimensions.mainPadding },
  text: { fontSize: 25, textAlign: 'center' },
  foot: { width: '100%', alignItems: 'center', paddingVertical: 20 },
});

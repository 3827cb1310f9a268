import { useEffect, useState } from 'react';
import { Image, Modal, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { AppDimensions } from '@/theme/AppDimensions';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import ButtonFullBgr from '@/shared/components/buttons/ButtonFullBgr';

interface Operations {
  showAlert: (title: string, description: string) => void;
  hideAlert: () => void;
}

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

  const text = [Styles.Text.title(themeName), styles.text];
  return (
    <Modal transparent statusBarTranslucent animationType="fade" aria-label={texts.title} visible={visible}>
      <View style={styles.screen}>
        <View accessibilityViewIsModal style={[styles.card, { backgroundColor: colors.background }]}>
          <View style={styles.head}>
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel="Đóng hộp thoại"
              style={styles.close}
              onPress={CustomAlertUtils.hideAlert}
            >
              <Image source={icons.icClose} />
            </TouchableOpacity>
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
        </View>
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

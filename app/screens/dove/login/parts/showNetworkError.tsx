import { Image, StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { showDoveNotificationDialog } from '@/shared/components/dove/dialog/dialogs';
import { getIcon } from '@/theme/getIcon';
import { Styles } from '@/theme/Styles';

const PAUSE = 300;

/** Tells what the mobile-network login needs; only its button closes it. */
export const showNetworkError = (text: string) =>
  void setTimeout(
    () =>
      showDoveNotificationDialog({
        title: t('Error'),
        dismissable: false,
        message: () => (
          <View style={styles.body}>
            <Image source={getIcon('icListEmpty')} style={styles.picture} resizeMode="contain" />
            <Text style={[Styles.Text.primary, styles.text]}>{text}</Text>
          </View>
        ),
        confirmText: t('Close'),
        onConfirm: () => {},
      }),
    PAUSE,
  );

const styles = StyleSheet.create({
  body: { alignItems: 'center' },
  picture: { width: 96, height: 96, marginBottom: 12 },
  text: { textAlign: 'center' },
});

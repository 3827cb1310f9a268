import { t } from '@/i18n/i18n';
import { emptyPicture, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';

const PAUSE = 300;

/** Tells what the mobile-network login needs; only its button closes it. */
export const showNetworkError = (text: string) =>
  void setTimeout(
    () =>
      showDoveNotificationDialog({
        title: t('Error'),
        dismissable: false,
        message: emptyPicture(text),
        confirmText: t('Close'),
        onConfirm: () => {},
      }),
    PAUSE,
  );

import { t } from '@/i18n/i18n';
import { showDoveConfirmDialog } from '../dialog/dialogs';

/** One picture alone can't be taken anew. */
export const askToRetake = (retake: () => void) =>
  showDoveConfirmDialog({
    title: 'Cảnh báo',
    message: 'Để thay đổi ảnh giấy tờ hoặc ảnh chân dung, bạn cần thực hiện chụp ảnh xác minh lại toàn bộ.',
    options: [
      { title: t('Confirm'), type: 'default', onPress: retake },
      { title: t('Cancel'), type: 'cancel' },
    ],
  });

/** `message` says what to do; `take` leads there. */
export const tellMissingPictures = (message: string, take: () => void) =>
  showDoveConfirmDialog({
    title: 'Chưa đủ ảnh',
    message,
    options: [
      { title: 'Chụp ảnh', type: 'default', onPress: take },
      { title: t('Close'), type: 'cancel' },
    ],
  });

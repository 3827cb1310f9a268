import { t } from '@/i18n/i18n';
import { saveDownload } from '@/platform/downloads';
import { once } from '@/utils/once';
import { saveMedia } from '@/utils/saveMedia';
import { Toast } from './Toast';
import { whileBusy } from './whileBusy';
import { withDialogs } from './withDialogs';

const random = () => Math.random().toString(16).slice(2, 22) || '0';

/** "img" and random digits, with the ending of the address. */
export function fileNameOf(url: string) {
  const last = url.split(/[?#]/)[0].split('/').at(-1) ?? '';
  const ending = last.includes('.') ? last.slice(last.lastIndexOf('.')) : '';
  return `img${random()}${ending}`;
}

const tellFailure = () =>
  withDialogs(({ dialogs }) =>
    dialogs.showDoveNotificationDialog({
      title: 'Chưa lưu được',
      message: 'Bạn kiểm tra mạng và bộ nhớ máy rồi thử lại nhé.',
      confirmText: 'Đã hiểu',
    }),
  );

/** Keeps what was sent in a conversation on this phone: pictures and films with the user's own, files with files. */
export const saveFromChat = (url: string, kind: 'photo' | 'video' | 'file') =>
  once(`save ${url}`, () =>
    whileBusy(async () => {
      try {
        const isSaved = await (kind === 'file' ? saveDownload(url, fileNameOf(url)) : saveMedia(url, kind));
        // The user may have refused the permission, and knows it.
        if (isSaved) Toast.show(t('save_file_success'));
      } catch {
        tellFailure();
      }
    }),
  );

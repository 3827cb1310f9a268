import { t } from '@/i18n/i18n';
import { clipboard } from '@/platform/clipboard';
import { Toast } from './Toast';

/** Puts a text on the clipboard and says so. */
export async function copyText(text: string) {
  if (await clipboard.setText(text)) Toast.show(t('Copied'));
}

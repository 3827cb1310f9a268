import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { showDoveResponseDialog } from '@/shared/components/dialog/dialogs';

/** Tells that the event is saved, and leaves its form by the dialog's button. */
export function useSaved() {
  const later = useLaterMove();
  return (messageText: string) =>
    showDoveResponseDialog({
      type: 'success',
      title: 'Thành công',
      messageText,
      dismissable: false,
      confirmText: 'OK',
      onConfirm: () => later(() => NavigatorUtil.goBack()),
    });
}

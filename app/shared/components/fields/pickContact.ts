import { contacts } from '@/platform/contacts';
import type { Contact, ContactNumber } from '@/platform/contacts/types';
import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { askForContacts } from '@/services/askForContacts';
import { Toast } from '@/services/Toast';
import { internationalPhone } from '@/utils/internationalPhone';
import { showDoveNotificationDialog, showDoveSelectActionSheet } from '../dialog/dialogs';

/** A contact with the one of its numbers that was taken. */
export type PickedContact = Contact & ContactNumber;

interface Listener {
  onDone: (picked: PickedContact) => void;
  /** In place of the words for the user. */
  onError?: (reason: string) => void;
}

const NO_RIGHT = 'Permission Denied!';

/** The contacts are closed to the app: only the phone's settings open them. */
export const explainClosedContacts = () =>
  showDoveNotificationDialog({
    title: 'Quyền truy cập bị từ chối',
    message: 'Mở cài đặt và cho phép Velkor truy cập danh bạ',
    confirmText: 'Mở cài đặt',
    onConfirm: permissions.openSettings,
  });

const explain = (reason: string) => (reason === NO_RIGHT ? explainClosedContacts() : Toast.show(reason));

/** Lets the user take a number from the contacts. Whoever gives up hears nothing. */
export async function pickContact({ onDone, onError = explain }: Listener) {
  if (device.os === 'android' && (await askForContacts()) !== 'granted') return onError(NO_RIGHT);
  const contact = await contacts.pick().catch(() => null);
  if (!contact) return;

  const take = (saved: ContactNumber) => {
    const number = internationalPhone(saved.number);
    if (!number) onError('Số điện thoại không hợp lệ');
    onDone({ ...saved, number: number ?? saved.number, ...contact });
  };
  const { name, phoneNumbers } = contact;
  if (phoneNumbers.length === 1) return take(phoneNumbers[0]);
  if (phoneNumbers.length)
    showDoveSelectActionSheet({
      headerTitle: name,
      data: phoneNumbers.map((one, id) => ({ id, title: one.number, subtitle: one.type, one })),
      onSelectItem: ({ one }) => take(one),
    });
  else
    showDoveNotificationDialog({
      title: name,
      message: 'Liên hệ này chưa có số điện thoại nào.',
      confirmText: 'Đóng',
    });
}

import { contacts } from '@/platform/contacts';
import type { Contact, ContactNumber } from '@/platform/contacts/types';
import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { internationalPhone } from '@/utils/internationalPhone';
import { showDoveNotificationDialog, showDoveSelectActionSheet } from '../dialog/dialogs';

/** A contact with the one of its numbers that was taken. */
export type PickedContact = Contact & ContactNumber;

interface Listener {
  onDone: (picked: PickedContact) => void;
  onError: (reason: string) => void;
}

/** An iPhone refuses to open a sheet while its own chooser is still closing. */
const CLOSING = device.os === 'ios' ? 600 : 0;

/** Lets the user take a number from the contacts. Whoever gives up hears nothing. */
export async function pickContact({ onDone, onError }: Listener) {
  if (device.os === 'android' && (await permissions.request('contacts')) !== 'granted')
    return onError('Permission Denied!');
  const contact = await contacts.pick().catch(() => null);
  if (!contact) return;

  const take = (saved: ContactNumber) => {
    const number = internationalPhone(saved.number);
    if (!number) onError('Số điện thoại không hợp lệ');
    onDone({ ...saved, number: number ?? saved.number, ...contact });
  };
  const { name, phoneNumbers } = contact;
  if (phoneNumbers.length === 1) return take(phoneNumbers[0]);
  setTimeout(() => {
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
  }, CLOSING);
}

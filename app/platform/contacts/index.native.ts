// The newer half of this package asks the phone for each field, which an iPhone allows only with a permission that
// its own chooser doesn't need.
import {
  Fields,
  getContactsAsync,
  presentContactPickerAsync,
  type ExistingContact,
} from 'expo-contacts/legacy';
import type { Contact, Contacts } from './types';

const known = (contact: ExistingContact): Contact => ({
  name:
    contact.name?.trim() ||
    [contact.lastName, contact.middleName, contact.firstName].filter(Boolean).join(' ').trim(),
  emails: (contact.emails ?? []).map(({ email = '', label }) => ({ address: email, type: label })),
  phoneNumbers: (contact.phoneNumbers ?? []).map(({ number = '', label }) => ({ number, type: label })),
});

export const contacts: Contacts = {
  async pick() {
    const contact = await presentContactPickerAsync();
    return contact && known(contact);
  },
  async readAll() {
    const { data } = await getContactsAsync({ fields: [Fields.Name, Fields.PhoneNumbers] });
    return data.map(known);
  },
};

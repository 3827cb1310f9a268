// The newer half of this package asks the phone for each field, which an iPhone allows only with a permission that
// its own chooser doesn't need.
import {
  Fields,
  getContactsAsync,
  presentContactPickerAsync,
  type ExistingContact,
} from 'expo-contacts/legacy';
import { afterChooser } from '../afterChooser';
import type { Contact, Contacts } from './types';

/** This package counts months from 0. */
const birthdayOf = ({ birthday }: ExistingContact): Contact['birthday'] =>
  birthday?.day && typeof birthday.month === 'number'
    ? { day: birthday.day, month: birthday.month + 1, year: birthday.year }
    : undefined;

const known = (contact: ExistingContact): Contact => ({
  name:
    contact.name?.trim() ||
    [contact.lastName, contact.middleName, contact.firstName].filter(Boolean).join(' ').trim(),
  emails: (contact.emails ?? []).map(({ email = '', label }) => ({ address: email, type: label })),
  phoneNumbers: (contact.phoneNumbers ?? []).map(({ number = '', label }) => ({ number, type: label })),
  familyName: contact.lastName,
  givenName: [contact.middleName, contact.firstName].filter(Boolean).join(' '),
  birthday: birthdayOf(contact),
});

export const contacts: Contacts = {
  async pick() {
    const contact = await afterChooser(presentContactPickerAsync());
    return contact && known(contact);
  },
  async readAll() {
    const { data } = await getContactsAsync({ fields: [Fields.Name, Fields.PhoneNumbers, Fields.Birthday] });
    return data.map(known);
  },
};

// The newer half of this package asks the phone for each field, which an iPhone allows only with a permission that
// its own chooser doesn't need.
import { presentContactPickerAsync } from 'expo-contacts/legacy';
import type { Contacts } from './types';

export const contacts: Contacts = {
  async pick() {
    const contact = await presentContactPickerAsync();
    return (
      contact && {
        name: contact.name,
        emails: (contact.emails ?? []).map(({ email = '', label }) => ({ address: email, type: label })),
        phoneNumbers: (contact.phoneNumbers ?? []).map(({ number = '', label }) => ({ number, type: label })),
      }
    );
  },
};

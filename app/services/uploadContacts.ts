import { contacts } from '@/platform/contacts';
import type { Contact } from '@/platform/contacts/types';
import { once } from '@/utils/once';
import { sameLogin } from '@/utils/sameLogin';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import { ChatApi, type ContactEntry } from './api/ChatApi';
import { askForContacts, isReleased } from './askForContacts';
import { isSuccess } from './http/isSuccess';

/** One entry for each number of everybody who has a name. */
export const toEntries = (known: Contact[]): ContactEntry[] =>
  known
    .filter(({ name }) => name)
    .flatMap(({ name, phoneNumbers }) =>
      phoneNumbers.map(({ number }) => ({
        name,
        phone: trimPhoneNumber(String(number ?? '').replace(/[-\s]/g, '')),
      })),
    );

/**
 * Tells the chat host whom the phone knows, so that it finds friends among them. True once it has. Who doesn't allow
 * it isn't asked for reasons.
 */
export const uploadContacts = () =>
  once('upload contacts', async () => {
    const isHere = sameLogin();
    const known = isReleased(await askForContacts()) ? await contacts.readAll().catch(() => null) : null;
    // Somebody else may have logged in while the phone asked.
    if (!known || !isHere()) return false;
    return isSuccess(await ChatApi.uploadContacts(toEntries(known)));
  });

import { contacts } from '@/platform/contacts';
import type { Contact } from '@/platform/contacts/types';
import { permissions } from '@/platform/permissions';
import type { PermissionState } from '@/platform/permissions/types';
import { once } from '@/utils/once';
import { sameLogin } from '@/utils/sameLogin';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import { ChatApi, type ContactEntry } from './api/ChatApi';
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

/** Contacts that were released in part are as good. */
const isAllowed = (state: PermissionState) => state === 'granted' || state === 'limited';

/**
 * Tells the chat host whom the phone knows, so that it finds friends among them. True once it has. Who doesn't allow
 * it isn't asked for reasons.
 */
export const uploadContacts = () =>
  once('upload contacts', async () => {
    const isHere = sameLogin();
    const isReleased =
      isAllowed(await permissions.check('contacts')) || isAllowed(await permissions.request('contacts'));
    const known = isReleased ? await contacts.readAll().catch(() => null) : null;
    // Somebody else may have logged in while the phone asked.
    if (!known || !isHere()) return false;
    return isSuccess(await ChatApi.uploadContacts(toEntries(known)));
  });

import { contacts } from '@/platform/contacts';
import type { Contact } from '@/platform/contacts/types';
import { appBridge } from '@/services/appBridge';
import { askForContacts, isReleased } from '@/services/askForContacts';
import { TransactionActions } from '@/store/transaction/TransactionSlice';
import { msSince } from '@/utils/msSince';
import { once } from '@/utils/once';
import { vietnamNow } from '@/utils/vietnamTime';
import { withoutBlanks } from '@/utils/withoutBlanks';

/** Three days pass before the phone's question comes again. */
const PAUSE = 3 * 24 * 3600_000;

/** Asks for the phone's contacts and reads them. The answer counts as asked, whatever it was. */
export const readContacts = () =>
  once('read contacts', async () => {
    const { store } = appBridge;
    const last = store?.getState().transaction.lastPromptContactPermission;
    if (!store || (last && msSince(last) < PAUSE)) return;
    const answer = await askForContacts();
    store.dispatch(TransactionActions.setLastPromptContactPermission(vietnamNow()));
    if (!isReleased(answer)) return;
    const all = await contacts.readAll().catch(() => null);
    // Only what these lists show is kept.
    const kept = all?.map(({ name, emails, phoneNumbers }) => ({ name, emails, phoneNumbers }));
    if (kept) store.dispatch(TransactionActions.setAllContacts(kept));
  });

/** The name behind each number, as the phone writes it but for blanks. The first contact that has it counts. */
export function namesOf(known: Contact[] = []) {
  const found = new Map<string, string>();
  for (const { name, phoneNumbers } of known)
    for (const { number } of phoneNumbers) {
      const key = withoutBlanks(number);
      if (key && !found.has(key)) found.set(key, name.trim());
    }
  return found;
}

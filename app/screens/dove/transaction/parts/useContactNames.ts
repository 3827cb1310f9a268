import dayjs from 'dayjs';
import { useCallback, useEffect, useMemo } from 'react';
import { useInView } from '@/hooks/useInView';
import { contacts } from '@/platform/contacts';
import { permissions } from '@/platform/permissions';
import { appBridge } from '@/services/appBridge';
import { useAppSelector } from '@/store/hooks';
import { localNow } from '@/store/now';
import { TransactionActions } from '@/store/transaction/TransactionSlice';
import { once } from '@/utils/once';

/** So many days pass before the phone's question comes again. */
const PAUSE = 3;

/** Asks for the phone's contacts and reads them. The answer counts as asked, whatever it was. */
const readContacts = () =>
  once('read contacts', async () => {
    const { store } = appBridge;
    const last = store?.getState().transaction.lastPromptContactPermission;
    if (!store || (last && dayjs().diff(last, 'day') < PAUSE)) return;
    const answer = await permissions.request('contacts');
    store.dispatch(TransactionActions.setLastPromptContactPermission(localNow()));
    if (answer !== 'granted' && answer !== 'limited') return;
    const all = await contacts.readAll().catch(() => null);
    if (all) store.dispatch(TransactionActions.setAllContacts(all));
  });

const withoutBlanks = (number: unknown) => String(number ?? '').replace(/\s/g, '');

/** Gives the name under which the phone knows a number, else the number as it is. Only who is `wanted` asks for it. */
export function useContactNames(wanted: boolean) {
  const inView = useInView();
  useEffect(() => {
    if (inView && wanted) void readContacts();
  }, [inView, wanted]);

  const known = useAppSelector(({ transaction }) => transaction.allContacts);
  const names = useMemo(() => {
    const found = new Map<string, string>();
    for (const { name, phoneNumbers } of known ?? [])
      for (const { number } of phoneNumbers) {
        const key = withoutBlanks(number);
        if (key && !found.has(key)) found.set(key, name.trim());
      }
    return found;
  }, [known]);
  return useCallback((number?: string) => names.get(withoutBlanks(number)) || (number ?? ''), [names]);
}

import { useCallback, useEffect, useMemo } from 'react';
import { useInView } from '@/hooks/useInView';
import { useAppSelector } from '@/store/hooks';
import { withoutBlanks } from '@/utils/withoutBlanks';
import { namesOf, readContacts } from './readContacts';

/** Gives the name under which the phone knows a number, else the number as it is. Only who is `wanted` asks for it. */
export function useContactNames(wanted: boolean) {
  const inView = useInView();
  useEffect(() => {
    if (inView && wanted) void readContacts();
  }, [inView, wanted]);

  const known = useAppSelector(({ transaction }) => transaction.allContacts);
  const names = useMemo(() => namesOf(known), [known]);
  return useCallback((number?: string) => names.get(withoutBlanks(number)) || (number ?? ''), [names]);
}

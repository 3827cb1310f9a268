import { useEffect, useRef, useState } from 'react';
import { ChatApi } from '@/services/api/ChatApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { thunkGetFriends } from '@/store/chat/operations';
import type { ChatProfile } from '@/store/chat/records';
import { useRelations } from '@/store/chat/relations';
import { askSteadily } from '@/store/known/askSteadily';
import { isValidPhone } from '@/utils/isValidPhone';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';

const PAUSE = 250;

/**
 * People found by their phone number, and how each stands to the user. A text that is no number yet, or no longer,
 * leaves what was found. An older search never answers a newer one. `keepsAsking`: one that is on its way when the field
 * is emptied still shows whom it finds.
 */
export function useFriendSearch(keepsAsking = false) {
  const [text, setText] = useState('');
  const [users, setUsers] = useState<ChatProfile[]>([]);
  const [state, setState] = useState<'still' | 'asking' | 'failed'>('still');
  const latest = useRef(text);
  latest.current = text;
  const turn = useRef(0);
  const asked = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Who comes here by a link hasn't seen their friends yet, and would ask them once more.
  useEffect(() => {
    askSteadily(thunkGetFriends);
    return () => {
      turn.current = -1;
      clearTimeout(timer.current);
    };
  }, []);

  const search = (wanted: string) => {
    const mine = ++turn.current;
    asked.current = wanted;
    clearTimeout(timer.current);
    setState('asking');
    timer.current = setTimeout(async () => {
      const reply = await ChatApi.searchFriends(trimPhoneNumber(wanted));
      if (mine !== turn.current) return;
      const isFound = isSuccess(reply) && Array.isArray(reply.users);
      if (isFound) setUsers(rowsOf<ChatProfile>(reply.users, 'id'));
      // Nobody waits for it under an emptied field.
      setState(isFound || !latest.current ? 'still' : 'failed');
    }, PAUSE);
  };

  return {
    text,
    users,
    state,
    relationOf: useRelations(),
    change(next: string) {
      setText(next);
      if (isValidPhone(next)) search(next);
      if (next) return;
      setUsers([]);
      if (keepsAsking && state === 'asking') return;
      turn.current += 1;
      clearTimeout(timer.current);
      setState('still');
    },
    /** After a failure: asks once more. */
    again: () => search(asked.current),
  };
}

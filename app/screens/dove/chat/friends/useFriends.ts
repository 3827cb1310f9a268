import { useCallback, useEffect, useState } from 'react';
import { isSuccess } from '@/services/http/isSuccess';
import { thunkGetFriends } from '@/store/chat/operations';
import { useAppDispatch } from '@/store/hooks';
import type { Loading } from '../home/FirstLoad';

/** Loads friends and requests when a screen opens that shows them: who comes by a link has none yet. */
export function useFriends(): Loading & { load: () => void } {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<Loading['state']>('loading');
  const load = useCallback(() => {
    void dispatch(thunkGetFriends())
      .unwrap()
      .then((reply) => setState(isSuccess(reply) ? 'done' : 'failed'))
      .catch(() => setState('failed'));
  }, [dispatch]);
  useEffect(load, [load]);
  return {
    state,
    load,
    again: () => {
      setState('loading');
      load();
    },
  };
}

import { useEffect, useState } from 'react';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { keepAsking } from '@/services/http/untilAnswered';
import type { Id } from '@/store/chat/records';
import {
  thunkGetAllClanEvents,
  thunkGetClanEventDetail,
  thunkGetMyClanEvents,
} from '@/store/dove/socialOperations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { sameId } from '@/utils/sameId';

/** All events of the user, or those that they host. */
type List = 'clanEvents' | 'myClanEvents';

/** "whole": with the detail, as the server knows it now. */
type Status = 'loading' | 'failed' | 'whole';

const find = (list: List, id: Id | undefined) =>
  store.getState().dove[list]?.find(({ clanEventId }) => sameId(clanEventId, id));

/**
 * An event by its id, with its detail. Whoever follows an invitation may be the first to need the lists: they load
 * then. `useLeaveWhenGone` ends the screen when there is none.
 */
export function useEvent(list: List, clanEventId: Id | undefined) {
  const dispatch = useAppDispatch();
  const event = useAppSelector(({ dove }) => dove[list]?.find((one) => sameId(one.clanEventId, clanEventId)));
  const [status, setStatus] = useState<Status>('loading');
  const [turn, setTurn] = useState(0);

  const load = useEffectEvent(async (): Promise<Status> => {
    if (clanEventId === undefined) return 'whole';
    if (!find(list, clanEventId)) {
      const replies = await Promise.all([
        dispatch(thunkGetAllClanEvents()).unwrap(),
        dispatch(thunkGetMyClanEvents()).unwrap(),
      ]);
      if (!replies.every(isSuccess)) return 'failed';
    }
    const detail = await askDetail(clanEventId);
    // What the server has refused is out of the lists by now.
    return isSuccess(detail) || !find(list, clanEventId) ? 'whole' : 'failed';
  });
  const askDetail = async (id: Id) => (await dispatch(thunkGetClanEventDetail(id))).payload as ApiResponse;
  /** What the lists have told is shown meanwhile: it may have been moved or called off since. */
  const askOn = useEffectEvent((id: Id) =>
    keepAsking(
      () => askDetail(id),
      ({ answered }) => answered !== false && setStatus('whole'),
    ),
  );
  const run = useEffectEvent(async (isCurrent: () => boolean) => {
    setStatus('loading');
    const is = await load().catch((): Status => 'failed');
    if (isCurrent()) setStatus(is);
    return is === 'failed' && find(list, clanEventId) ? clanEventId : undefined;
  });
  useEffect(() => {
    let isCurrent = true;
    let stop = () => {};
    void run(() => isCurrent).then((open) => {
      if (isCurrent && open !== undefined) stop = askOn(open);
    });
    return () => {
      isCurrent = false;
      stop();
    };
  }, [turn]);

  return { event, status, again: () => setTurn((one) => one + 1) } as const;
}

/** Closes the screen of an event that isn't there, or not any more. A screen above it stays as it is. */
export function useLeaveWhenGone(isGone: boolean) {
  const later = useLaterMove();
  useEffect(() => {
    if (isGone) later(() => NavigatorUtil.goBack());
  }, [isGone, later]);
}

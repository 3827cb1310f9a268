import { useEffect, useRef, useState } from 'react';
import type { List } from '@/hooks/useList';
import { useInView } from '@/hooks/useInView';
import { useReturn } from '@/hooks/useReturn';
import { permissions } from '@/platform/permissions';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position/types';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { CommunityApi } from '@/services/api/CommunityApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { VendingMachine } from '@/store/community/records';

/** After each search, so that a walk doesn't ask at every step. */
const REST = 5000;
/** So long a phone may look for its satellites before the user hears of it. */
const PATIENCE = 20_000;

/** Machines have no ids: what is written on them tells them apart. */
export const machineKey = ({ name, address }: VendingMachine) => `${name} ${address}`;

/**
 * The vending machines around the phone, the nearest first. While the user looks at them, it is followed and they are
 * searched anew. `trouble`: why nobody knows where the phone is.
 */
export function useMachines() {
  const inView = useInView();
  const [access, setAccess] = useState<'asking' | 'refused' | 'given'>('asking');
  const [isLost, setIsLost] = useState(false);
  const [rows, setRows] = useState<VendingMachine[]>([]);
  const [status, setStatus] = useState<List<VendingMachine>['status']>('loading');
  const place = useRef<Place>(undefined);
  const isBusy = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    let here = true;
    void permissions
      .request('location')
      .then((answer) => here && setAccess(answer === 'granted' ? 'given' : 'refused'));
    return () => {
      here = false;
    };
  }, []);
  // The phone's settings may have changed it meanwhile.
  useReturn(() => {
    if (access !== 'refused') return;
    void permissions.check('location').then((answer) => answer === 'granted' && setAccess('given'));
  });

  const search = useEffectEvent(async (at: Place) => {
    if (isBusy.current) return;
    isBusy.current = true;
    place.current = at;
    setIsLost(false);
    const reply = await CommunityApi.findSNBMachine(at);
    const found = isSuccess(reply) ? rowsOf<VendingMachine>(reply.data) : null;
    if (found) setRows(found);
    setStatus(found || rows.length ? 'all' : 'failed');
    timer.current = setTimeout(() => {
      isBusy.current = false;
      // Who stands still sends no other place that would ask again.
      if (!found && inView) void search(at);
    }, REST);
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  const [attempt, setAttempt] = useState(0);
  const isFollowed = inView && access === 'given';
  useEffect(() => {
    if (!isFollowed) return undefined;
    const lose = () => !place.current && setIsLost(true);
    const patience = setTimeout(lose, PATIENCE);
    const stop = position.follow((at) => void search(at), lose);
    return () => {
      clearTimeout(patience);
      stop();
    };
  }, [isFollowed, attempt]);

  const again = () => {
    clearTimeout(timer.current);
    isBusy.current = false;
    setIsLost(false);
    if (!rows.length) setStatus('loading');
    setAttempt((last) => last + 1);
    return Promise.resolve();
  };
  const list: List<VendingMachine> = {
    rows,
    idOf: machineKey,
    status,
    refreshing: false,
    more: again,
    again,
    refresh: again,
    reload: again,
  };
  const trouble = access === 'refused' ? ('refused' as const) : isLost ? ('lost' as const) : null;
  return { list, trouble, again };
}

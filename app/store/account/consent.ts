import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { ND13Api } from '@/services/api/ND13Api';
import { useAppState } from '@/hooks/useAppState';
import { keepAsking } from '@/services/http/untilAnswered';
import { AccountActions } from './AccountSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLogged, useVelkorUser } from './selectors';

const SETTLED = ['ACCEPTED', 'NOT_REQUIRE'];

/** Whether the subscriber still has to agree to the use of personal data, and when they were asked. */
export function useNeedConfirmND13() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const velkor = useVelkorUser();
  const navigation = useContext(NavigationContext);
  const active = useAppState() === 'active';
  const [need, setNeed] = useState(false);
  const [acceptedTime, setAcceptedTime] = useState<string | null>();
  const [loaded, setLoaded] = useState(false);
  const lastTimeShowND13 = useAppSelector(({ account }) => account.lastTimeShowND13);
  const lastTimeRemindLaterND13 = useAppSelector(({ account }) => account.lastTimeRemindLaterND13);

  const check = useEffectEvent(() => {
    if (!logged) {
      setNeed(false);
      setAcceptedTime(undefined);
    }
    if (!logged || !velkor || !navigation?.isFocused() || !active) return undefined;
    setLoaded(false);
    return keepAsking(ND13Api.checkPhone, ({ data, answered }) => {
      setLoaded(true);
      // What the user is reading or about to agree to stays until the server says otherwise.
      if (answered === false) return;
      setNeed(Boolean(data) && !SETTLED.includes(data!.status));
      if (data?.status === 'ACCEPTED') setAcceptedTime(data.updatedAt);
      // Without a time nothing new is known: taken for now, it would put the reminder off at every look.
      if (data?.status === 'LATER' && data.updatedAt) {
        dispatch(AccountActions.setLastTimeRemindLaterND13(data.updatedAt));
      }
    });
  });

  // A change of focus alone asks nothing.
  useEffect(() => check(), [logged, active]);

  return useMemo(
    () => ({
      userNeedConfirmND13: logged && need,
      lastTimeShowND13,
      lastTimeRemindLaterND13,
      ...(logged && { acceptedTime, loadedND13Require: loaded }),
    }),
    [logged, need, lastTimeShowND13, lastTimeRemindLaterND13, acceptedTime, loaded],
  );
}

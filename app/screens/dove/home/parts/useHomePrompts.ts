import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { watchCovering } from '@/hooks/useInView';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { untilAnswered } from '@/services/http/untilAnswered';
import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetS2SProfile } from '@/store/dove/socialOperations';
import { refererOf, type S2SProfile } from '@/store/dove/socialRecords';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { useConfig } from '@/store/app/selectors';
import { useNeedConfirmND13 } from '@/store/account/consent';
import { useMyPako } from '@/store/dove/selectors';
import { profileSetCleverTap } from '@/utils/recordCTEvent';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';
import { isHomeInView } from './isHomeInView';

const PAUSE = 1000;
const DAY = 24 * 3600_000;
/** Players from this day on are asked who brought them. */
const REFERRERS_SINCE = readDate('2025-06-23');

const isOlder = (time: unknown, days: number) => {
  const then = readDate(time);
  return !then || serverNow() - then.valueOf() >= days * DAY;
};

/** Asks the subscriber to agree to the use of personal data, again after the days that the configuration names. */
function useDecreePrompt(coin: number | undefined) {
  const dispatch = useAppDispatch();
  const navigation = useContext(NavigationContext);
  const phone = useMyPhoneNumber();
  const { maxDayReNotiND13, dayReNotiND13, nd13Url } = useConfig();
  const { userNeedConfirmND13: need, lastTimeShowND13, lastTimeRemindLaterND13 } = useNeedConfirmND13();

  const tellCoin = useEffectEvent(() => profileSetCleverTap({ CurrentCoin: coin }));
  useEffect(() => watchCovering(navigation, tellCoin), [navigation]);
  useEffect(() => tellCoin(), [need, phone, nd13Url]);

  useWhileOnTop(() => {
    if (!need) return;
    const due =
      isOlder(lastTimeShowND13, Number(maxDayReNotiND13 || 30)) ||
      isOlder(lastTimeRemindLaterND13, Number(dayReNotiND13 || 1));
    if (!due) return;
    const timer = setTimeout(() => {
      if (!isHomeInView()) return;
      dispatch(AccountActions.setLastTimeRemindLaterND13(undefined));
      dispatch(AccountActions.setLastTimeShowND13());
      NavigatorUtil.gotoDoveConfirmDecree({ myPhone: phone ?? '', nd13Url: String(nd13Url ?? '') });
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [need, phone, nd13Url]);
}

/** Asks a new player who brought them, until they have answered or passed. */
function useReferrerPrompt() {
  const dispatch = useAppDispatch();
  const { createdAt } = useMyPako();
  const skipped = useAppSelector(({ dove }) => dove.showDownloadRefScreen);

  const ask = useEffectEvent(async (isHere: () => boolean) => {
    let reply: ApiResponse<S2SProfile> | undefined;
    // The menu shares the user's own code, which comes with the answer: without it a friend who follows earns nothing.
    await untilAnswered('referral', async () => (reply = await dispatch(thunkGetS2SProfile()).unwrap()));
    const isNew = Boolean(readDate(createdAt)?.isAfter(REFERRERS_SINCE));
    if (!reply || !isSuccess(reply) || skipped || !isNew || refererOf(reply.data)) return;
    if (isHere() && isHomeInView()) NavigatorUtil.navigate('DoveS2SUpdateDownloadRefScreen');
  });
  useEffect(() => {
    if (!createdAt) return;
    let here = true;
    void ask(() => here);
    return () => {
      here = false;
    };
  }, [createdAt]);
}

export function useHomePrompts(coin: number | undefined) {
  useDecreePrompt(coin);
  useReferrerPrompt();
}

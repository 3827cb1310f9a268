import { useEffect } from 'react';
import { useInView } from '@/hooks/useInView';
import { callScreen } from '@/platform/callScreen';
import { device } from '@/platform/device';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The conversation has opened, and its messages have been seen (ms). */
const PAUSE = 1500;

/**
 * Android asks its user whether an app may ring, and needs a screen for it: the friend who calls first would only find
 * a closed app. Asked once; afterwards the settings have a row for it.
 */
export function useCallQuestion(isFriend: boolean) {
  const dispatch = useAppDispatch();
  const isAsked = useAppSelector(({ app }) => app.isCallScreenAsked);
  const isDue = useInView() && isFriend && !isAsked && device.os === 'android';
  useEffect(() => {
    if (!isDue) return undefined;
    const ask = async () => {
      if (await callScreen.isAllowed()) return;
      dispatch(AppActions.updateState({ isCallScreenAsked: true }));
      dispatch(AppActions.updateShowCallRequirePermission(await callScreen.allow()));
    };
    const timer = setTimeout(() => void ask().catch(() => {}), PAUSE);
    return () => clearTimeout(timer);
  }, [dispatch, isDue]);
}

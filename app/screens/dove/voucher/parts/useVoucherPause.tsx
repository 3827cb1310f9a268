import { useEffect } from 'react';
import { useInView } from '@/hooks/useInView';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { emptyPicture, showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { fetchConfig } from '@/store/app/operations';
import { useConfig, useSwitch } from '@/store/app/selectors';
import { useKnown } from '@/store/known/useKnown';

/** While vouchers can't be exchanged, the screen says so and leads back. */
export function useVoucherPause() {
  const isKnown = useKnown(fetchConfig).here;
  const isPaused = useSwitch('disableVoucher') && isKnown;
  const { disableVoucherTime } = useConfig();
  const inView = useInView();
  const later = useLaterMove();
  const tell = useEffectEvent(() =>
    showDoveNotificationDialog({
      title: 'Oops!',
      message: emptyPicture(String(disableVoucherTime)),
      dismissable: false,
      confirmText: t('Close'),
      onConfirm: () => later(() => NavigatorUtil.goBack()),
    }),
  );
  useEffect(() => {
    if (!isPaused || !inView) return undefined;
    // The configuration may come a moment after the screen, and say otherwise.
    return tell();
  }, [isPaused, inView, disableVoucherTime]);
}

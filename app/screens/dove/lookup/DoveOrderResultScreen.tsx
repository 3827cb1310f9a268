import { useEffect, useRef, useState } from 'react';
import { useAppState } from '@/hooks/useAppState';
import { useWayHome } from '@/hooks/useWayHome';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import { useEffectEvent } from '@/platform/useEffectEvent';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import KnownButton from '@/shared/components/buttons/KnownButton';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DayPage from '@/shared/components/layout/DayPage';
import MainBar from '@/shared/components/layout/MainBar';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import { isPaid } from '@/shared/orders/orderStatus';
import { wayToPay } from '@/shared/orders/wayToPay';
import { fetchConfig } from '@/store/app/operations';
import { useConfig, useSwitch } from '@/store/app/selectors';
import { useKnown } from '@/store/known/useKnown';
import OrderDetails from './parts/OrderDetails';
import { orderFacts } from './parts/orderFacts';
import { useOrderRecord } from './parts/useOrderRecord';
import { useRepay } from './parts/useRepay';

type Props = ScreenProps<'DoveOrderResultScreen'>;

/** One SIM order: where it is, and how it is paid for or taken back. */
export default function DoveOrderResultScreen({ route, navigation }: Props) {
  const { orderCode = '', backToHome = true } = route.params ?? {};
  const { order, problem, reload, learn } = useOrderRecord(orderCode);
  const isCancelOffered = useSwitch('is_order_cancelable');
  const config = useConfig();
  const terms = useKnown(fetchConfig);
  const [tapped, setTapped] = useState('');

  useWhileOnTop(() => void reload(), [reload]);
  const appState = useAppState();
  const onReturn = useEffectEvent(() => order && navigation.isFocused() && void reload());
  useEffect(() => {
    if (appState === 'active') onReturn();
  }, [appState]);

  const goHome = useWayHome(backToHome);
  const leave = () => (backToHome ? goHome() : navigation.goBack());

  const payRef = useRef(() => {});
  const { pay, cancel, busy, isCancelling } = useRepay({
    order,
    reload,
    learn,
    goHome: backToHome ? goHome : null,
    again: () => payRef.current(),
  });
  const askCancel = () =>
    showDoveConfirmDialog({
      title: t('Confirm'),
      message: t('Are you sure to cancel order?'),
      options: [
        {
          title: t('Cancel order'),
          type: 'default',
          onPress: () => void cancel(isPaid(order?.paymentStatus)),
        },
        { title: t('No'), type: 'cancel' },
      ],
    });

  const facts = order && orderFacts(order);
  const canPay = Boolean(facts?.canPay);
  const way = wayToPay(config.paymentMethods, {
    tapped,
    own: order?.paymentChannel ?? null,
    isOpen: canPay,
    takesCash: facts?.handover === 'door',
  });
  payRef.current = () => void pay(way.method);
  const canCancel = facts?.isCancellable && isCancelOffered;
  const next = canPay
    ? {
        waits: [terms],
        title: t('Pay'),
        disabled: isCancelling || !way.method,
        onPress: payRef.current,
      }
    : { waits: [], title: t('Back'), disabled: isCancelling, onPress: leave };
  const bar =
    facts?.hasActions && (backToHome || facts.isPayable || canCancel) ? (
      <MainBar beside={canCancel}>
        <KnownButton delta={4} height={46} busy={busy} {...next} />
        {canCancel && (
          <DoveNegativeButton
            delta={4}
            height={46}
            title={t('Cancel order')}
            busy={isCancelling}
            disabled={busy || isCancelling}
            onPress={askCancel}
          />
        )}
      </MainBar>
    ) : null;
  return (
    <DayPage title={t('Order detail')} onBackPress={leave}>
      {order ? (
        <ScrollPage bar={bar}>
          <OrderDetails order={order} way={way} terms={terms} isFrozen={busy} onMethod={setTapped} />
        </ScrollPage>
      ) : problem ? (
        <LoadFailed open message={problem} onAgain={() => void reload()} />
      ) : (
        <ListLoading height={140} gap={16} rows={4} style={{ padding: 20 }} />
      )}
    </DayPage>
  );
}

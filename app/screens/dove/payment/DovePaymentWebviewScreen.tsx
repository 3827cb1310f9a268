import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppState } from '@/hooks/useAppState';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { t } from '@/i18n/i18n';
import { isAppLink } from '@/navigation/links/readLink';
import { staysInPage } from '@/navigation/links/staysInPage';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { rootNavigation } from '@/navigation/rootNavigation';
import { useUnderWay } from '@/navigation/underWay';
import { device } from '@/platform/device';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { PaymentWebviewEvent } from '@/services/PaymentWebviewEvent';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DayPage from '@/shared/components/layout/DayPage';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import WebPage from '@/shared/components/web/WebPage';
import { askOrder, readReturn, type OrderState } from '@/shared/orders/payOrder';
import { callOffBankTopUp, endBankTopUp } from '@/shared/topup/bankTopUpEnd';
import { useLogged } from '@/store/account/selectors';
import { readConfig } from '@/store/app/readConfig';
import { store } from '@/store/store';
import { onMessageCT } from '@/utils/onMessageCT';
import { whenBehind } from '@/utils/whenBehind';
import { newsOf, ORDER_SETTLED, readPaymentResult, type PaymentResult } from './parts/readPaymentResult';

const LEAVING = 250;

type Props = ScreenProps<'DovePaymentWebviewScreen'>;

/** A newer payment of the same order begins anew in the place of the older one. */
export default function DovePaymentWebviewScreen(props: Props) {
  return <PaymentPage key={props.route.params?.url} {...props} />;
}

/** The page of a payment service. It watches where the page goes, tells how the payment ended, and closes. */
function PaymentPage({ route, navigation }: Props) {
  const params = route.params ?? {};
  const { paymentMethod = 'OTHER', url, html = '', headerTitle, orderCode } = params;
  const { txnRef: vnp_TxnRef, transDate: vnp_PayDate } = params;
  const later = useLaterMove();
  const { bottom } = useSafeAreaInsets();
  const logged = useLogged();
  const wasLogged = useRef(logged);
  useUnderWay(true, true);
  /** Leaving asks first, until the payment has ended. */
  const guarded = useRef(true);
  const isLeaving = useRef(false);
  /** Takes back the question whether to leave: how the payment has ended comes in its place. */
  const question = useRef(() => {});
  const heard = useRef(new Set<string>());

  const emit = (moment: 'WEBVIEW-OPENED' | 'WEBVIEW-CLOSED' | 'SUCCESS', address = url) =>
    PaymentWebviewEvent.emit(
      `${paymentMethod}-${moment}`,
      { url: address, paymentMethod },
      { orderCode, vnp_TxnRef, vnp_PayDate },
    );
  const leave = (delay = 0, goOn = () => navigation.goBack()) => {
    isLeaving.current = true;
    guarded.current = false;
    question.current();
    later(goOn, delay);
  };

  const settle = ({ is, report }: PaymentResult, address: string) => {
    if (is === 'paid') {
      emit('SUCCESS', address);
      leave();
    }
    if (is === 'failed') {
      guarded.current = false;
      question.current();
    }
    const isPaid = is === 'paid' ? true : is === 'failed' ? false : undefined;
    void endBankTopUp(params, { isPaid, report, goBack: () => leave() });
  };

  const onNavigate = (address: string) => {
    const atGateway = device.os === 'android' && paymentMethod === 'OTHER';
    const found = readPaymentResult(address, readConfig(), atGateway);
    const result = found && newsOf(heard.current, found);
    if (!result) return;
    if (result.is === 'order' || result.is === 'card') {
      emit('WEBVIEW-CLOSED', address);
      if (result.is === 'card') emit('SUCCESS', address);
      leave(result.is === 'card' ? 0 : LEAVING);
    } else settle(result, address);
  };

  const mayLoad = (address: string) => {
    if (!isAppLink(address) || !readReturn(address)) return staysInPage(address);
    // The payer is done here; the shop knows how it ended.
    if (newsOf(heard.current, { is: 'order', key: ORDER_SETTLED })) {
      emit('WEBVIEW-CLOSED');
      leave(LEAVING);
    }
    return false;
  };

  useWhileOnTop(() => {
    // A payment that has ended while another screen lay above has nothing left to call off.
    guarded.current = !isLeaving.current;
    emit('WEBVIEW-OPENED');
  });

  const askBeforeLeaving = useEffectEvent((proceed: () => void) => {
    question.current = showDoveConfirmDialog({
      title: t('Confirm'),
      message: t('Are you sure to quit?'),
      options: [
        {
          title: t('Quit'),
          type: 'default',
          onPress: () => {
            // The payment has ended while the question stood there: nobody may call it off any more.
            if (!guarded.current) return;
            emit('WEBVIEW-CLOSED');
            guarded.current = false;
            proceed();
            void callOffBankTopUp(params);
          },
        },
        { title: t('Cancel'), type: 'cancel' },
      ],
    });
  });
  /** Whoever was logged out can't stay here. */
  const isKept = useEffectEvent(
    () => guarded.current && navigation.isFocused() && logged === wasLogged.current,
  );
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (!isKept()) return;
        event.preventDefault();
        // As what it was: a way home is none of this page's own moves.
        askBeforeLeaving(() => rootNavigation.dispatch(event.data.action));
      }),
    [navigation],
  );

  // The order may have been paid for in the bank's own app, or settled on a screen above or on another phone.
  const isActive = useAppState() === 'active';
  const inView = useIsFocused();
  /** Who comes back pays for nothing before the shop has said that the order still waits for it. */
  const [cover, setCover] = useState<'asking' | 'failed' | null>(null);
  const [tries, setTries] = useState(0);
  const ask = useEffectEvent(() =>
    askOrder({ orderCode, paymentChannel: paymentMethod, vnp_TxnRef, vnp_PayDate }),
  );
  const onAnswer = useEffectEvent(({ is }: OrderState) => {
    if (is === 'unclear' || is === 'unheard') return setCover((before) => before && 'failed');
    if (is === 'open' || !newsOf(heard.current, { is: 'order', key: ORDER_SETTLED })) return setCover(null);
    const { order } = store.getState().subscriber;
    // Who has heard of it already has no checkout to go back to.
    const isTold = order?.orderCode === orderCode && order?.status;
    // As the gateway's own page tells it.
    const isGateway = is === 'paid' && paymentMethod === 'VNPAY';
    const address = isGateway ? `${String(readConfig().urlVnpayIpnRediect)}?vnp_TransactionStatus=00` : url;
    emit('WEBVIEW-CLOSED', address);
    leave(LEAVING, isTold ? NavigatorUtil.resetToDoveHome : undefined);
  });
  useEffect(() => {
    if (orderCode && !inView) setCover('asking');
    if (!orderCode || !inView || !isActive) return undefined;
    let isAwaited = true;
    void ask().then((state) => isAwaited && onAnswer(state));
    return () => {
      isAwaited = false;
    };
  }, [orderCode, inView, isActive, tries]);
  const askAgain = () => {
    setCover('asking');
    setTries((before) => before + 1);
  };
  const onBehind = useEffectEvent(() => orderCode && askAgain());
  useEffect(() => whenBehind(onBehind), []);

  return (
    <DayPage title={headerTitle || t('Purchase your order')}>
      <WebPage
        title={headerTitle || t('Purchase your order')}
        source={url ? { uri: url } : { html }}
        forms
        mayLoad={mayLoad}
        onMessage={onMessageCT}
        onNavigate={onNavigate}
        style={styles.page}
      />
      {cover && (
        <View style={styles.cover}>
          {cover === 'asking' ? (
            <ActivityIndicator accessibilityLabel="Đang tải" />
          ) : (
            <LoadFailed open message="Chưa biết đơn hàng còn chờ thanh toán không." onAgain={askAgain} />
          )}
        </View>
      )}
      <View style={{ height: bottom }} />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: 'white' },
});

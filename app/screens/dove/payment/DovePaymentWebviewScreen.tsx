import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppState } from '@/hooks/useAppState';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { isAppLink } from '@/navigation/links/readLink';
import { staysInPage } from '@/navigation/links/staysInPage';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import { device } from '@/platform/device';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { PaymentWebviewEvent } from '@/services/PaymentWebviewEvent';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import WebPage from '@/shared/components/web/WebPage';
import { isWalletReturn, WALLET } from '@/shared/orders/payOrder';
import { callOffBankTopUp, endBankTopUp } from '@/shared/topup/bankTopUpEnd';
import { useLogged } from '@/store/account/selectors';
import { readConfig } from '@/store/app/readConfig';
import { onMessageCT } from '@/utils/onMessageCT';
import {
  newsOf,
  ORDER_SETTLED,
  PAID,
  readPaymentResult,
  type PaymentResult,
} from './parts/readPaymentResult';

const LEAVING = 250;

/** The page of a payment service. It watches where the page goes, tells how the payment ended, and closes. */
export default function DovePaymentWebviewScreen({
  route,
  navigation,
}: ScreenProps<'DovePaymentWebviewScreen'>) {
  const params = route.params ?? {};
  const { paymentMethod = 'OTHER', url, html = '', headerTitle } = params;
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
    PaymentWebviewEvent.emit(`${paymentMethod}-${moment}`, {
      url: address,
      paymentMethod,
      orderCode: params.orderCode,
    });
  const leave = (delay = 0) => {
    isLeaving.current = true;
    guarded.current = false;
    question.current();
    later(() => navigation.goBack(), delay);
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
    const isReturn = paymentMethod === WALLET && isAppLink(address) && isWalletReturn(address);
    if (!isReturn) return staysInPage(address);
    // The payer is done here; the shop knows how it ended.
    if (newsOf(heard.current, { is: 'order', key: ORDER_SETTLED })) {
      emit('WEBVIEW-CLOSED');
      leave(LEAVING);
    }
    return false;
  };

  const onFocus = useEffectEvent(() => {
    // A payment that has ended while another screen lay above has nothing left to call off.
    guarded.current = !isLeaving.current;
    emit('WEBVIEW-OPENED');
  });
  useFocusEffect(
    useCallback(() => {
      // This is an effect, too: it runs when the screen comes into view.
      // oxlint-disable-next-line react-hooks/rules-of-hooks
      onFocus();
    }, []),
  );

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
        askBeforeLeaving(() => navigation.dispatch(event.data.action));
      }),
    [navigation],
  );

  // The bank's own app may have been paid in meanwhile.
  const appState = useAppState();
  const checkTransaction = useEffectEvent(async () => {
    const { txnRef, transDate } = params;
    const reply = await SubscriberApi.detailVNPAYOrder(txnRef, transDate);
    if (!isSuccess(reply) || reply.data?.vnp_TransactionStatus !== PAID) return;
    if (!newsOf(heard.current, { is: 'order', key: ORDER_SETTLED })) return;
    emit('WEBVIEW-CLOSED', `${String(readConfig().urlVnpayIpnRediect)}?vnp_TransactionStatus=${PAID}`);
    leave(LEAVING);
  });
  useEffect(() => {
    if (paymentMethod === 'VNPAY' && appState === 'active') void checkTransaction();
  }, [paymentMethod, appState]);

  return (
    <DoveBackground>
      <DoveHeader headerText={headerTitle || t('Purchase your order')} backgroundColor="transparent" />
      <DaySheet>
        <WebPage
          title={headerTitle || t('Purchase your order')}
          source={url ? { uri: url } : { html }}
          forms
          mayLoad={mayLoad}
          onMessage={onMessageCT}
          onNavigate={onNavigate}
          style={styles.page}
        />
        <View style={{ height: bottom }} />
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

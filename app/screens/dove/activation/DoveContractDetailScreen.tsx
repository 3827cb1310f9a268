import { useState } from 'react';
import type { ScreenProps } from '@/navigation/params';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { useConfig } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import DocumentPage from './parts/DocumentPage';
import { cardOf, contractFields, readConsent, withFields } from './parts/documents';
import { useRun, useToldLack } from './parts/useRun';

/** The page reports each consent through this function. */
const SCRIPT = `window.injectedCallback = function (value) {
  window.ReactNativeWebView.postMessage(JSON.stringify(value));
};
document.body.style.zoom = 1.647;
true;`;

/** The contract of a SIM. Its owner may change the consents in the page itself. */
export default function DoveContractDetailScreen({ route }: ScreenProps<'DoveContractDetailScreen'>) {
  const dispatch = useAppDispatch();
  const { contractHTMLLink: page } = useConfig();
  const { identity, phone, lack } = useRun();
  useToldLack(lack);
  // A consent that is changed here must not load the page anew.
  const [fields] = useState(() =>
    contractFields(cardOf(identity), store.getState().activationSubscriber, phone, route.params?.signUrl),
  );
  return (
    <DocumentPage
      incognito
      title="Chi tiết hợp đồng"
      address={typeof page === 'string' && page ? withFields(page, fields) : null}
      injectedJavaScript={SCRIPT}
      onMessage={(text) => {
        const consent = readConsent(text);
        if (consent) dispatch(ActivationSubscriberActions.updateCheckList(consent));
      }}
    />
  );
}

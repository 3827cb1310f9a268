import { useMemo } from 'react';
import type { ScreenProps } from '@/navigation/params';
import { EKYCActions } from '@/services/identity/startCapture';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { useAppSelector } from '@/store/hooks';
import DocumentPage from './parts/DocumentPage';
import { cardOf, receiptFields, withFields } from './parts/documents';
import LackPage from './parts/LackPage';
import { useRun } from './parts/useRun';

/** The receipt of a gift, as it will be signed. */
export default function DoveContractDetailVerifyScreen({
  route,
}: ScreenProps<'DoveContractDetailVerifyScreen'>) {
  const { bienBan, signUrl, transactionId } = route.params ?? {};
  const phone = useMyPhoneNumber() ?? '';
  const held = useAppSelector(({ activationSubscriber }) => activationSubscriber);
  const { identity, lack } = useRun(EKYCActions.GiftBox, transactionId);
  const address = useMemo(
    () => (bienBan ? withFields(bienBan, receiptFields(cardOf(identity), held, phone, signUrl)) : null),
    [bienBan, identity, held, phone, signUrl],
  );
  if (lack && !address) return <LackPage title="Chi tiết biên bản" lack={lack} />;

  return (
    <DocumentPage
      title="Chi tiết biên bản"
      address={address}
      injectedJavaScript="document.body.style.zoom = 0.5; true;"
    />
  );
}

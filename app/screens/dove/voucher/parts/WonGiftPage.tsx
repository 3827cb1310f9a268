import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import MainBar from '@/shared/components/layout/MainBar';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import CodeCard, { QrOnGround } from '@/shared/vouchers/CodeCard';
import { giftDeadline, isLapsed } from '@/shared/vouchers/giftBox';
import { awaitsProof, awaitsSignature, startClaim } from './startClaim';

interface Props {
  gift: GiftBoxTransaction;
  /** The gift's code is ready for the shop. */
  showsCode: boolean;
  /** Of the button that goes on to the winner's next step. */
  action: string;
  /** The steps lead back to this screen. */
  back?: boolean;
  children: ReactNode;
}

/** Whether its winner still has something to do, and time for it. */
export const isWaiting = (gift: GiftBoxTransaction) =>
  (awaitsProof(gift) || awaitsSignature(gift)) && !isLapsed(giftDeadline(gift));

/** The page about a won gift: what there is to say, its code, and the next step under the thumb. */
export default function WonGiftPage({ gift, showsCode, action, back, children }: Props) {
  const hasCode = showsCode && Boolean(gift.giftCode);
  return (
    <ScrollPage
      picture={!hasCode && 'parcel'}
      bar={
        isWaiting(gift) && (
          <MainBar>
            <DovePrimaryButton title={action} height={45} delta={4} onPress={() => startClaim(gift, back)} />
          </MainBar>
        )
      }
    >
      {children}
      {hasCode && (
        <View style={styles.code}>
          <CodeCard code={String(gift.giftCode)}>
            <QrOnGround value={String(gift.giftCode)} />
          </CodeCard>
        </View>
      )}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({ code: { marginTop: 20 } });

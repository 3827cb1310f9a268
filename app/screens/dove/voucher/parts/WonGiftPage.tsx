import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import FootPicture from '@/shared/components/layout/FootPicture';
import MainBar from '@/shared/components/layout/MainBar';
import CodeCard, { QrOnGround } from '@/shared/vouchers/CodeCard';
import { giftDeadline, isLapsed } from '@/shared/vouchers/giftBox';
import { useFolding } from '@/shared/components/layout/folding';
import { useAppTheme } from '@/theme/useAppTheme';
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
  const { images } = useAppTheme();
  const folding = useFolding();
  return (
    <View style={styles.fill}>
      <ScrollView {...folding} style={styles.fill} contentContainerStyle={styles.page}>
        {children}
        {showsCode && gift.giftCode ? (
          <View style={styles.code}>
            <CodeCard code={String(gift.giftCode)}>
              <QrOnGround value={String(gift.giftCode)} />
            </CodeCard>
          </View>
        ) : (
          <FootPicture source={images.img_quiet_planet} ratio={390 / 210} least={130} bleed={20} />
        )}
      </ScrollView>
      {isWaiting(gift) && (
        <MainBar>
          <DovePrimaryButton title={action} height={45} delta={4} onPress={() => startClaim(gift, back)} />
        </MainBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { paddingHorizontal: 20, paddingTop: 18, paddingBottom: 20, flexGrow: 1 },
  code: { marginTop: 20, marginBottom: 20 },
});

import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import DayPage from '@/shared/components/layout/DayPage';
import type {
  ExchangedVoucherItem,
  LoyaltyGift,
  PartnerVoucherTransaction,
} from '@/store/loyalty/LoyaltySlice';
import DoveDetailExchangedGiftTab from './DoveDetailExchangedGiftTab';
import DoveGiftOfficesTab from './DoveGiftOfficesTab';
import GiftCard from './GiftCard';
import { giftPicture } from './giftPicture';
import GiftTabs from './GiftTabs';
import GiftText from './GiftText';
import { voucherStateOf } from './voucherState';

interface Props {
  gift?: Partial<LoyaltyGift> | null;
  item?: ExchangedVoucherItem | null;
  transaction?: PartnerVoucherTransaction | null;
  disableMarkUser?: boolean;
  /** Stands in its place while there is none. */
  children?: React.ReactNode;
}

/** A voucher that the user holds: its picture, its code, what it is, its conditions and where it can be used. */
export default function PartnerVoucher({ gift, item, transaction, disableMarkUser, children }: Props) {
  const state = voucherStateOf(transaction, item);
  const tabs = useMemo(
    () => [
      {
        key: 'voucher',
        title: 'Voucher',
        render: (
          <DoveDetailExchangedGiftTab
            key={item?.cart_detail_id}
            giftDetail={gift}
            exchangedGiftDetail={item}
            transaction={transaction}
            disableMarkUser={disableMarkUser}
          />
        ),
      },
      { key: 'about', title: t('Description'), render: <GiftText html={gift?.content} /> },
      { key: 'conditions', title: t('Condition'), render: <GiftText html={gift?.note} /> },
      { key: 'offices', title: t('Offices'), render: <DoveGiftOfficesTab giftDetail={gift} /> },
    ],
    [gift, item, transaction, disableMarkUser],
  );
  return (
    <DayPage title={t('Exchanged Gift Detail')} style={styles.sheet}>
      {children ?? (
        <>
          <GiftCard
            picture={giftPicture(gift)}
            stamp={state === 'used' || state === 'expired' ? state : null}
          />
          <GiftTabs routes={tabs} />
        </>
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({ sheet: { paddingTop: 20 } });

import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { useMemo } from 'react';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { rowsOf } from '@/services/http/rowsOf';
import type { ExchangedVoucherItem, PartnerVoucherTransaction, TeleGift } from '@/store/loyalty/LoyaltySlice';
import { useAppSelector } from '@/store/hooks';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { readDate } from '@/utils/readDate';

dayjs.extend(customParseFormat);

const USED = [2, 4];

const isPast = (time: dayjs.Dayjs | null) => Boolean(time) && !time!.isAfter(dayjs());

const isOpen = (box: GiftBoxTransaction) => {
  const approved = box.status === 'APPROVE' && box.GIFT_BOX_REWARD?.receiveExpiredDate;
  return box.status !== 'RECEIVED' && !isPast(readDate(approved || box.expiredAt));
};

interface ItemState {
  id: string | number;
  deliveryCode?: number | string;
}

const statesOf = ({ itemStates }: PartnerVoucherTransaction) =>
  rowsOf<ItemState>(isJSONStringified(itemStates) ? JSON.parse(itemStates) : itemStates, 'id');

const usableGifts = (bought: PartnerVoucherTransaction): number =>
  rowsOf<ExchangedVoucherItem>(bought.gifts, 'cart_detail_id').filter(({ cart_detail_id, expired }) => {
    const state = statesOf(bought).find(({ id }) => String(id) === String(cart_detail_id));
    const used = Boolean(Number(bought.usageStatus)) || USED.includes(Number(state?.deliveryCode));
    return !used && !isPast(expired ? dayjs(expired, 'DD/MM/YYYY', true) : null);
  }).length;

/** How many gifts and vouchers the user can still use. */
export const countUsable = (boxes: unknown, bought: unknown, data: unknown): number =>
  rowsOf<GiftBoxTransaction>(boxes).filter(isOpen).length +
  rowsOf<PartnerVoucherTransaction>(bought).reduce((sum, one) => sum + usableGifts(one), 0) +
  rowsOf<TeleGift>(data).filter(({ status }) => status === 'EXCHANGED').length;

export function useUsableVouchers(): number {
  const { danhSachQua, myGifts, teleGifts } = useAppSelector(({ loyalty }) => loyalty);
  return useMemo(() => countUsable(danhSachQua, myGifts, teleGifts), [danhSachQua, myGifts, teleGifts]);
}

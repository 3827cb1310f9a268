import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { useMemo } from 'react';
import type { ServerValue } from '@/services/http/ApiResponse';
import { useAppSelector } from '@/store/hooks';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { readDate } from '@/utils/readDate';

dayjs.extend(customParseFormat);

const USED = [2, 4];

const isPast = (time: dayjs.Dayjs | null) => Boolean(time) && !time!.isAfter(dayjs());

const isOpen = (box: ServerValue) => {
  const approved = box.status === 'APPROVE' && box.GIFT_BOX_REWARD?.receiveExpiredDate;
  return box.status !== 'RECEIVED' && !isPast(readDate(approved || box.expiredAt));
};

const statesOf = ({ itemStates }: ServerValue): ServerValue[] => {
  const list: unknown = isJSONStringified(itemStates) ? JSON.parse(itemStates) : itemStates;
  return Array.isArray(list) ? list : [];
};

const usableGifts = (bought: ServerValue): number =>
  ((bought.gifts ?? []) as ServerValue[]).filter(({ cart_detail_id, expired }) => {
    const state = statesOf(bought).find(({ id }) => String(id) === String(cart_detail_id));
    const used = Boolean(bought.usageStatus) || USED.includes(Number(state?.deliveryCode));
    return !used && !isPast(expired ? dayjs(expired as string, 'DD/MM/YYYY', true) : null);
  }).length;

/** How many gifts and vouchers the user can still use. */
export function countUsable(boxes: ServerValue, bought: ServerValue, data: ServerValue): number {
  const list = (value: ServerValue): ServerValue[] => (Array.isArray(value) ? value : []);
  return (
    list(boxes).filter(isOpen).length +
    list(bought).reduce((sum: number, one) => sum + usableGifts(one), 0) +
    list(data).filter(({ status }) => status === 'EXCHANGED').length
  );
}

export function useUsableVouchers(): number {
  const { danhSachQua, myGifts, teleGifts } = useAppSelector(({ loyalty }) => loyalty);
  return useMemo(() => countUsable(danhSachQua, myGifts, teleGifts), [danhSachQua, myGifts, teleGifts]);
}

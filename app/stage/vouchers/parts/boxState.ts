import dayjs from 'dayjs';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { giftDeadline, isPast } from '@/shared/vouchers/giftBox';
import { serverNow } from '@/utils/serverTime';

type Color = `#${string}`;
const [TEAL, RED, GREY, GREEN, BLUE, PINK]: Color[] = [
  '#0E857C',
  '#D3212C',
  '#5B6B86',
  '#1B7F3B',
  '#3358C9',
  '#B8157B',
];

const LABELS: Record<string, [label: string, color: Color]> = {
  WAITING_VERIFY: ['Chờ xác minh', TEAL],
  WAITING_ADMIN: ['Chờ VELKOR xác nhận', TEAL],
  WAITING_USER_SIGN: ['Chờ ký', TEAL],
  WAITING_OTP: ['Chờ xác nhận OTP', TEAL],
  VERIFY_FAILED: ['Xác minh thất bại', RED],
  ADMIN_REJECT: ['Bị từ chối', RED],
  NOT_REQUIRE_VERIFY: ['Không yêu cầu xác minh', GREY],
  RECEIVED: ['Đã nhận', GREEN],
  APPROVE: ['Đã xác nhận', BLUE],
  EXPIRED: ['Hết hạn', RED],
};
/** The classic list marks what its owner has to do as urgent. */
const TO_DO = ['WAITING_VERIFY', 'WAITING_OTP'];
const CAN_BE_LATE = ['WAITING_VERIFY', 'VERIFY_FAILED', 'WAITING_OTP'];

/** A won gift's state in the older lists, and the colour of a deadline that is near or has passed. */
export function boxState(gift: GiftBoxTransaction, isClassic = false) {
  const deadline = giftDeadline(gift);
  const isLate = isPast(deadline);
  const [label, color] = LABELS[gift.status] ?? ['Không xác định', PINK];
  const isNear = deadline && deadline.diff(dayjs(serverNow()), 'hour') < 48;
  return {
    label: isLate && CAN_BE_LATE.includes(gift.status) ? 'Hết hạn xác minh' : label,
    color: isClassic && TO_DO.includes(gift.status) ? RED : color,
    urgent: isLate ? RED : isNear ? ('#B35900' as Color) : undefined,
  };
}

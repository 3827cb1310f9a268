import { GiftBoxApi } from '@/services/api/GiftBoxApi';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';

type Id = string | number;

/** In these, a gift still waits for its winner. */
const OPEN = ['WAITING_VERIFY', 'VERIFY_FAILED', 'WAITING_OTP', 'WAITING_USER_SIGN'];

export const giftKey = (id: Id | undefined) => `confirm gift ${id ?? ''}`;

export interface Delivery {
  provinceId?: Id;
  districtId?: Id;
  wardId?: Id;
  specificAddress?: string;
  note?: string;
  /** Who gets it, unless that is the winner. */
  customerPhone?: string;
  customerName?: string;
  customerAddress?: string;
}

/**
 * Hands the receipt of a gift in, if it was to be signed, with where it is to be sent; `lines` say the same to the
 * user. Null unless the server has it. `earlier`: an earlier try turned out to have been taken, and these are its lines,
 * if they are still known, not the ones given now.
 */
export async function confirmGift(
  id: Id,
  signUrl: string | undefined,
  to: Delivery,
  again: () => void,
  lines: string[] = [],
): Promise<{ earlier?: string[] } | null> {
  const outcome = await sendForSure({
    key: giftKey(id),
    wish: lines,
    spends: true,
    send: () =>
      SubscriberApi.confirmVerifyGift(
        id,
        signUrl,
        to.provinceId,
        to.districtId,
        to.wardId,
        to.specificAddress,
        to.note,
        to.customerPhone,
        to.customerName,
        to.customerAddress,
      ),
    ask: async () => {
      const { result, ...reply } = await GiftBoxApi.getDetailHistory(id);
      return result ? { errors: null, data: result.status } : { ...reply, status: 'error' };
    },
    isDone: ({ data }) => typeof data === 'string' && !OPEN.includes(data),
    again,
    what: 'xác nhận nhận quà',
  });
  if (outcome.is === 'refused') tellUntold(outcome.reply);
  if (outcome.is === 'earlier') return { earlier: outcome.wish ?? [] };
  return outcome.is === 'done' ? {} : null;
}

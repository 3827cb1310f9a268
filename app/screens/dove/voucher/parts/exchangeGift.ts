import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import type { AddressSelection } from '@/services/places';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { tellFailure } from '@/services/http/tellFailure';
import { askSteadily } from '@/store/known/askSteadily';
import { contestMissionSource } from '@/store/community/contestMissionSource';
import { buyForSure } from '@/store/loyalty/buyForSure';
import { loadProfile } from '@/store/loyalty/loadProfile';
import {
  LoyaltyAction,
  type LoyaltyGift,
  type PartnerVoucherTransaction,
} from '@/store/loyalty/LoyaltySlice';
import { store } from '@/store/store';
import { once } from '@/utils/once';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { sameId } from '@/utils/sameId';
import { VirtualCurrencyZorbitSpent } from '@/utils/virtualCurrency';
import { wholeAmount } from '@/utils/wholeAmount';
import { askToExchange, tellEarlierExchange, tellExchanged } from './ExchangeQuestion';
import { laidOver } from './laidOver';

export interface GiftOrder {
  gift: LoyaltyGift;
  quantity: number;
  /** Where a gift goes that comes by post. */
  delivery?: AddressSelection & { note: string };
}

/** At most so many in one exchange. */
export const LIMIT = 30;

/** Whole numbers from 1 on, however they were typed. */
export const readQuantity = (text: string): number => (/^\d{1,9}$/.test(text.trim()) ? Number(text) : 0);

export const canExchange = (gift: LoyaltyGift | undefined, quantity: number, balance: number | undefined) =>
  Boolean(
    gift?.stock &&
    balance &&
    quantity >= 1 &&
    quantity <= Math.min(Number(gift.quantity) || 0, LIMIT) &&
    wholeAmount(gift.point) * quantity <= balance,
  );

export const exchangeKey = (gift: Pick<LoyaltyGift, 'giftId'> | undefined) =>
  `gift/exchange/${String(gift?.giftId)}`;

const bought = (giftId: LoyaltyGift['giftId']) => (answer: { transactions?: unknown }) =>
  rowsOf<PartnerVoucherTransaction>(answer.transactions, 'transactionId')
    .filter((one) => sameId(one.gift?.giftId ?? one.giftId, giftId))
    .map((one) => one.transactionId);

async function exchange(order: GiftOrder) {
  const { gift, quantity, delivery } = order;
  const { giftId, title } = gift;
  recordCTEvent('qozlove_doidiem', {
    so_thuebao: store.getState().account.userInfo?.phone?.[0]?.phone,
    category: gift.category?.title,
    'quan tam chuong trinh': title,
  });
  const outcome = await buyForSure({
    key: exchangeKey(gift),
    wish: { quantity, delivery },
    send: () =>
      delivery
        ? LoyaltyApi.exchangePhysicalGift({
            giftId,
            quantity,
            provinceId: delivery.province?.provinceId,
            districtId: delivery.district?.districtId,
            wardId: delivery.ward?.wardId,
            address: delivery.specificAddress,
            note: delivery.note,
          })
        : LoyaltyApi.exchangeVirtualGift({
            giftId,
            quantity,
            missionCommunityId: contestMissionSource(store.getState(), 'EXCHANGE_VOUCHER'),
          }),
    list: LoyaltyApi.getMyGifts,
    idsIn: bought(giftId),
    again: () => void exchange(order),
    what: `đổi ${title ?? 'quà'}`,
  });
  if (outcome.is === 'busy') return;
  // Whatever came of it: the balance is the server's own.
  askSteadily(loadProfile);
  if (outcome.is === 'earlier') {
    void store.dispatch(LoyaltyAction.loadMyGifts());
    return tellEarlierExchange(outcome.wish?.quantity, Boolean(outcome.wish?.delivery));
  }
  if (outcome.is !== 'done') return;
  if (delivery) {
    VirtualCurrencyZorbitSpent((wholeAmount(gift.point) || 0) * quantity, 'package_activated');
    const { province, district, ward, specificAddress } = delivery;
    store.dispatch(
      LoyaltyAction.updateState({ shippingInfo: { province, district, ward, specificAddress } }),
    );
  }
  recordCTEvent('qozlove_doi diem thanh cong', { ten_chuong_trinh: title });
  void store.dispatch(LoyaltyAction.loadMyGifts());
  tellExchanged();
}

/**
 * Asks first, with the price that the server takes now: the stored catalogue may be days old. Exactly what the question
 * names is sent, whatever changes below it. `later` opens it while the user is still looking at the gift.
 */
export const askForGift = (order: GiftOrder, later: (ask: () => void) => void) =>
  once(exchangeKey(order.gift), async () => {
    const { quantity } = order;
    const reply = await LoyaltyApi.getGiftDetail({ giftId: order.gift.giftId });
    if (reply.answered === false) return later(() => tellFailure(reply));
    const gift = isSuccess(reply) && reply.gift ? laidOver(order.gift, reply.gift) : order.gift;
    const question = { price: (wholeAmount(gift.point) || 0) * quantity, what: `${quantity} vouchers` };
    later(() => askToExchange(question, () => void exchange({ ...order, gift })));
  });

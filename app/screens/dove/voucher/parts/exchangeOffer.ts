import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { tellFailure } from '@/services/http/tellFailure';
import { buyForSure } from '@/store/loyalty/buyForSure';
import { loadProfile } from '@/store/loyalty/loadProfile';
import type { TeleGift } from '@/store/loyalty/LoyaltySlice';
import {
  thunkExchangeTeleVoucher,
  thunkGetMyTeleVouchers,
  thunkGetTeleVoucher,
  type TeleVoucher,
} from '@/store/loyalty/operations';
import { store } from '@/store/store';
import { once } from '@/utils/once';
import { sameId } from '@/utils/sameId';
import { VirtualCurrencyZorbitSpent } from '@/utils/virtualCurrency';
import { wholeAmount } from '@/utils/wholeAmount';
import { askToExchange, tellExchanged } from './ExchangeQuestion';

export const offerKey = (code: unknown) => `tele/exchange/${String(code)}`;

/** The tab of the data vouchers among all that the user holds. */
const DATA_TAB = 5;

async function exchange(offer: TeleVoucher) {
  const outcome = await buyForSure({
    key: offerKey(offer.code),
    wish: null,
    send: () => store.dispatch(thunkExchangeTeleVoucher(offer)).unwrap(),
    list: () => LoyaltyApi.myTeleVouchers(),
    idsIn: ({ transactions }) =>
      rowsOf<TeleGift>(transactions, 'teleVoucherTranId')
        .filter(({ code }) => sameId(code, offer.code))
        .map(({ teleVoucherTranId }) => teleVoucherTranId),
    again: () => void exchange(offer),
    what: `đổi ${offer.assets?.exchangeDisplay ?? 'voucher data'}`,
  });
  if (outcome.is === 'busy') return;
  void store.dispatch(loadProfile());
  if (outcome.is !== 'done') return;
  void store.dispatch(thunkGetMyTeleVouchers());
  VirtualCurrencyZorbitSpent(wholeAmount(offer.point), 'voucher_exchage');
  tellExchanged({ tab: DATA_TAB });
}

/**
 * The question names what the server takes now: the stored offers may be days old. `later` opens it while the user is
 * still looking at the offer.
 */
export const askForOffer = (code: TeleVoucher['code'], later: (ask: () => void) => void) =>
  once(offerKey(code), async () => {
    dropCachedReplies('');
    const reply = await store.dispatch(thunkGetTeleVoucher()).unwrap();
    if (!isSuccess(reply)) return later(() => tellFailure(reply));
    const offer = store.getState().loyalty.teleVouchers?.find((one) => sameId(one.code, code));
    if (!offer) return;
    const question = { price: wholeAmount(offer.point), what: offer.assets?.exchangeDisplay ?? '' };
    later(() => askToExchange(question, () => void exchange(offer)));
  });

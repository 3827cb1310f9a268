import type {
  LoyaltyGift,
  LoyaltyLevel,
  PartnerVoucherTransaction,
  TeleGift,
  TicketTransaction,
} from '@/store/loyalty/LoyaltySlice';
import type { TeleVoucher } from '@/store/loyalty/operations';
import { appBridge } from '../appBridge';
import { afterChanges } from '@/services/http/afterChanges';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { changing } from './changing';
import { get, own, ownFresh, post, quiet } from './send';

const { baseUrlChat, baseUrlCmsV2 } = EndpointConfig;
const at = (path: string) => `${baseUrlChat}/api/v1/loyalty/${path}`;

type Id = string | number;

export interface GiftQuery {
  catId?: Id | null;
  page: number;
  limit: number;
  order?: string;
  brandOnline?: unknown;
  title?: string;
}

interface PhysicalGift {
  giftId?: Id;
  quantity?: number;
  provinceId?: Id;
  districtId?: Id;
  wardId?: Id;
  address?: string;
  note?: string;
}

interface VirtualGift {
  giftId?: Id;
  quantity?: number;
  missionCommunityId?: string | null;
}

/** Zorbit that came (`point` above 0) or went. */
export interface ZorbitTransactionRecord {
  transactionId?: Id;
  point: number;
  description?: string;
  time: string;
}

interface LoyaltyProfile {
  /** `point` is the Zorbit balance. */
  basicProfile: {
    loyalty?: { point: number; lifetimePoint?: number };
    qozstar?: object;
    qozstarTransactions?: unknown[];
  };
  expiringStars: number;
  expiringPoint: number;
  expiringDate: string;
  /** The server spells it so. */
  curentLevel: LoyaltyLevel;
  checkinStatuses: { referenceId: string; time: string }[];
}

/** What the user holds. A list that left before an action would show a ticket or a voucher as it was. */
const held = { myGifts: afterChanges(), 'my-tele-vouchers': afterChanges() };
const changes = <Reply>(list: keyof typeof held, sent: Promise<Reply>) =>
  held[list].changing(changing(at(list), sent));

/** The loyalty programme: balance, check-ins, gifts and vouchers. */
export const LoyaltyApi = {
  getProfile: () => get<unknown, LoyaltyProfile>(at('profile'), null, { ...ownFresh, skipLimit: true }),
  getTransactions: (from?: string, to?: string) =>
    get<unknown, { transactions: ZorbitTransactionRecord[] }>(at('transactions'), { from, to }, own),
  getLevels: () => get<unknown, { levels: LoyaltyLevel[] }>(at('levels'), null, quiet),

  /** `status`: the mood of the day, "Happy", "Sad", "Angry" or "Duroz". */
  checkin(status: string, missionCommunityId?: string | null) {
    const loggedIn = appBridge.store?.getState().account.userInfo?.apiSecret;
    if (!loggedIn) appBridge.NavigatorUtil?.navigate('DoveHomeLoginScreen');
    return post(at('checkin'), { status, missionCommunityId }, quiet);
  },
  checkinBoiTinhYeu: () => post(at('boitinhyeu'), null, quiet),
  /** `code` 16: done today already. */
  checkinLatBai: () => post(at('latbai'), null, quiet),

  getVoucherCategory: () =>
    get<unknown, { categories: { catId: number | null; title: string }[] }>(at('categories'), null, quiet),
  getGifts: (query: GiftQuery) =>
    get<unknown, { total: number; gifts: LoyaltyGift[] }>(at('gifts'), query, quiet),
  getUrboxAddress: (type: string, provinceId: Id | null = null, districtId: Id | null = null) =>
    post<unknown, { addresses: { addressId: Id }[] }>(
      at('urboxAddress'),
      { type, provinceId, districtId },
      quiet,
    ),
  getVoucherBrand: () => get<unknown, { brands: unknown[] }>(at('brands'), null, quiet),
  getGiftDetail: ({ giftId }: { giftId: Id }) =>
    get<unknown, { gift: LoyaltyGift }>(at('giftDetail'), { giftId }, quiet),

  exchangePhysicalGift: (gift: PhysicalGift) => {
    const {
      giftId = 1,
      quantity = 1,
      provinceId = 1,
      districtId = 1,
      wardId = 1,
      address = '',
      note = '',
    } = gift;
    return changes(
      'myGifts',
      post(at('exchangePhysicalGift'), {
        giftId,
        quantity,
        provinceId,
        districtId,
        wardId,
        address,
        note,
      }),
    );
  },
  exchangeVirtualGift: ({ giftId = 1, quantity = 1, missionCommunityId = null }: VirtualGift) =>
    changes('myGifts', post(at('exchangeVirtualGift'), { giftId, quantity, missionCommunityId })),

  getMyGifts: () =>
    held.myGifts.reading(() =>
      get<unknown, { transactions: PartnerVoucherTransaction[]; velkorTransactions: TicketTransaction[] }>(
        at('myGifts'),
        null,
        own,
      ),
    ),
  getVelkorVouchers: () => get<unknown, { velkorVouchers: unknown }>(at('velkorVouchers'), null, quiet),
  getGainActions: () => get<unknown, { actions: unknown }>(at('actions'), null, quiet),
  checkinTicket: (transactionId: Id) => changes('myGifts', post(at('voucher-checkin'), { transactionId })),
  updateUsedStatus: (transactionId: Id, status: unknown) =>
    changes('myGifts', post(at('update-status'), { transactionId, status })),

  getTeleVouchers: () =>
    get<unknown, { teleVouchers: TeleVoucher[] }>(`${baseUrlCmsV2}/tele-voucher/list`, null, quiet),
  exchangeTeleVoucher: (code: string) =>
    changes(
      'my-tele-vouchers',
      post<unknown, { transaction: TeleGift }>(at('exchange-tele-voucher'), { code }),
    ),
  myTeleVouchers: (code?: string) =>
    held['my-tele-vouchers'].reading(() =>
      get<unknown, { transactions: TeleGift[] }>(at('my-tele-vouchers'), { code }, own),
    ),
  activateTeleTran: (teleVoucherTranId: Id, targetPhone: string) =>
    changes('my-tele-vouchers', post(at('activate-tele-tran'), { teleVoucherTranId, targetPhone })),
};

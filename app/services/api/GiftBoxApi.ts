import type { ApiResponse } from '@/services/http/ApiResponse';
import { get, inPath, own, quiet } from './send';
import type { IdentityCard } from './SubscriberApi';
import { EndpointConfig } from '@/services/http/EndpointConfig';

const base = `${EndpointConfig.baseUrlCmsV2}/gift-box`;
const one = (id: number | string) => `${base}/app-history/${inPath(id)}`;

export type GiftBoxStatus =
  /** The user still has to prove who they are. */
  | 'WAITING_VERIFY'
  /** The brand's staff looks at the proof. */
  | 'WAITING_ADMIN'
  | 'VERIFY_FAILED'
  | 'ADMIN_REJECT'
  | 'NOT_REQUIRE_VERIFY'
  | 'WAITING_OTP'
  /** The receipt waits for the user's signature. */
  | 'WAITING_USER_SIGN'
  | 'APPROVE'
  | 'RECEIVED'
  /** Nobody claimed the gift in time. */
  | 'EXPIRED';

/** One gift that the user has won. */
export interface GiftBoxTransaction {
  id: number | string;
  promotionCode: string;
  status: GiftBoxStatus | (string & {});
  /** Deadline that goes with the status. */
  expiredAt?: string;
  /** When it was won. */
  createdAt?: string;
  /** Why the brand's staff has turned the winner down. */
  reason?: string;
  /** What the shop asks for when the gift is collected. */
  giftCode?: string;
  /** The partner's parcels: 7 on its way, 8 there, 9 sent back, 11 called off. */
  gifts?: { deliveryCode?: number }[];
  /** The same for the contest's sets. */
  statusDelivery?: 'SHIPPING_UNIT_DELIVERED' | 'DELIVERY_SUCCESSFUL' | 'DELIVERY_FAILED' | (string & {});
  GIFT_BOX_REWARD: {
    name: string;
    description?: string;
    image?: string;
    /** The rules: a page's address, or HTML. */
    terms?: string;
    /** 1 is a thing, 2 a set. */
    type?: number;
    source?: string;
    receiveExpiredDate?: string;
    /** Address of the receipt's page; only the detail has it, and what stands below. */
    bienBan?: string;
  };
  /** The winner's card and face, once they have been checked. */
  ekycInfo?: (IdentityCard & { images?: { backImage?: string } }) | null;
  verifyFace?: { images?: { frontImage?: string; liveImage?: string } } | null;
  /** Of the card that the winning number is registered with. */
  idNumber?: string | number;
}

type Detail = Promise<Omit<ApiResponse, 'result'> & { result?: GiftBoxTransaction }>;

/** Gifts that the user has won in promotions and in the contest. */
export const GiftBoxApi = {
  appHistory: (page: number, limit: number) =>
    get<unknown, { history: GiftBoxTransaction[] }>(`${base}/app-history`, { page, limit }, own),

  /** `result` is the gift itself; absent when it can't be read. */
  getDetailHistory: (transactionId: number | string) =>
    get(one(transactionId), null, own) as unknown as Detail,
  /** As it is now: a moment ago its winner may not have shown their card yet. */
  detailGiftBox: (transactionId: number | string) =>
    get(one(transactionId), null, { noCache: true, personal: true }) as unknown as Detail,

  random: (promotionCode: string, token: string) =>
    get(`${base}/random`, { promotionCode }, { headers: { token } }),
  history: (promotionCode: string, page: number, limit: number) =>
    get(`${base}/history`, { promotionCode, page, limit }, quiet),
  myHistory: (promotionCode: string, page: number, limit: number) =>
    get(`${base}/my-history`, { promotionCode, page, limit }, quiet),
  getRewards: (promotionCode: string) => get(`${base}/rewards`, { promotionCode }, quiet),
};

import type { AddressRequest, AddressSelection } from '@/services/places';

type Id = string | number;

export type VoucherParams = {
  DoveListingVoucherScreen: undefined;
  /** `catId`: the list that holds the gift, null for that of all. The address comes from its picker. */
  DoveGiftDetailScreen:
    | ({ giftId?: Id; catId?: Id | null; 'quan tam chuong trinh'?: string } & Partial<AddressSelection>)
    | undefined;
  DoveDetailExchangedGiftScreen: { cartId?: Id; cart_detail_id?: Id } | undefined;
  DoveVoucherScreen: undefined;
  /** `tab`: 0 to 5, the one that opens. */
  DoveMyGiftsScreen: { tab?: number } | undefined;
  CommunityMyGiftsScreen: { tab?: number } | undefined;
  DoveDetailTeleVoucherScreenNew: { code?: Id } | undefined;
  DoveDetailTeleVoucherScreen: { transactionId?: Id } | undefined;
  DoveDetailTicketScreen: { transactionId?: Id } | undefined;
  DoveDetailGiftScreen: { transactionId?: Id } | undefined;
  CommunityDetailGiftScreen: { transactionId?: Id } | undefined;
  VerifyInformationScreen: ({ transactionId?: Id; signUrl?: string } & Partial<AddressSelection>) | undefined;
  CommunityAddressPickerScreen: AddressRequest | undefined;
};

type Id = string | number;

export type VoucherParams = {
  DoveDetailExchangedGiftScreen: { cartId?: Id; cart_detail_id?: Id } | undefined;
};

import type { SimOrder } from '@/services/api/SubscriberApi';
import { CASH } from '@/shared/orders/readOffers';
import { isStatus } from '@/shared/orders/orderStatus';
import type { Handover } from '@/shared/orders/orderDialogs';
import { wholeAmount } from '@/utils/wholeAmount';

/** What the sum holds besides the numbers and their packages; 0 where the record doesn't name all their prices. */
export function otherCosts({ amount, lstOrderMsisdn }: Pick<SimOrder, 'amount' | 'lstOrderMsisdn'>) {
  const prices = lstOrderMsisdn.flatMap(({ msisdnFee, roamingFee, packageCode, packageDetail }) => [
    msisdnFee ?? 0,
    roamingFee ?? 0,
    packageDetail?.price ?? (packageCode ? NaN : 0),
  ]);
  return prices.reduce<number>((rest, price) => rest - wholeAmount(price), wholeAmount(amount)) || 0;
}

/** What can be done with an order, and how it reaches its buyer. */
export function orderFacts(order: SimOrder) {
  const { status, paymentStatus, paymentChannel, buttonOrderValue: actions, lstOrderMsisdn: lines } = order;
  const hasCard = lines.some(({ simType }) => simType === 'PHY');
  const hasESim = lines.some(({ simType }) => simType === 'ESIM');
  const hasAddress = [order.addrCurr, order.cityName, order.districtName, order.wardName].some(Boolean);
  const isPayable = isStatus(paymentStatus, 0, 3) && isStatus(status, 0);
  const hasActions = isStatus(actions, 2, 3);
  // In cash nothing is left to be done here.
  const canPay = isPayable && hasActions && paymentChannel !== CASH;
  // An eSIM without an address to write to is handed over in a shop, too.
  const isFetched = !hasAddress && (hasCard || !order.custEmail);
  const handover: Handover = isFetched ? 'shop' : hasCard ? 'door' : 'mail';
  return {
    hasCard,
    hasESim,
    hasAddress,
    handover,
    isFetched,
    isDelivered: isStatus(status, 4),
    isPayable,
    canPay,
    isCancellable: isStatus(status, 0, 1),
    canChooseMethod: canPay && isStatus(actions, 3),
    hasSupport: isStatus(actions, 1, 2),
    hasActions,
  };
}

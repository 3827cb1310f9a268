import dayjs from 'dayjs';
import { now } from '../clock';
import { credit, rewardOfTopUp } from '../contest/contestants';
import { billOf, CALL, olderPayments, SMS, usageOf } from '../data/history';
import { ok, refuse, textOf, type Routes } from '../http';
import { subscriberOf } from '../world';

declare module '../world' {
  interface World {
    recharges?: object[];
    /** Scratch cards that have been topped up: each counts once. */
    usedCards?: Set<string>;
  }
}

const DAY_FIRST = 'DD/MM/YYYY HH:mm:ss';
const loginFirst = () => refuse('Vui lòng đăng nhập để tiếp tục');

/** Scratch cards by their last digit, in đồng; a card that ends in 0 was used before. */
const cards = [0, 10000, 20000, 50000, 100000, 200000, 500000, 10000, 20000, 50000];
const USED_CARD = '-10';

export const routes: Routes = {
  'POST /api/transaction/history': ({ userId }) =>
    userId
      ? ok([0, 1, 2, 3, 4, 5].map((back) => billOf(dayjs(now()).subtract(back, 'month'))))
      : loginFirst(),

  'POST /api/transaction/detail': ({ userId, body }) => {
    if (!userId) return loginFirst();
    const type = Number(body?.bill_type);
    if ([CALL, SMS].includes(type) && !body?.token_otp)
      return refuse('Vui lòng xác thực OTP để xem chi tiết');
    return ok(usageOf(type, dayjs(body?.start_date)));
  },

  'POST /api/payment/get-payment-history-v2': ({ userId }, world) => {
    if (!userId) return loginFirst();
    const paid = dayjs(now()).subtract(4, 'day');
    return ok([
      ...(world.recharges ?? []),
      {
        payment_type: 'payment',
        timeReceiveFromClient: paid.toISOString(),
        amount: 100000,
        paymentAmount: 100000,
        totalAmount: 100000,
        resultTransaction: 'Giao dịch thành công',
        paymentMethodText: 'VNPAY',
        phonePay: '0912345678',
        phonePaid: '0912345678',
      },
      { payment_type: 'recharge', time: dayjs(now()).subtract(12, 'day').format(DAY_FIRST), amount: 50000 },
      ...olderPayments(),
    ]);
  },

  'POST /api/user/rechargecard': ({ userId, body }, world) => {
    const code = textOf(body?.card_id);
    const used = (world.usedCards ??= new Set());
    const value = cards[Number(code.at(-1))];
    if (!value || used.has(code)) return refuse('Mã thẻ cào không đúng hoặc đã được sử dụng', USED_CARD);
    used.add(code);
    const topped =
      world.subscribers.find(({ phone }) => phone === body?.phone) ?? subscriberOf(world, userId);
    if (topped) topped.balance += value;
    (world.recharges ??= []).push({
      payment_type: 'recharge',
      time: dayjs(now()).format(DAY_FIRST),
      amount: value,
    });
    if (userId) credit(world, userId, body?.missionCommunityId, rewardOfTopUp(value));
    return ok(true, { card_value: String(value) });
  },
};

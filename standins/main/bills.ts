import dayjs from 'dayjs';
import { ok, refuse, type Routes } from '../http';
import { subscriberOf } from '../world';

const DAY_FIRST = 'DD/MM/YYYY HH:mm:ss';
const [CALL, SMS, DATA, SERVICE, , PACKAGE] = [1, 2, 3, 4, 5, 6];
const friends = ['0987654321', '0903456789', '0381234567'];

/** The same figures for the same month, whenever it is asked for. */
const bill = (monthsAgo: number) => ({
  billCycle: dayjs().subtract(monthsAgo, 'month').format('YYYY-MM-DD'),
  call: 12000 + monthsAgo * 3500,
  cvqt: 0,
  data: monthsAgo % 2 ? 5000 : 0,
  package: monthsAgo % 3 ? 90000 : 120000,
  subscription_fee: 0,
  vas: monthsAgo === 2 ? 15000 : 0,
});

const usage = (type: number, i: number) => {
  const number = friends[i % friends.length];
  if (type === CALL) return { receiver: number, duration: 35 + i * 47, charge: 690 + i * 230 };
  if (type === SMS) return { receiver: number, charge: 250 };
  if (type === DATA) return { volume: 20480 * (i + 1), charge: 0 };
  if (type === SERVICE) return { name: 'Nhạc chờ', charge: 5000 };
  if (type === PACKAGE) return { name: i ? 'Velkor Vibe' : 'Velkor Max', charge: i ? 90000 : 120000 };
  return { receiver: number, charge: 3500 };
};

const loginFirst = () => refuse('Vui lòng đăng nhập để tiếp tục');

/** Scratch cards by their last digit, in đồng; a card that ends in 0 was used before. */
const cards = [0, 10000, 20000, 50000, 100000, 200000, 500000, 10000, 20000, 50000];
const USED_CARD = '-10';

export const routes: Routes = {
  'POST /api/transaction/history': ({ userId }) => (userId ? ok([0, 1, 2, 3, 4, 5].map(bill)) : loginFirst()),

  'POST /api/transaction/detail': ({ userId, body }) => {
    if (!userId) return loginFirst();
    const type = Number(body?.bill_type);
    if ([CALL, SMS].includes(type) && !body?.token_otp)
      return refuse('Vui lòng xác thực OTP để xem chi tiết');
    const first = dayjs(body?.start_date);
    const count = type === PACKAGE || type === SERVICE ? 1 : 8;
    return ok(
      Array.from({ length: count }, (_, i) => ({
        ...usage(type, i),
        time: first
          .add(i * 3, 'day')
          .hour(9 + i)
          .minute(i * 7)
          .format(DAY_FIRST),
      })),
    );
  },

  'POST /api/payment/get-payment-history-v2': ({ userId }, world) => {
    if (!userId) return loginFirst();
    const paid = dayjs().subtract(4, 'day');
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
      { payment_type: 'recharge', time: dayjs().subtract(12, 'day').format(DAY_FIRST), amount: 50000 },
    ]);
  },

  'POST /api/user/rechargecard': ({ userId, body }, world) => {
    const value = cards[Number(String(body?.card_id ?? '').at(-1))];
    if (!value) return refuse('Mã thẻ cào không đúng hoặc đã được sử dụng', USED_CARD);
    const topped =
      world.subscribers.find(({ phone }) => phone === body?.phone) ?? subscriberOf(world, userId);
    if (topped) topped.balance += value;
    (world.recharges ??= []).push({
      payment_type: 'recharge',
      time: dayjs().format(DAY_FIRST),
      amount: value,
    });
    return ok(true, { card_value: String(value) });
  },
};

import { now } from '../clock';
import { credit, rewardOfTopUp } from '../contest/contestants';
import { heard, ok, refuse, type Routes, textOf } from '../http';
import { personal, subscriberByPhone } from '../sessions';
import { subscriberOf, type World } from '../world';

declare module '../world' {
  interface World {
    payments?: Record<string, Payment>;
  }
}

interface Payment {
  phone: string;
  amount: number;
  paid: boolean;
  /** Who pays, and the contest's mission that it is for. */
  by: string;
  mission: unknown;
}
const paymentsOf = (world: World): Record<string, Payment> => (world.payments ??= {});

const PAID = '00';
const amounts = [10000, 20000, 50000, 100000, 200000, 500000];
/** Five per cent back from 100.000 đ on. */
const discountOf = (amount: number) => (amount >= 100000 ? amount * 0.05 : 0);

/** Sends the payer on to the page of the bank, which takes what is left of the price. */
const paymentForm = (pay_no: string, { amount, phone }: Payment, bank: unknown) =>
  `<!doctype html><html lang="vi"><body onload="document.forms[0].submit()"><form method="get" action="api://pay">` +
  Object.entries({ pay_no, amount: amount - discountOf(amount), phone, bank })
    .map(
      ([name, value]) =>
        `<input type="hidden" name="${name}" value="${textOf(value).replace(/[&"<>]/g, '')}">`,
    )
    .join('') +
  `</form></body></html>`;

export const routes: Routes = {
  'POST /api/user/getlistcharge': () =>
    ok(amounts.map((amount, i) => ({ id: i + 1, name: `${amount / 1000}K`, amount }))),

  'POST /api/user/checkpromotion': ({ body }) =>
    ok(
      textOf(body?.amount)
        .split(',')
        .map(Number)
        .map((amount) => ({ amount, discount: discountOf(amount) })),
    ),

  'POST /api/user/addprepaidtoken': personal(({ userId }, { body }, world) => {
    const amount = Number(body?.amount);
    if (!subscriberByPhone(world, body?.phone))
      return refuse('Số điện thoại được nạp không phải thuê bao Velkor');
    if (!(amount > 0)) return refuse('Vui lòng chọn số tiền cần nạp');
    const pay_no = `PT${now()}`;
    const payment = { phone: body.phone, amount, paid: false, by: userId, mission: body.missionCommunityId };
    paymentsOf(world)[pay_no] = payment;
    return ok({ pay_no, formHtml: paymentForm(pay_no, payment, body.bank_code) });
  }),

  // The payment page's outcome tops up the account, once.
  'POST /api/user/update-payment-status': ({ body }, world) => {
    const payment = paymentsOf(world)[body?.prepaidToken];
    const person = payment && subscriberByPhone(world, payment.phone);
    if (person && !payment.paid && body.transactionStatus === PAID) {
      payment.paid = true;
      person.balance += payment.amount;
      const paymentAmount = payment.amount - discountOf(payment.amount);
      (world.recharges ??= []).unshift({
        payment_type: 'payment',
        timeReceiveFromClient: new Date(now()).toISOString(),
        amount: payment.amount,
        paymentAmount,
        totalAmount: paymentAmount,
        resultTransaction: 'Giao dịch thành công',
        paymentMethodText: 'VNPAY',
        phonePay: subscriberOf(world, payment.by)?.phone,
        phonePaid: payment.phone,
      });
      credit(world, payment.by, payment.mission, rewardOfTopUp(payment.amount));
    }
    return heard();
  },
};

import { appBridge } from '@/services/appBridge';
import type { SimOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isAtWork } from '@/services/http/begun';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { isSuccess } from '@/services/http/isSuccess';
import { untilAnswered } from '@/services/http/untilAnswered';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import { store } from '@/store/store';
import { note, settle, underWay, type MoneyOf } from '@/store/payment/journal';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { phoneInText } from '@/utils/formatPhoneNumber';
import { isBusy } from '@/utils/once';
import { userNow } from '@/utils/sameLogin';
import { serverNow } from '@/utils/serverTime';
import { samePhone } from '@/utils/samePhone';
import { sleep } from '@/utils/sleep';
import { findCancelled, findOrder, ordersOf } from './ordersOf';
import { askPayments } from './payOrder';
import { refundWords, type PaidOrNot } from './payments';

/** Names the order that is being sent, to `once` and `useBusy`. */
export const PLACING = 'place SIM order';

const PAUSE = 5000;

type OpenOrder = MoneyOf<'order'>;
const numbersOf = ({ key }: OpenOrder) => key.split(',');

/** Those of the user. A visitor's are, like their cart, also for whoever had used the phone before, or is its first user. */
function mine() {
  const now = userNow();
  return underWay('order').filter(({ user, what: { lastUser } }) =>
    user ? user === now : !now || !lastUser || lastUser === now,
  );
}

/** Those that their buyer isn't about to pay for. */
function untold() {
  const { order, cart } = store.getState().subscriber;
  const inHand = order?.orderCode ? cart.map(({ sim }) => sim.msisdn) : [];
  return mine().filter((open) => !numbersOf(open).some((number) => inHand.includes(number)));
}

/** Nobody is disturbed in a call or a payment. Where SIMs are sold, the news are what they wait for. */
const mayTell = () =>
  !isBusy(PLACING) && appBridge.NavigatorUtil?.isFree('DoveSearchSubscriberScreen') !== false;

/** An order is about to leave: from here on the phone remembers it, whatever happens to the app. */
export function openOrder(contact: string, numbers: string[]) {
  closeOrder(numbers);
  const what = { contact, lastUser: String(store.getState().account.lastUserId ?? '') };
  note({ kind: 'order', key: String(numbers), user: userNow(), at: serverNow(), what });
}

/** A number is sold once: an order is known by any of its own, in whichever form the shop writes it. */
const ordersFor = (numbers: string[]) =>
  underWay('order').filter((open) =>
    numbersOf(open).some((its) => numbers.some((number) => samePhone(its, number))),
  );

/** Its buyer has heard what became of it. */
export const closeOrder = (numbers: string[]) => ordersFor(numbers).forEach(settle);

/** Its buyer gives it up as unpaid. The end of a payment may have got lost on its way to them. */
export const leaveOrder = (numbers: string[]) =>
  ordersFor(numbers).forEach((open) => note({ ...open, what: { ...open.what, isLeft: true } }));

/** Who has given an order up knows it as unpaid. */
const isNews = ({ what }: OpenOrder, money: PaidOrNot) => !what.isLeft || money !== 'unpaid';

/** `isNone`: the shop has had time, and knows of no such order. */
async function ask(open: OpenOrder) {
  const { at, what } = open;
  const numbers = numbersOf(open);
  dropCachedReplies('');
  const reply = await ordersOf(what.contact, numbers);
  const order = isSuccess(reply) ? findOrder(reply.data, numbers) : undefined;
  const cancelled = isSuccess(reply) && !order ? findCancelled(reply.data, numbers, at - PAUSE) : undefined;
  // It may have been paid for since, and the shop books that later.
  const known = order ?? cancelled;
  const money = known ? (await askPayments(known)).is : 'unpaid';
  const isNone = isSuccess(reply) && !order && (Boolean(cancelled) || !isAtWork(at));
  return { reply, order, cancelled, money, isNone };
}
type Answer = Awaited<ReturnType<typeof ask>>;

const named = (numbers: string[]) => `số ${numbers.map(phoneInText).join(', ')}`;

const lookAt = ({ orderCode }: SimOrder) => ({
  title: 'Xem đơn hàng',
  type: 'default' as const,
  onPress: () => appBridge.NavigatorUtil?.gotoDoveOrderResult({ orderCode }),
});

const nextWith = (money: PaidOrNot) =>
  money === 'paid'
    ? 'Đơn đã được thanh toán, bạn mở đơn để theo dõi nhé!'
    : 'Bạn mở đơn để theo dõi, hoặc thanh toán nếu chưa trả tiền nhé!';

/** Closes the question whether to order more although nothing is known: by then something is. */
let takeBack = () => {};

function tell(open: OpenOrder, { order, cancelled, money }: Answer) {
  const numbers = numbersOf(open);
  takeBack();
  if (cancelled)
    showDoveConfirmDialog({
      title: 'Đơn hàng đã huỷ',
      message: `Đơn ${cancelled.orderCode} cho ${named(numbers)} đã được huỷ.${refundWords(money)}`,
      options: [lookAt(cancelled), { title: 'Đóng', type: 'cancel' }],
    });
  else if (order)
    showDoveConfirmDialog({
      title: 'Đơn hàng của bạn đã có',
      message: `Velkor đã nhận đơn ${order.orderCode} cho ${named(numbers)}. ${nextWith(money)}`,
      options: [lookAt(order), { title: 'Để sau', type: 'cancel' }],
    });
  else
    showDoveConfirmDialog({
      title: 'Chưa đặt được SIM',
      message: `Có trục trặc giữa chừng nên ${named(numbers)} chưa được đặt. Bạn đặt lại nhé!`,
      options: [
        {
          title: 'Đặt lại',
          type: 'default',
          onPress: () =>
            appBridge.NavigatorUtil?.goToDoveMuaSim(
              false,
              numbers.length === 1 ? { msisdn: numbers[0] } : {},
            ),
        },
        { title: 'Để sau', type: 'cancel' },
      ],
    });
}

async function look(): Promise<ApiResponse> {
  const user = userNow();
  const [open] = untold();
  if (!open) return { errors: null };
  if (!mayTell()) {
    await sleep(PAUSE);
    return look();
  }
  const answer = await ask(open);
  const { reply, order, isNone } = answer;
  if (userNow() !== user || !isSuccess(reply)) return reply;
  if (!mayTell() || !(order || isNone)) await sleep(PAUSE);
  // Else the buyer has heard of it meanwhile.
  else if (untold().includes(open)) {
    settle(open);
    // A visitor's cart outlives their login.
    for (const { id, sim } of order ? store.getState().subscriber.cart : [])
      if (numbersOf(open).includes(sim.msisdn))
        store.dispatch(SubscriberActions.removeCartItem({ cartItemId: id }));
    if (isNews(open, answer.money)) tell(open, answer);
  }
  return look();
}

/**
 * The app was closed, or its user has changed or given up, before the shop's answer came: the buyer is told what became
 * of their order, and led to it.
 */
export const resumeOrders = () => untilAnswered('open SIM orders', look);

/** Nobody buys another SIM because they haven't heard of the first: they are asked. `again` orders then. */
export async function mayOrder(numbers: string[], again: () => void): Promise<boolean> {
  for (const open of mine()) {
    // What became of the very same order is looked into before it is sent.
    if (open.user === userNow() && open.key === String(numbers)) continue;
    const { order, money, isNone } = await ask(open);
    const isTold = !mine().includes(open);
    // An order that was cancelled with its money is still to be told of.
    if (order || (isNone && money === 'unpaid')) settle(open);
    if (isNone || !isNews(open, money)) continue;
    if (isTold) return false;
    if (order)
      showDoveConfirmDialog({
        title: 'Bạn đã có một đơn hàng',
        message: `Velkor đã nhận đơn ${order.orderCode} cho ${named(numbersOf(open))}. Bạn vẫn muốn đặt thêm đơn này chứ?`,
        options: [lookAt(order), { title: 'Vẫn đặt thêm', type: 'cancel', onPress: again }],
      });
    else {
      // Unless news of it have come while the dialog was closing.
      const goOn = (isMeant: boolean) => () => {
        if (!mine().includes(open)) return;
        if (isMeant) settle(open);
        again();
      };
      takeBack = showDoveConfirmDialog({
        title: 'Chưa rõ đơn trước',
        message: `Velkor chưa biết đơn cho ${named(numbersOf(open))} đã đặt được chưa. Đặt thêm bây giờ thì bạn có thể có hai đơn.`,
        options: [
          { title: 'Kiểm tra lại', type: 'default', onPress: goOn(false) },
          { title: 'Vẫn đặt thêm', type: 'cancel', onPress: goOn(true) },
        ],
      });
    }
    return false;
  }
  return true;
}

import dayjs from 'dayjs';
import { now } from '../clock';
import { placesIn, type Level } from '../data/places';
import { ok, refuse, textOf, type Routes } from '../http';
import { subscriberOf, type World } from '../world';
import { basePackages } from './packages';

declare module '../world' {
  interface World {
    orders?: Order[];
    /** The shop books later what banks have taken. */
    booksLate?: boolean;
  }
}

interface Line {
  msisdn: string;
  simType: string;
  packageCode?: string;
}

const SIM_FEE = 50000;
const GONE = 'Số này vừa có người chọn mất rồi, bạn tìm số khác nhé';
const CARD_CHANNELS = ['VNPAY', 'QR', 'ATM', 'VISA'];
const CANCELLED = 6;
const PAID = 2;
const FAILED = 3;
const fees = [0, 0, 0, 50000, 0, 100000, 0, 300000];

/** Two hundred numbers, the same at every start. */
const numbers = Array.from({ length: 200 }, (_, i) => ({
  msisdn: `0795${String((i * 7919 + 120406) % 1_000_000).padStart(6, '0')}`,
  msisdnFee: fees[i % fees.length],
  roamingFee: SIM_FEE,
}));

/** The last digits that a search asks for, or digits in their places: `["5#4","8#10"]`, `["3","4"]`, "2005|05". */
const fits = (msisdn: string, asked: string) => {
  if (!asked) return true;
  if (!asked.startsWith('[')) return asked.split('|').some((end) => msisdn.endsWith(end));
  const parts = JSON.parse(asked) as string[];
  const inPlace = parts.map((part) => part.split('#')).filter(([, place]) => place);
  return inPlace.length
    ? inPlace.every(([digit, place]) => msisdn[Number(place) - 1] === digit)
    : !parts.length || parts.some((end) => msisdn.endsWith(end));
};

const services = [
  ['NHACCHO', 'Nhạc chờ', '#FFE3F1', 9000],
  ['DATA3G', 'Data thêm 3GB', '#DEFCF9', 15000],
].map(([code, title, colour, price], i) => ({
  id: i + 1,
  code,
  title,
  thumb: `cms://packages/package-${code}.png`,
  tags: 'Hot',
  backgroundColor: colour,
  textColor: '#2C1148',
  default: 0,
  packageItems: [{ code: `${code}30`, price, efficiency_text: '30 ngày' }],
}));

const texts = ['Chờ xử lý', 'Chờ lấy hàng', 'Đã lấy hàng', 'Đang giao hàng', 'Đã giao hàng'];
const paymentTexts = ['Chưa thanh toán', 'Đang thanh toán', 'Thanh toán thành công', 'Thanh toán thất bại'];

/** One of each kind, and one for each thing that a voucher can ask for. */
const vouchers: Record<string, object> = {
  PAKO20: { type: 'GIAMGIA', discount: 20000 },
  PAKO99: { type: 'DONGGIA', amount: 99000 },
  FREESHIP: { type: 'FREESHIP' },
  VK120ONLY: { type: 'GIAMGIA', discount: 30000, packageApply: 'VK120' },
  MOMO20: { type: 'GIAMGIA', discount: 20000, paymentMethod: 'MOMO' },
};

// eslint-disable-next-line typescript/no-explicit-any
type Order = Record<string, any>;

const describe = (order: Order): Order => ({
  ...order,
  statusString: texts[order.status] ?? 'Đã huỷ',
  statusColor: order.status === CANCELLED ? '#FF0000' : '#2465FD',
  paymentStatusStr: paymentTexts[order.paymentStatus],
});

const newOrder = (orderCode: string, lines: Line[], more: Order): Order => ({
  orderCode,
  genDate: dayjs(now()).format('YYYYMMDDHHmmss'),
  paymentDate: null,
  status: 0,
  paymentStatus: 0,
  buttonOrderValue: 3,
  shippingCode: '',
  lstOrderMsisdn: lines.map((line) => ({
    ...line,
    msisdnFee: numbers.find(({ msisdn }) => msisdn === line.msisdn)?.msisdnFee ?? 0,
    roamingFee: SIM_FEE,
    packageDetail: basePackages.find(({ code }) => code === line.packageCode) ?? null,
  })),
  ...more,
});

const ordersOf = (world: World): Order[] =>
  (world.orders ??= [
    newOrder('VK26120001', [{ msisdn: numbers[3].msisdn, simType: 'PHY', packageCode: 'VK90' }], {
      amount: 190000,
      genDate: '20261218090958',
      status: 3,
      paymentStatus: PAID,
      paymentChannel: 'VNPAY',
      buttonOrderValue: 1,
      shippingCode: 'api://parcel/VK8820417753',
      custName: 'Nguyễn Minh Anh',
      custPhone: '0912345678',
      custEmail: 'minhanh@example.com',
      addrCurr: '25 Nguyễn Huệ',
      wardName: 'Phường Bến Nghé',
      districtName: 'Quận 1',
      cityName: 'TP. Hồ Chí Minh',
      paymentDate: '18/12/2026 09:12:40',
    }),
    newOrder(
      'VK26120002',
      [
        { msisdn: numbers[5].msisdn, simType: 'PHY', packageCode: 'VK60' },
        { msisdn: numbers[6].msisdn, simType: 'PHY', packageCode: 'VK90' },
        { msisdn: numbers[7].msisdn, simType: 'ESIM', packageCode: 'VK120' },
      ],
      {
        amount: 820000,
        genDate: '20261222201507',
        paymentChannel: 'VNPAY',
        custName: 'Nguyễn Hoàng Khánh Phương Thảo',
        custPhone: '0912345678',
        custEmail: 'phuongthao@example.com',
        addrCurr: 'Số 12, ngõ 68, đường Xuân Thuỷ',
        wardName: 'Phường Dịch Vọng Hậu',
        districtName: 'Quận Cầu Giấy',
        cityName: 'Hà Nội',
      },
    ),
    newOrder('VK26120003', [{ msisdn: numbers[9].msisdn, simType: 'ESIM', packageCode: 'VK60' }], {
      amount: 110000,
      genDate: '20261203194512',
      paymentStatus: FAILED,
      paymentChannel: 'VISA',
      custName: 'Nguyễn Minh Anh',
      custPhone: '0912345678',
      custEmail: 'minhanh@example.com',
    }),
  ]);

const isSold = (world: World, msisdn: string) =>
  ordersOf(world).some(
    ({ status, lstOrderMsisdn }) =>
      status !== CANCELLED && lstOrderMsisdn.some((line: Line) => line.msisdn === msisdn),
  );

/** The one payment of an order that the wallet knows. */
export const inWallet = (orderCode: unknown) => `${textOf(orderCode)} wallet`;

/** Whoever pays twice pays twice: `charges` names each payment that took money. */
export function takeMoney(world: World, order: Order, payment: string) {
  if (order.charges?.includes(payment)) return;
  order.charges = [...(order.charges ?? []), payment];
  if (!world.booksLate) book(order);
}

export function book(order: Order) {
  const paymentDate = dayjs(now()).format('DD/MM/YYYY HH:mm:ss');
  Object.assign(order, { paymentStatus: PAID, paymentDate, buttonOrderValue: 1 });
}

/** What the bank says of a payment: the shop may book it later. */
const isCharged = (order: Order | undefined, payment: string) => Boolean(order?.charges?.includes(payment));

export const findOrder = (world: World, orderCode: unknown) =>
  ordersOf(world).find((one) => one.orderCode === orderCode);

/** What the buyer needs next: nothing more for cash on delivery, else the page or app that takes the money. */
const payment = (order: Order, channel: string) => {
  const { orderCode, lstOrderMsisdn } = order;
  if (channel === 'MOMO') {
    return {
      orderCode,
      payUrl: `api://wallet?order=${orderCode}`,
      deepLink: `momo://pay?order=${orderCode}`,
    };
  }
  if (!CARD_CHANNELS.includes(channel)) return { orderCode, lstOrderMsisdn };
  const createDate = dayjs(now()).format('YYYYMMDDHHmmss');
  const txnRef = `${orderCode}-${now() % 10000}`;
  return {
    urlPay: `api://pay?order=${orderCode}&txnRef=${txnRef}`,
    orderInfo: orderCode,
    txnRef,
    createDate,
  };
};

export const routes: Routes = {
  'POST /api/chonso/list-phone': ({ body }, world) => {
    const { srcStrs, page = 1, sizeOfPage = 50 } = body ?? {};
    const found = numbers.filter(({ msisdn }) => fits(msisdn, textOf(srcStrs)) && !isSold(world, msisdn));
    const start = (Math.max(1, Number(page)) - 1) * sizeOfPage;
    return ok({
      items: found.slice(start, start + sizeOfPage),
      total: found.length,
      pageNumber: Number(page),
    });
  },
  'POST /api/chonso/lock-phone': ({ body }, world) =>
    textOf(body?.listMsisdn)
      .split(',')
      .some((msisdn) => isSold(world, msisdn))
      ? refuse(GONE)
      : ok({
          ssid: body?.ssid === '0' ? String(now()) : body?.ssid,
          endOfTime: dayjs(now()).add(15, 'minute').format('DD/MM/YYYY HH:mm:ss'),
        }),
  'POST /api/chonso/detail-phone': ({ body }, world) => {
    const number = numbers.find(({ msisdn }) => msisdn === body?.msisdn);
    if (!number || isSold(world, number.msisdn)) return refuse(GONE);
    const listPackage = basePackages.map((one, i) => ({ ...one, default: i === 1 ? 1 : 0 }));
    const types = [...new Set(listPackage.map(({ type }) => type))];
    return ok({
      ...number,
      listPackage,
      newListPackage: types.map((type) => listPackage.filter((one) => one.type === type)),
      listService: services,
    });
  },

  'POST /api/chonso/create-order': ({ body, userId }, world) => {
    const lines = JSON.parse(body?.lstOrderMsisdn ?? '[]') as Line[];
    if (!lines.length) return refuse('Giỏ hàng của bạn đang trống');
    const sold = lines.find(({ msisdn }) => isSold(world, msisdn));
    if (sold) return refuse(`Số ${sold.msisdn} đã nằm trong một đơn hàng khác`);
    const { custName, custPhone, custEmail, addrCurr, amount, paymentChannel } = body;
    const order = newOrder(`VK${now() % 100_000_000}`, lines, {
      custName,
      custPhone,
      custEmail,
      addrCurr,
      amount,
      paymentChannel,
      userId,
    });
    ordersOf(world).unshift(order);
    return ok(payment(order, paymentChannel));
  },
  'POST /api/chonso/re-payment': ({ body }, world) => {
    const order = findOrder(world, body?.orderCode);
    if (!order) return refuse('Không tìm thấy đơn hàng');
    if (order.paymentStatus === PAID) return refuse('Đơn hàng này đã được thanh toán');
    Object.assign(order, { paymentChannel: body.paymentChannel, amount: body.amount });
    return ok(payment(order, body.paymentChannel));
  },
  'POST /api/chonso/detail-order': ({ body }, world) => {
    const order = findOrder(world, body?.orderCode);
    return order ? ok(describe(order)) : refuse('Không tìm thấy đơn hàng');
  },
  'POST /api/chonso/list-order': ({ body, userId }, world) => {
    const text = textOf(body?.searchStr).trim();
    const phone = subscriberOf(world, userId)?.phone;
    const found = ordersOf(world).filter((order) =>
      text
        ? [order.orderCode, order.custPhone, order.custEmail].includes(text)
        : userId !== null && (order.userId === userId || order.custPhone === phone),
    );
    return ok(found.map(describe));
  },
  'POST /api/chonso/update-order-status': ({ body }, world) => {
    const order = findOrder(world, body?.orderCode);
    if (!order || order.status > 1) return refuse('Đơn hàng đang được giao nên không huỷ được nữa');
    order.status = Number(body.status);
    return ok(true);
  },
  'POST /api/chonso/check-voucher': ({ body }) => {
    const voucher = vouchers[textOf(body?.voucher_code)];
    return voucher ? ok(voucher) : refuse('Mã giảm giá không đúng hoặc đã hết hạn');
  },
  'POST /api/chonso/get-catalog-place': ({ body }) => ok(placesIn(body?.type as Level, body?.parent_id)),

  'POST /api/chonso/detail-vnpay-trans': ({ body }, world) => {
    const payment = textOf(body?.txnRef);
    const paid = isCharged(findOrder(world, payment.split('-')[0]), payment);
    const code = paid ? '00' : '02';
    return ok({
      vnp_TransactionStatus: code,
      vnp_ResponseCode: code,
      vnp_TransactionNo: '14226112',
      vnp_Message: paid ? 'Giao dịch thành công' : 'Giao dịch chưa hoàn tất',
    });
  },
  'POST /api/chonso/detail-momo-trans': ({ body }, world) => {
    const paid = isCharged(findOrder(world, body?.orderCode), inWallet(body?.orderCode));
    return ok({ resultCode: paid ? 0 : 1000, message: paid ? 'Thành công' : 'Chưa thanh toán' });
  },
};

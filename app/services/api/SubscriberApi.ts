import type { Place, SubscriberNumber } from '@/store/subscriber/SubscriberSlice';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import type { Package } from './PackageApi';
import { changing } from './changing';
import { post, quiet } from './send';
import { withoutErrors } from './withoutErrors';

const { baseApiUrl } = EndpointConfig;
const shop = `${baseApiUrl}/chonso`;
const activation = `${baseApiUrl}/hoamang`;
const gift = `${baseApiUrl}/xac-minh-qua`;

type Id = string | number;

/** A number of an order. */
export interface OrderLine {
  msisdn: string;
  /** The lock session that keeps the number for this cart. */
  ssid?: string;
  /** Codes joined with commas. */
  packageCode?: string;
  serviceCode?: string;
  simType: 'ESIM' | 'PHY';
  packageDetail?: { code?: string; price?: Id | null } | null;
  msisdnFee?: Id | null;
  roamingFee?: Id | null;
}

export interface SimOrder {
  orderCode: string;
  amount: number;
  genDate: string;
  paymentDate?: string | null;
  /** 6 is cancelled. */
  status: number;
  statusString: string;
  statusColor: string;
  paymentStatus: number | string;
  paymentStatusStr?: string | null;
  paymentChannel: string;
  buttonOrderValue?: Id | null;
  shippingCode?: string | null;
  custName: string;
  custPhone: string;
  custEmail: string;
  addrCurr?: string | null;
  wardName?: string | null;
  districtName?: string | null;
  cityName?: string | null;
  lstOrderMsisdn: OrderLine[];
  /** In lists: the numbers, or the whole record, as JSON texts. */
  listOrderPhone?: unknown;
  resultFromBackend?: unknown;
  /** Of its payment at a gateway: the app keeps them, to ask how it ended. */
  vnp_TxnRef?: string;
  vnp_PayDate?: string;
}

/** The six consents of the e-contract. */
export interface ActivationConsents {
  provideProductService: boolean;
  supportAfterProvideProductService: boolean;
  improveQualityProductService: boolean;
  marketingProductService: boolean;
  marketResearch: boolean;
  commercialEnhancement: boolean;
}

/** An add-on of a number, with what it costs for one time or another. */
export interface ServiceRecord {
  id: Id;
  title?: string;
  /** Address of its picture. */
  thumb?: string;
  tags?: string;
  backgroundColor?: string | null;
  textColor?: string | null;
  /** Chosen until the buyer says otherwise. */
  default?: unknown;
  packageItems?: { code: string; price: number | string; efficiency_text?: string }[] | null;
  /** Which of them is bought. */
  selectedPackageItemCode?: string;
}

/** A package that goes with a number. */
export interface NumberPackage extends Package {
  packageCode?: string;
  /** Chosen until the buyer says otherwise. */
  default?: unknown;
}

/** What a number costs and brings. */
export interface NumberDetail extends SubscriberNumber {
  listPackage?: NumberPackage[] | null;
  /** The same packages in groups. */
  newListPackage?: NumberPackage[][] | null;
  listService?: ServiceRecord[] | null;
}

/** How to pay: cash on delivery has the order, the e-wallet its two links, a gateway the address of its page. */
export interface OrderPayment {
  orderCode?: string;
  lstOrderMsisdn?: OrderLine[];
  payUrl?: string;
  deepLink?: string;
  urlPay?: string;
  /** The order's code, from a gateway. */
  orderInfo?: string;
  txnRef?: string;
  createDate?: string;
}

interface VnpayPayment {
  /** "00" is paid. */
  vnp_TransactionStatus: string;
  vnp_ResponseCode: string;
  vnp_TransactionNo: Id;
  vnp_Message: string;
}

interface WalletPayment {
  /** 0 is paid. */
  resultCode: Id;
  message?: string;
}

/** What a code takes off an order. */
export interface Voucher {
  /** "DONGGIA": the whole costs `amount`; "FREESHIP"; "GIAMGIA": `discount` off. */
  type?: string;
  amount?: number | string;
  discount?: number | string;
  /** Code of the package that must be in the cart. */
  packageApply?: string | null;
  /** The one way to pay that it allows. */
  paymentMethod?: string | null;
}

/** What the servers read from an identity card. Its dates come as they are printed. */
export interface IdentityCard {
  fullName?: string;
  birthday?: string;
  /** "N/A" when the card doesn't tell. */
  gender?: string;
  idNumber?: string;
  issueDate?: string;
  issueBy?: string;
  address?: string;
  expiry?: string;
}

export interface FaceMatch {
  verifyResult?: { faceSim?: Id };
}

/** A SIM that waits for its owner, with what is known of them already. */
export interface ActivationOrder {
  orderCode: string;
  custEmail?: string;
  /** "ESIM", or a card. */
  simType?: string;
  infoOCR?: IdentityCard | null;
  infoEKyc?: FaceMatch | null;
  infoVideoCallConfirm?: { statusConfirm?: Id };
  lstOrderMsisdn: { msisdn?: string; subsType: Id; simType: string; serialNumber: string }[];
}

export const CANCELLED = 6;

/** The life of a SIM: the number shop and its orders, activation, and the ownership check of a gift. */
export const SubscriberApi = {
  findSubscriber: (
    srcStrs: string | null = null,
    zodiac: string | null = null,
    listHobbies: string[] | null = null,
    nickname: string | null = null,
    page?: number,
    status?: number,
    sizeOfPage = 50,
  ) =>
    post<{ items: SubscriberNumber[]; total: number; pageNumber: number }>(
      `${shop}/list-phone`,
      { srcStrs, page, sizeOfPage, zodiac, nickname, listHobbies: listHobbies?.join(','), status },
      quiet,
    ),

  /** Keeps numbers for the caller until `endOfTime`; "0" asks for a new lock session. */
  lockSubscriber: (numbers: string[], ssid = '0') =>
    post<{ ssid: string; endOfTime: string }>(`${shop}/lock-phone`, { listMsisdn: numbers.join(','), ssid }),

  detailSubscriber: (msisdn: string, listHobbies: string[] = [], from?: string) =>
    post<NumberDetail>(`${shop}/detail-phone`, { msisdn, listHobbies: listHobbies.join(','), from }),

  makeOrder: (
    addrCityId: Id | undefined,
    addrDistId: Id | undefined,
    addrWardId: Id | undefined,
    addrCurr: Id | undefined,
    amount: number,
    custEmail: string | null,
    custName: string,
    custPhone: string,
    lines: OrderLine[],
    paymentChannel: string,
    _unused: unknown,
    referral_code?: string | null,
    voucher_code?: string | null,
    receiveOption?: 'SHIP' | 'OFFLINE' | null,
    storeId?: Id | null,
  ) =>
    post<OrderPayment>(`${shop}/create-order`, {
      addrCityId,
      addrDistId,
      addrWardId,
      addrCurr,
      amount,
      custEmail,
      custName,
      custPhone,
      lstOrderMsisdn: JSON.stringify(lines),
      paymentChannel,
      referral_code,
      voucher_code,
      receiveOption,
      storeId,
    }),

  repayOrder: (orderCode: string, amount: number, paymentChannel: string) =>
    post<OrderPayment>(`${shop}/re-payment`, { orderCode, amount, paymentChannel }),

  detailOrder: (orderCode: string) => post<SimOrder>(`${shop}/detail-order`, { orderCode }, quiet),

  listOrder: (searchStr = '') => post<SimOrder[]>(`${shop}/list-order`, { searchStr }, quiet),

  cancelOrder: (orderCode: string) => post(`${shop}/update-order-status`, { orderCode, status: CANCELLED }),

  checkVoucher: (voucher_code = '', amount = 0) =>
    post<Voucher>(`${shop}/check-voucher`, { voucher_code, amount }),

  /** `type`: one of `Const.placeType`; `parent_id`: the enclosing place, null for provinces. */
  getPlaces: (type: string, parent_id: Id | null) =>
    post<Place[]>(`${shop}/get-catalog-place`, { type, parent_id }, quiet),

  detailVNPAYOrder: (txnRef?: string, transDate?: string) =>
    post<VnpayPayment>(`${shop}/detail-vnpay-trans`, { txnRef, transDate }, quiet),

  detailMOMOTrans: (orderCode: string) =>
    post<WalletPayment>(`${shop}/detail-momo-trans`, { orderCode }, quiet),

  checkSubscriber: (serial: string, phone: string, orderCode: string | null = null, notShowError = false) =>
    post<ActivationOrder>(`${activation}/check-order-code`, { orderCode, phone, serial }, { notShowError }),

  ocr: (
    image_front: string,
    image_back: string | null | undefined,
    orderCode: string | null,
    phone: string,
  ) =>
    post(
      `${activation}/check-cmt`,
      { image_front, ...(image_back && { image_back }), phone, orderCode },
      quiet,
    ),

  verifyFace: (image_portrait: string, image_front: string, orderCode: string | null, phone: string) =>
    post(`${activation}/verify-face`, { orderCode, phone, image_front, image_portrait }, quiet),

  /** Asks for an agent's video call; `data`: the call's id and its ICE servers. */
  requestCall: (phone: string, fb_room_id: string, orderCode: string) =>
    post<{ id: Id; iceServer: unknown }>(
      `${activation}/request-call-verify`,
      { orderCode, phone, fb_room_id },
      quiet,
    ),

  checkCallState: (orderCode: string, call_id: Id, notShowError = true) =>
    post(`${activation}/check-status-call`, { orderCode, call_id }, { notShowError }),

  activateSubscriber: (
    orderCode: string,
    dock_type: string,
    face_accurate: Id | undefined,
    full_name: string | undefined,
    id_passport: string | undefined,
    phone: string,
    phone_type: string | undefined,
    contact_phone: string,
    image_sign: string,
    sim_type: string | undefined,
    serial: string | undefined,
    id_issue_date: string | undefined,
    id_expire_date: string | undefined,
    email: string,
    address: string | undefined,
    birthdate: string | undefined,
    cusInfoConfirm: string,
    sex: string | undefined,
    checklist?: ActivationConsents,
  ) =>
    post(`${activation}/request-register`, {
      orderCode,
      dock_type,
      face_accurate,
      full_name,
      id_passport,
      phone,
      phone_type,
      contact_phone,
      image_sign,
      sim_type,
      serial,
      id_issue_date,
      id_expire_date,
      email,
      address,
      birthdate,
      cusInfoConfirm,
      sex,
      checklist,
    }),

  checkRequiredOtp: (idNumber: string) =>
    post<{ verifyOTP: boolean }>(`${activation}/check-require-otp`, { idNumber }),

  requestRequiredOtp: (idNumber: string, phone: string) =>
    withoutErrors(post(`${activation}/request-otp`, { idNumber, phone })),

  /** The code's own dialog says what is wrong with it. */
  verifyRequiredOtp: (phone: string, otp: string) =>
    withoutErrors(post(`${activation}/verify-otp`, { phone, otp }, quiet)),

  ocrGiftBox: (
    image_front: string,
    image_back: string | null | undefined,
    orderCode: string,
    phone: string,
    transactionId: Id,
  ) =>
    post(
      `${gift}/ocr`,
      { image_front, ...(image_back && { image_back }), phone, orderCode, transactionId },
      quiet,
    ),

  verifyFaceGiftBox: (
    image_portrait: string,
    image_front: string,
    orderCode: string,
    phone: string,
    transactionId: Id,
  ) => post(`${gift}/verify-face`, { orderCode, phone, image_front, image_portrait, transactionId }, quiet),

  /** This and the next answer in the chat host's form, though the main host serves them. */
  requestOtp: (transactionId: Id) => post(`${gift}/request-otp`, { transactionId }),

  verifyOtp: (transactionId: Id, otp: string) => post(`${gift}/verify-otp`, { transactionId, otp }),

  confirmVerifyGift: (
    transactionId: Id,
    signUrl?: string,
    provinceId?: Id,
    districtId?: Id,
    wardId?: Id,
    specificAddress?: string,
    note?: string,
    customerPhone?: string,
    customerName?: string,
    customerAddress?: string,
  ) =>
    changing(
      `${EndpointConfig.baseUrlCmsV2}/gift-box/app-history`,
      withoutErrors(
        post(`${gift}/confirm`, {
          transactionId,
          signUrl,
          provinceId,
          districtId,
          wardId,
          specificAddress,
          note,
          customerPhone,
          customerName,
          customerAddress,
        }),
      ),
    ),
};

import { settings } from '@/constants/settings';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { switchDefaults, type SwitchName } from './switches';

const { sites, hotlines, iceServers, secure } = settings;
const at = (host: string, path: string) => `${secure ? 'https' : 'http'}://${host}${path}`;
const socketAt = (host: string, path: string) => `${secure ? 'wss' : 'ws'}://${host}${path}`;

const threeNumbersEach = 'Lưu ý mỗi CCCD chỉ được đứng tên tối đa 03 thuê bao Velkor - Corvanet';

const assistantTerms = [
  'Trợ lý Pako AI trả lời bằng trí tuệ nhân tạo do một dịch vụ bên ngoài cung cấp. Velkor không kiểm soát nội dung mà dịch vụ này tạo ra.',
  'Velkor không bảo đảm câu trả lời là chính xác, đầy đủ, cập nhật hay phù hợp với mục đích của bạn. Hãy kiểm tra lại trước khi dùng cho những việc quan trọng như sức khỏe, pháp lý hoặc tài chính.',
  'Bạn tự quyết định việc sử dụng câu trả lời và tự chịu mọi rủi ro phát sinh. Vui lòng không gửi mật khẩu, mã OTP hay thông tin cá nhân nhạy cảm cho trợ lý.',
  'Khi tiếp tục sử dụng, bạn đồng ý không khiếu nại hay yêu cầu Velkor bồi thường đối với kết quả từ các câu trả lời này.',
].join('\n\n');

type VoucherRow = [voucherId: number, type: string, point: number, value: number, unit: string];
const vouchers: VoucherRow[] = [
  [1, 'DATA', 100, 100, 'MB'],
  [2, 'DATA', 300, 300, 'MB'],
  [3, 'DATA', 500, 500, 'MB'],
  [4, 'DATA', 1000, 1, 'GB'],
  [5, 'DATA', 2000, 2, 'GB'],
  [6, 'DATA', 3000, 3, 'GB'],
  [21, 'SMS', 200, 20, 'SMS'],
  [8, 'CALL', 100, 10, 'M'],
  [9, 'CALL', 200, 20, 'M'],
  [10, 'CALL', 500, 50, 'M'],
  [11, 'CALL', 1000, 100, 'M'],
  [12, 'CALL', 2000, 200, 'M'],
  [13, 'CALL', 3000, 300, 'M'],
  [14, 'BALANCE', 100, 5000, 'đ'],
  [15, 'BALANCE', 200, 10000, 'đ'],
  [16, 'BALANCE', 400, 20000, 'đ'],
  [17, 'BALANCE', 1000, 50000, 'đ'],
  [18, 'BALANCE', 2000, 100000, 'đ'],
  [19, 'BALANCE', 3000, 150000, 'đ'],
  [20, 'SMS', 100, 10, 'SMS'],
  [22, 'SMS', 500, 50, 'SMS'],
  [23, 'SMS', 1000, 100, 'SMS'],
  [24, 'SMS', 2000, 200, 'SMS'],
  [25, 'SMS', 3000, 300, 'SMS'],
];

const gain = (actionId: number, type: string, description: string, point: number, more: object = {}) => ({
  actionId,
  type,
  description,
  point,
  /** 0 stands for no limit. */
  dailyLimit: 0,
  percent: null,
  package: null,
  levelId: null,
  ...more,
});

const onceADay = { dailyLimit: 1 };

/** Percent of a top-up that each loyalty level gets back, from level 1 on. */
const topUpPercents = [0.01, 0.015, 0.02, 0.025, 0.035, 0.04];
const topUpActionIds = [2, 25, 26, 27, 28, 29];

const packageActionIds = { VK60: [5, 7, 10, 11], VK90: [12, 13, 14, 15], VK120: [16, 17, 18, 19] };
const packageGains = Object.entries(packageActionIds).flatMap(([code, ids]) =>
  ['', '3', '6', '12'].map((months, i) =>
    gain(ids[i], 'MUA_GOI', 'Mua gói cước trên app', 5000 * (i + 1), { package: months + code }),
  ),
);

const loyaltyActions = [
  gain(1, 'DIEM_DANH', 'Điểm danh hàng ngày', 100, onceADay),
  ...topUpPercents.map((percent, i) =>
    gain(topUpActionIds[i], 'NAP_TIEN', 'Nạp tiền', i < 2 ? 0 : 200, { percent, levelId: i + 1 }),
  ),
  gain(3, 'GIOI_THIEU', 'Giới thiệu mua sim', 5000, { package: 'VK60' }),
  gain(4, 'MUA_DICH_VU', 'Mua dịch vụ trên app', 3000, { package: 'VELMAX' }),
  ...packageGains,
  gain(21, 'DOI_QUA', 'Đổi quà trên UrBox', 0),
  gain(22, 'BOI_TINH_YEU', 'Xem bói tình yêu', 50, onceADay),
  gain(23, 'LAT_BAI', 'Lật bài', 50, onceADay),
];

/**
 * What the remote configuration says until the server says otherwise. Its switches stand in `switches.ts`, each with
 * the one form in which it is read.
 */
export const DefaultConfig = {
  ...switchDefaults,

  // Limits
  maximum_sim_per_order: 5,
  online_feeship_discount: 7000,
  dateActivateBefore: 30,
  expiringVoucherInDays: 7,
  timeVerifyGiftBox: '48h',
  pakoAIChatBotIdV3: 15,

  // Texts
  disableVoucherTime:
    'Velkor xin chào bạn! Tính năng đổi voucher đang tạm dừng cho đến khi có thông báo mới. Velkor rất xin lỗi vì sự bất tiện này. Các voucher bạn đã đổi vẫn sử dụng được bình thường.',
  payment_subscriber_note: threeNumbersEach,
  activate_subscriber_note: threeNumbersEach,
  activateSimContractText: 'Hợp đồng và Phụ lục',
  chatgpt_terms: assistantTerms,
  chatgpt_message_hints: [],
  popupBanner: '[]',
  onboardingButtons: [],
  socialNetworkActivityType: JSON.stringify([
    'instagram',
    'facebook',
    'threads',
    'twitter',
    'snapchat',
    'whatsapp',
    'zalo',
    'messenger',
    'telegram',
    'zingalo',
    'telegraph',
    'viber',
    'barcelona',
  ]),

  // Hotlines
  velkorHotline: hotlines.velkor,
  ospHotline: hotlines.orders,
  giftHotline: hotlines.gifts,
  urboxPhyHotline1: hotlines.carrier1,
  urboxPhyHotline2: hotlines.carrier2,

  // Links
  topup_callback_url: `${EndpointConfig.baseApiUrl}/transaction/redirect`,
  urlVnpayIpnRediect: at(sites.numberShop, '/api/payment/vnpay/returnUrl'),
  corvanetTopupCallbackUrl: at(sites.payment, '/paygw/epm-api/comm/vnpay-callback'),
  web_addCard_return_url_succ: '',
  url_add_phone_auto_pay: '',
  bank_topup_terms_and_conditions: settings.bankTopUpTerms,
  closeLink: at(sites.webDev, '/small-wheel/done'),
  rudivoCallback: at(sites.rudivo, '/sharing'),
  rudivoVoteLink: at(sites.rudivo, '/sharing/voting'),
  dieu_kien_thanh_toan: at(sites.web, '/dieu-kien-thanh-toan'),
  nd13Url: at(sites.webDev, '/nd-13'),
  faqUrl: at(sites.web, '/ho-tro?no_header=true'),
  pakoAIBaseUrl: at(sites.assistant, ''),
  pakoAIGetTokenUrl: `${EndpointConfig.baseUrlChat}/api/v1/lifestyle/app/open?appId=181`,
  pakoAIGetConversationUrlV3: at(sites.assistant, '/api/v3/chatbot/conversation'),
  pakoAIDomainV3: socketAt(sites.assistantDev, '/ws'),

  // Call servers
  rtcActiveConfig: { iceServers: iceServers.agent, iceCandidatePoolSize: 10 },
  rtcCallConfig: { iceServers: iceServers.users, iceCandidatePoolSize: 20 },

  velkorVouchers: vouchers.map(([voucherId, type, point, value, unit]) => ({
    voucherId,
    type,
    point,
    value,
    unit,
    duration: 30,
  })),

  // Sent by the server and kept for it; no feature reads them
  bannerQozStar: '',
  bannerOnboarding: '',
  qozstar_banner: '',
  bannerWelcome: null,
  popularKeywords: [],
  loyaltyPriorities: [],
  titleAddtionalPackage: JSON.stringify(['Gói cước theo ngày']),
  socialLoginEnable: 1,
  miniAppEnable: 1,
  is_qozstar_disable: 0,
  qozstar_maximum_stars: 100,
  insiderOff: 1,
  rudivoDisabled: 0,
  offOrderEmail: 1,
  offShip: 1,
  homeButtonSize: 25,
  cleverTapOff: 1,
  maximum_sim_per_cccd: '01',
  esim_devices: 'iPhone XS;iPhone 15;Samsung Galaxy S24;Google Pixel 8',
  activateSimTimeSchedule: 'Yêu cầu xác thực chỉ được xử lý trong giờ hành chính, 8:00 - 20:00.',
  contractPdfLink: at(settings.contentHost, '/contracts/subscription-form.pdf'),
  pakoAIDomain: socketAt(sites.assistant, '/ws'),
  pakoAIGetConversationUrl: at(sites.assistant, '/api/v2/chatbot/conversation'),
  pakoAIChatBotId: 1,
  clevertapAccountId: settings.analyticsAccountId,
  clevertapToken: settings.analyticsToken,
  clevertapLocale: 'sg1',
  featureList: [
    {
      name: 'Top up',
      key: ['top up', 'topup', 'nạp tiền', 'nap tien'],
      deepLink: 'velkor://?action=topUpScreen',
      icon: 'icAddWallet',
    },
    {
      name: 'Check freight',
      key: ['Check freight', 'Tra cước', 'tracuoc'],
      deepLink: 'velkor://?action=chargingHistoryScreen',
      icon: 'icCheckFee',
    },
  ],
  /** Stars for a package, by its code. */
  qozstar_package_codes_exchange: {
    VK60: 5,
    VK90: 7,
    VK120: 9,
    '3VK60': 15,
    '3VK90': 20,
    '3VK120': 25,
    '6VK60': 30,
    '6VK90': 40,
    '6VK120': 50,
    '12VK60': 60,
    '12VK90': 80,
    '12VK120': 100,
  },
  /** Last digits that suit a sign. */
  zodiacSearchRule: {
    Aries: ['3', '4'],
    Taurus: ['7', '8'],
    Gemini: ['9', '0'],
    Cancer: ['9', '0'],
    Leo: ['3', '4'],
    Virgo: ['5', '6'],
    Libra: ['7', '8'],
    Scorpio: ['9', '0'],
    Sagittarius: ['3', '4'],
    Capricorn: ['5', '6'],
    Aquarius: ['9', '0'],
    Pisces: ['9', '0'],
  },
  loyaltyActions,
};

/** Keys that are absent until the server sends them. */
type ServerKey =
  | 'ios_pending_release_version'
  | 'android_pending_release_version'
  | 'chatGPTUrl'
  | 'muaSimUrl'
  | 'traCuuUrl'
  | 'topupZorbitRewards'
  | 'defaultSelectedPackageIds'
  | 'paymentMethods'
  | 'hinh_thuc_giao_hang'
  | 'esim_device_list'
  | 'floatButton'
  | 'passportBanner'
  | 'WEBVIEW_NAMES'
  | 'termsAndConditions'
  | 'boSungGiayTo'
  | 'contractHTMLLink'
  | 'dayReNotiND13'
  | 'maxDayReNotiND13'
  | 'rudivoVoteCta'
  | 'miniAppId_DECISION_MAKER'
  | 'packagePhoneDetailChonsoClient'
  | 'danhSachGoiKhongCanHuy';

/** The remote configuration. A value may be of any form, JSON text of a list or record included: readers look first. */
export type AppConfig = Record<Exclude<keyof typeof DefaultConfig, SwitchName>, unknown> &
  Partial<Record<ServerKey | SwitchName, unknown>>;

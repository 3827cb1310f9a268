import { picture } from './picture';

const HOURS = 1;
const DAYS = 2;
const MONTHS = 3;

const tiers = [
  {
    name: 'Velkor Chill',
    price: 60,
    icons: ['chat', 'photos'],
    look: { data: '3GB/Ngày', dataEn: '3GB/Day', backgroundColor: '#FFECF9', contentColor: '#E31D93' },
    backgroundColorWeb: '#19D3C5',
  },
  {
    name: 'Velkor Vibe',
    price: 90,
    icons: ['chat', 'photos', 'videos'],
    look: { data: '5GB/Ngày', dataEn: '5GB/Day', backgroundColor: '#DEFCF9', contentColor: '#17BEB1' },
    backgroundColorWeb: '#E31D93',
  },
  {
    name: 'Velkor Max',
    price: 120,
    icons: ['chat', 'photos', 'videos', 'music'],
    look: { data: '7GB/Ngày', dataEn: '7GB/Day', backgroundColor: '#E1F8FF', contentColor: '#0071CE' },
    backgroundColorWeb: '#0071CE',
  },
];

const terms = [
  { months: 1, ids: [1, 4, 7], suffix: '', efficiency: 30, efficiencyType: DAYS, efficiency_text: '30 ngày' },
  {
    months: 3,
    ids: [2, 5, 8],
    suffix: ' 3 tháng',
    efficiency: 3,
    efficiencyType: MONTHS,
    efficiency_text: '3 tháng',
  },
  {
    months: 6,
    ids: [3, 6, 9],
    suffix: ' nửa năm',
    efficiency: 6,
    efficiencyType: MONTHS,
    efficiency_text: '6 tháng',
  },
  {
    months: 12,
    ids: [10, 11, 12],
    suffix: ' dài lâu',
    efficiency: 12,
    efficiencyType: MONTHS,
    efficiency_text: '12 tháng',
  },
];

/** The base packages until the server's list arrives: one group for each term, in it one record for each tier. */
export const packageList = terms.map(({ months, ids, suffix, ...efficiency }, group) =>
  tiers.map(({ name, price, icons, look, backgroundColorWeb }, tier) => {
    const times = months === 1 ? '' : String(months);
    const description = `${times && `${times} `}Gói Velkor ${price}K`;
    return {
      id: ids[tier],
      title: name + suffix,
      size: `${price * months}K`,
      code: `${times}VK${price}`,
      description,
      call: 'Miễn phí cuộc gọi dưới 10 phút nội mạng Velkor và Corvanet',
      callEn: 'Free calls under 10 minutes on Velkor and Corvanet network',
      sms: 'Miễn phí 500 SMS nội mạng Velkor và Corvanet',
      smsEn: 'Free 500 SMS on Velkor and Corvanet network',
      ...look,
      type: group + 1,
      ...efficiency,
      price: price * months * 1000,
      totalBlock: 0,
      rules: null,
      commitedDays: 0,
      titleEn: description,
      showOnSearchOnly: 0,
      needConfirm: 1,
      autoRenew: 0,
      appliedAccount: null,
      internationalCall: null,
      internationalSms: null,
      banner: picture(`banner-${tier + 1}`),
      promotionText: 'Miễn phí data',
      promotionIcons: icons.map(picture).join(','),
      point: '0',
      backgroundWeb: picture(`package-${tier + 1}`),
      backgroundColorWeb,
      type_name: `${months} tháng`,
      order: String(group + 1),
      isRegisted: false,
    };
  }),
);

const DAY_PASS = 'VKD5';

/** The add-ons until the server's list arrives. */
export const additionalPackageList = [
  [
    {
      id: 161,
      title: DAY_PASS,
      size: '5K',
      code: DAY_PASS,
      description: DAY_PASS,
      call: '0',
      callEn: null,
      sms: null,
      smsEn: null,
      data: '1GB/24giờ',
      dataEn: '1GB/24 Hour',
      type: 6,
      efficiency: 24,
      efficiencyType: HOURS,
      price: 5000,
      totalBlock: 0,
      rules: null,
      commitedDays: 0,
      titleEn: DAY_PASS,
      newDescription: { vn: '', en: '' },
      showOnSearchOnly: 0,
      needConfirm: 1,
      autoRenew: 0,
      appliedAccount: null,
      internationalCall: null,
      internationalSms: null,
      banner: null,
      promotionText: null,
      promotionIcons: null,
      backgroundColor: '#FFDDB3',
      point: '100',
      contentColor: null,
      backgroundWeb: null,
      backgroundColorWeb: null,
      promotionIconsWeb: null,
      promotionContent: null,
      promotionAddtional: [
        { key: 'Lưu ý:', value: 'Hết Data hạ băng thông 1kbps/1kbps. Gói cước KHÔNG gia hạn hàng ngày.' },
      ],
      type_name: 'Gói ngày',
      order: '5',
      efficiency_text: '24 giờ',
      isRegisted: false,
    },
  ],
];

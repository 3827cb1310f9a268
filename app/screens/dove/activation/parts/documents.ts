import type { FaceMatch, IdentityCard } from '@/services/api/SubscriberApi';
import { errorOf } from '@/services/identity/checkFailure';
import {
  NO_CONTACT_PHONE,
  NO_EMAIL,
  type ActivationSubscriberState,
  type EkycOcrInfo,
} from '@/store/activation/ActivationSubscriberSlice';
import type { CheckResult } from '@/store/activation/pictureCheck';
import { formatDateCCCD } from '@/utils/formatDateCCCD';
import { serverNow } from '@/utils/serverTime';
import { vietnamTime } from '@/utils/vietnamTime';

const NOTHING = {};
/** A result that failed holds nothing to read. Good ones may name their errors, too: none. */
const goodOf = (result?: CheckResult): object => (result && !errorOf(result) ? result : NOTHING);
export const cardOf = ({ cmt }: EkycOcrInfo): IdentityCard => goodOf(cmt);
export const faceOf = ({ ekyc }: EkycOcrInfo): FaceMatch => goodOf(ekyc);

/** A date of the card as people read it; one that is missing stays empty. */
export const cardDay = (date?: string) => (date ? formatDateCCCD(date) : '');

type Fields = Record<string, string | number>;

/** The page's address with the fields as its query. */
export function withFields(page: string, fields: Fields) {
  const query = Object.entries(fields).map((pair) => pair.map(encodeURIComponent).join('='));
  return `${page}${page.includes('?') ? '&' : '?'}${query.join('&')}`;
}

type Held = Pick<
  ActivationSubscriberState,
  'contactPhone' | 'email' | 'subscriberInfo' | 'check4' | 'check5' | 'check6'
>;

/** What both documents say of who signs; `phone` is the number that it is about. */
function signer(card: IdentityCard, held: Held, phone: string, now: Date): Fields {
  return {
    ten: card.fullName ?? '',
    CCCD: card.idNumber ?? '',
    ngay_cap_CCCD: cardDay(card.issueDate),
    noi_cap_CCCD: card.issueBy ?? '',
    ngay_sinh: cardDay(card.birthday),
    quoc_tich: 'Việt Nam',
    gioi_tinh: card.gender && card.gender !== 'N/A' ? card.gender : '',
    ho_khau: card.address ?? '',
    dien_thoai: held.contactPhone === NO_CONTACT_PHONE ? '' : held.contactPhone,
    email: held.email === NO_EMAIL ? '' : held.email,
    so_thue_bao: phone,
    serial: held.subscriberInfo?.data?.lstOrderMsisdn?.[0]?.serialNumber ?? '',
    ngay_hoa_mang: formatDateCCCD(now),
  };
}

/** A SIM's contract. */
export const contractFields = (
  card: IdentityCard,
  held: Held,
  phone: string,
  signUrl = '',
  now = new Date(serverNow()),
): Fields => ({
  ...signer(card, held, phone, now),
  chu_ki_ben_A: signUrl,
  dongYSTT4: Number(held.check4),
  dongYSTT5: Number(held.check5),
  dongYSTT6: Number(held.check6),
});

/** The receipt of a gift that was won. */
export function receiptFields(
  card: IdentityCard,
  held: Held,
  phone: string,
  signUrl?: string,
  now = new Date(serverNow()),
): Fields {
  const shared = signer(card, held, phone, now);
  const [year, month, day, hour, minute] = vietnamTime(now).split(/\D/).map(Number);
  return {
    ...shared,
    gio_bb: hour,
    phut_bb: minute,
    ngay_bb: day,
    thang_bb: month,
    nam_bb: year,
    ten_kh: shared.ten,
    diachi_kh: shared.ho_khau,
    dienthoai_kh: phone,
    so_cmnd_kh: shared.CCCD,
    ngay_cap_kh: shared.ngay_cap_CCCD,
    noi_cap_kh: shared.noi_cap_CCCD,
    ngay_ky: day,
    thang_ky: month,
    nam_ky: year,
    so_trung_thuong_kh: phone,
    ...(signUrl && { chu_ki_ben_B: signUrl }),
  };
}

/** A consent that the contract's page reports: `{"dongYSTT5": false}`. Only the first key of a message counts. */
export function readConsent(text: string) {
  try {
    const [entry] = Object.entries(JSON.parse(text) as object);
    const number = /^dongYSTT([1-6])$/.exec(entry?.[0] ?? '')?.[1];
    return number ? { [`check${number}`]: Boolean(entry[1]) } : null;
  } catch {
    return null;
  }
}
